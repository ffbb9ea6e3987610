module.exports = api => ({
  presets: ['babel-preset-expo'],
  // Jest runs plain scripts: there, a screen that is loaded on demand is required.
  plugins: api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : [],
})
