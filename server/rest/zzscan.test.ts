import { ask, world } from './cases'
import { routes as table } from './routes'
test('scan', async () => {
  const routes = table as Record<string, unknown>
  const closed = { group: 'night-shift', event: 'first-aid-evening', business: 'thompson-words' }
  for (const id of Object.values(closed)) for (const tie of ['follows', 'invited'] as const) world.ties.set('thomas', tie, id, false)
  const found = new Set<string>()
  const codes: Record<string, number> = {}
  const contents = ['article', 'video', 'channel', 'newsCategory', 'videoCategory', 'more'].flatMap(s => world.contents.find(c => c.shelf === s && c.on)?._id ?? [])
  const ids = ['maria', 'soup-kitchen', 'st-brigid', ...Object.values(closed), world.posts.find(p => p.by === 'maria')!._id, world.comments.find(c => c.by === 'maria')!._id, world.prayers[0]._id, world.notifications.find(n => n.to === 'maria')!._id, ...contents, ...world.payments.slice(0, 1).map(p => p._id), ...world.cards.slice(0, 1).map(p => p.id)]
  const rowsOf = () => {
    const w = world as any
    const rows: Record<string, string> = {}
    for (const kind of ['group', 'business', 'parish', 'event', 'contents', 'posts', 'comments', 'prayers', 'payments', 'cards', 'notifications', 'reviews', 'sponsors', 'articles'])
      for (const row of w[kind] ?? []) if (row.by !== 'thomas' && row.createdBy !== 'thomas') { const { reactions, likes, prays, ...r } = row; rows[`${kind} ${row._id ?? row.id}`] = JSON.stringify(r) }
    for (const p of world.people) if (p._id !== 'thomas') rows[`people ${p._id}`] = JSON.stringify(p)
    for (const p of world.people) if (p._id !== 'thomas') for (const tie of ['friend', 'follows', 'admin', 'coAdmin', 'blocks', 'verified', 'guidedBy', 'invited', 'calledToRun', 'endorses'] as const) rows[`tie ${p._id} ${tie}`] = world.ties.from(p._id, tie).join()
    return rows
  }
  let before = rowsOf()
  const variants: any[] = [{ action: 'enable' }, { action: true, status: 'accept' }, { action: 1, status: true, linkedType: 1 }, { action: 'remove', status: 'send', isAccept: true }]
  for (const line of Object.keys(routes)) {
    if (/deleteAccount|logout/.test(line) || line.startsWith('GET')) continue
    for (const id of ids) for (const v of variants) {
        const kind = ['group', 'event', 'business', 'parish'].find(k => (world as any)[k].some((p: any) => p._id === id)) ?? 'user'
        const body: any = { id, _id: id, userId: 'ruth', groupId: id, businessId: id, parishId: id, eventId: id, tag: id, tagType: kind, pageType: kind, pageFor: kind, pageForId: id, categoryForId: id, type: 'all', channelId: id, websiteId: 'x', postId: id, commentPostId: id, notificationId: id, comment: 'x', name: 'Hacked', categoryName: 'Hacked', newsTitle: 'Hacked', link: 'https://h.example', videoTitle: 'Hacked', groupName: 'Hacked', businessName: 'Hacked', eventName: 'Hacked', parishName: 'Hacked', description: 'Hacked', prayerDescription: 'Hacked', isNameShow: false, model: 'User', caption: 'Hacked', creditCardId: id, reason: 'x', title: 'Hacked', ...v }
        let reply: any
        try { reply = await ask(line, body, 'thomas') } catch (error) { found.add(`${line} CRASH ${String(error).slice(0, 120)}`); continue }
        codes[reply.code] = (codes[reply.code] ?? 0) + 1
        const after = rowsOf()
        const changed = Object.keys({ ...before, ...after }).filter(k => before[k] !== undefined && before[k] !== after[k])
        if (changed.length) found.add(`${line} ${JSON.stringify(v)} ${id} -> ${changed.slice(0, 3).join('; ')}`)
        before = after
    }
  }
  console.log(Object.keys(routes).length, JSON.stringify(codes), [...found].join('\n'))
}, 300000)
