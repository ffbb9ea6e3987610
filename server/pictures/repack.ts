import { promisify } from 'node:util'
import type zlib from 'node:zlib'
import { crc32, deflate, inflate } from 'node:zlib'

const pack = promisify<Buffer, zlib.ZlibOptions, Buffer>(deflate)
const unpack = promisify<Buffer, Buffer>(inflate)

const chunk = (kind: string, data: Buffer) => {
  const named = Buffer.concat([Buffer.from(kind), data])
  const [length, sum] = [Buffer.alloc(4), Buffer.alloc(4)]
  length.writeUInt32BE(data.length)
  sum.writeUInt32BE(crc32(named))
  return Buffer.concat([length, named, sum])
}

/** The same PNG picture with its pixels packed tighter: the drawing library is in a hurry. */
export const repack = async (png: Buffer) => {
  const head = png.subarray(0, 33)
  const pixels: Buffer[] = []
  for (let at = 33; at < png.length; at += png.readUInt32BE(at) + 12)
    if (png.toString('latin1', at + 4, at + 8) === 'IDAT')
      pixels.push(png.subarray(at + 8, at + 8 + png.readUInt32BE(at)))
  const packed = await pack(await unpack(Buffer.concat(pixels)), { level: 6 })
  return Buffer.concat([head, chunk('IDAT', packed), chunk('IEND', Buffer.alloc(0))])
}
