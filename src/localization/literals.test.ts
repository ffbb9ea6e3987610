import { readdirSync, readFileSync } from 'node:fs'
import ts from 'typescript'
import { getKey } from './getKey'
import { Strings } from './Strings'

const shown =
  /^(title|text|label|btnText|rightTxt|button|placeholder|message|hint|empty|question|accessibilityLabel)$/
const names = /^(Pewfold|MASSTIMES|Voreviv)$/

/** The words that an expression may come to. */
const wordsOf = (node?: ts.Node): string[] => {
  if (!node) return []
  if (ts.isStringLiteralLike(node)) return [node.text]
  if (ts.isTemplateExpression(node))
    return [node.head.text, ...node.templateSpans.map(({ literal }) => literal.text)]
  if (ts.isConditionalExpression(node)) return [node.whenTrue, node.whenFalse].flatMap(wordsOf)
  if (ts.isArrowFunction(node)) return wordsOf(node.body)
  if (ts.isJsxExpression(node) || ts.isParenthesizedExpression(node)) return wordsOf(node.expression)
  if (ts.isBinaryExpression(node) && /^(\+|\|\||&&|\?\?)$/.test(node.operatorToken.getText()))
    return [node.left, node.right].flatMap(wordsOf)
  return []
}

const literals = (node: ts.Node): string[] => {
  const own = ts.isJsxText(node)
    ? [node.text]
    : ts.isJsxExpression(node) && !ts.isJsxAttribute(node.parent)
      ? wordsOf(node)
      : (ts.isJsxAttribute(node) || ts.isPropertyAssignment(node)) && shown.test(node.name.getText())
        ? wordsOf(node.initializer)
        : ts.isBindingElement(node) && /text|title|label/i.test(node.name.getText())
          ? wordsOf(node.initializer)
          : ts.isCallExpression(node) && /^toast/.test(node.expression.getText())
            ? wordsOf(node.arguments[0])
            : []
  const found = own.map(words => words.trim())
  ts.forEachChild(node, child => {
    found.push(...literals(child))
  })
  return found
}

test('what a user reads comes from the tables', () => {
  const sources = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(
    // The store draws nothing, and the gallery is for those who build the app.
    file =>
      /\.tsx?$/.test(file) && !/\.test\.|examples\.ts|store\/|features\/dev\/|TestPlaceholder/.test(file),
  )
  const faults = sources.flatMap(file => {
    const source = ts.createSourceFile(
      file,
      readFileSync(`src/${file}`, 'utf8'),
      ts.ScriptTarget.Latest,
      true,
    )
    return literals(source)
      .filter(
        words => /\p{L}{2}/u.test(words) && !names.test(words) && !(Strings as any)[words] && !getKey(words),
      )
      .map(words => `${file}: ${words}`)
  })
  expect(sources.length).toBeGreaterThan(500)
  expect(faults).toEqual([])
})
