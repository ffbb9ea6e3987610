/** An import on demand becomes a require on demand: the module is at hand and runs when it is first asked for. */
const requireOnDemand = ({ template }) => {
  const demand = template.expression('Promise.resolve().then(() => require(MODULE))')
  return {
    visitor: {
      CallExpression(path) {
        if (path.get('callee').isImport()) path.replaceWith(demand({ MODULE: path.node.arguments[0] }))
      },
    },
  }
}

module.exports = api => {
  const isTest = api.env('test')
  // In a browser the opening picture comes first, and the whole app in a second file. More files would not
  // help: the bundler puts what two of them share into one that holds up the first picture.
  const splits = file => !isTest && !!file?.endsWith('/shell/Opening.tsx')
  return { presets: ['babel-preset-expo'], overrides: [{ exclude: splits, plugins: [requireOnDemand] }] }
}
