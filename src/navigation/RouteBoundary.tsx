import { Component, type ReactNode } from 'react'
import { log } from '../utils/log'
import { RouteFailure } from './RouteFailure'

interface Props {
  navigation: { canGoBack: () => boolean; goBack: () => void }
  children: ReactNode
}

/** Whatever fails in a route costs that route only, until the user tries again. */
export class RouteBoundary extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false }
  static getDerivedStateFromError = () => ({ hasFailed: true })

  componentDidCatch(error: unknown) {
    log('A route could not be drawn', error)
  }

  retry = () => this.setState({ hasFailed: false })

  render() {
    const { navigation, children } = this.props
    if (!this.state.hasFailed) return children
    return <RouteFailure retry={this.retry} back={navigation.canGoBack() ? navigation.goBack : undefined} />
  }
}
