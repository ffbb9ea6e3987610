import { Component, type ReactElement } from 'react'
import { StyleSheet, Text } from 'react-native'
import { PlaceContext } from '../../components/meantPress'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { idOf } from '../../records/recordChange'
import { log } from '../../utils/log'

interface Props {
  row: unknown
  draw: () => ReactElement | null
}

const Row = ({ draw }: Pick<Props, 'draw'>) => draw()

/** A record that cannot be drawn costs its own row, and only until another one takes its place. */
export class RowBoundary extends Component<Props, { row: unknown; hasFailed: boolean }> {
  state = { row: this.props.row, hasFailed: false }
  static getDerivedStateFromError = () => ({ hasFailed: true })
  static getDerivedStateFromProps = ({ row }: Props, state: { row: unknown }) =>
    row === state.row ? null : { row, hasFailed: false }

  componentDidCatch(error: unknown) {
    log('A row could not be drawn', error)
  }

  render() {
    if (this.state.hasFailed) return <Text style={styles.line}>{Strings.rowNotShown}</Text>
    return (
      <PlaceContext value={idOf(this.props.row ?? {})}>
        <Row draw={this.props.draw} />
      </PlaceContext>
    )
  }
}

const styles = StyleSheet.create({
  line: { ...text.tiny, paddingVertical: 10, paddingHorizontal: 16, textAlign: 'center' },
})
