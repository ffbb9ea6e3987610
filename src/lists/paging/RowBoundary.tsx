import { Component, type ReactElement } from 'react'
import { StyleSheet, Text } from 'react-native'
import { RowPlace } from '../../components/meantPress'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { idOf } from '../../records/recordChange'
import { log } from '../../utils/log'

interface Props {
  row: unknown
  /** Where it stands in its list. */
  index?: number
  draw: () => ReactElement | null
}

const Row = ({ draw }: Pick<Props, 'draw'>) => draw()

/** A record that cannot be drawn costs its own row, and only until another one takes its place. */
export class RowBoundary extends Component<Props, { row: unknown; hasFailed: boolean }> {
  place = { movedAt: 0 }
  state = { row: this.props.row, hasFailed: false }
  static getDerivedStateFromError = () => ({ hasFailed: true })
  static getDerivedStateFromProps = ({ row }: Props, state: { row: unknown }) =>
    row === state.row ? null : { row, hasFailed: false }

  /** One of them stayed: a row has moved, or another one has taken its place. A list that scrolls changes both. */
  componentDidUpdate({ row, index }: Props) {
    const isSame = idOf(row ?? {}) === idOf(this.props.row ?? {})
    if (isSame !== (index === this.props.index)) this.place.movedAt = Date.now()
  }

  componentDidCatch(error: unknown) {
    log('A row could not be drawn', error)
  }

  render() {
    if (this.state.hasFailed) return <Text style={styles.line}>{Strings.rowNotShown}</Text>
    return (
      <RowPlace value={this.place}>
        <Row draw={this.props.draw} />
      </RowPlace>
    )
  }
}

const styles = StyleSheet.create({
  line: { ...text.tiny, paddingVertical: 10, paddingHorizontal: 16, textAlign: 'center' },
})
