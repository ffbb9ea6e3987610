// `import()` brings a module when it is first asked for. The module stands in the same file as its importer, and
// runs then. In a browser, one that is marked `import(/* own file */ './x')` is a file of its own, read then.
const requireOnDemand = ({ template }) => {
  const demand = template.expression('Promise.resolve().then(() => require(MODULE))')
  return {
    visitor: {
      CallExpression(path, { opts }) {
        if (!path.get('callee').isImport()) return
        const [module] = path.node.arguments
        const isMarked = module.leadingComments?.some(({ value }) => value.trim() === 'own file')
        if (!opts.splits || !isMarked) path.replaceWith(demand({ MODULE: module }))
      },
    },
  }
}

module.exports = api => {
  const splits = api.caller(caller => caller?.platform === 'web')
  return { presets: ['babel-preset-expo'], plugins: [[requireOnDemand, { splits }]] }
}
