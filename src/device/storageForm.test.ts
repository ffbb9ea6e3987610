import { createHmac } from 'node:crypto'
import { storageForm } from './storageForm'

const config = {
  acl: 'public-read',
  keyPrefix: 'uploads/',
  bucket: 'pictures',
  region: 'us-east-1',
  accessKey: 'KEY',
  secretKey: 'secret',
  successActionStatus: 201,
}

test('the form is signed for one file, one bucket and a few minutes', () => {
  const form = storageForm(config, 'uploads/a.jpg', 'image/jpg', new Date('2030-01-02T03:04:05.678Z'))
  const policy = JSON.parse(Buffer.from(form.policy, 'base64').toString())
  expect(policy.expiration).toBe('2030-01-02T03:14:05.678Z')
  expect(Object.assign({}, ...policy.conditions)).toEqual({
    bucket: 'pictures',
    key: 'uploads/a.jpg',
    acl: 'public-read',
    success_action_status: '201',
    'Content-Type': 'image/jpg',
    'x-amz-credential': 'KEY/20300102/us-east-1/s3/aws4_request',
    'x-amz-algorithm': 'AWS4-HMAC-SHA256',
    'x-amz-date': '20300102T030405Z',
  })

  const sign = (key: string | Buffer, text: string) => createHmac('sha256', key).update(text).digest()
  const key = ['20300102', 'us-east-1', 's3', 'aws4_request'].reduce<string | Buffer>(sign, 'AWS4secret')
  expect(form['x-amz-signature']).toBe(sign(key, form.policy).toString('hex'))
})
