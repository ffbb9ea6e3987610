import { wordsOf } from './html'

it.each([
  ['Plain words, 3 < 4 & so on', 'Plain words, 3 < 4 & so on'],
  ['<p>They start at <b>two</b>.</p><p><img src="x.png"/>&nbsp;</p>', 'They start at two.'],
  ['<div>Three steps.<script>alert("hello")</script></div>', 'Three steps.'],
  ['Open<style>p { color: red', 'Open'],
  ['One pot. &lt;em&gt;And no apprentice.&lt;/em&gt; [&hellip;]', 'One pot. And no apprentice. […]'],
  ['&lt;script&gt;alert(1)&lt;/script&gt;Done', 'Done'],
  ['<ul><li>Socks<li>Soap</ul>', 'Socks Soap'],
  ['Ma&ntilde;ana en &Aacute;vila &#8211; &#x20AC;4 &constructor;', 'Mañana en Ávila – €4 &constructor;'],
])('the words of %s', (html, words) => {
  expect(wordsOf(html)).toBe(words)
})

it('a long hostile text holds nothing up', () => {
  // The processor's time: that of the clock goes to other programs as well. Going back for each piece takes half a minute.
  const before = process.cpuUsage()
  for (const piece of ['<a ', '<script ', '<!--', '&lt;a ', '<']) wordsOf(piece.repeat(100_000))
  expect(process.cpuUsage(before).user).toBeLessThan(3_000_000)
})
