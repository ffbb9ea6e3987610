import './src/App'
