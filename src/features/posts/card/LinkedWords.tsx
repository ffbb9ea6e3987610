import { StyleSheet } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { text as look } from '../../../components/textStyles'
import { Link } from '../../../components/texts/Link'
import { NavigationService } from '../../../navigation/NavigationService'
import { openEdition } from '../../../navigation/openEntity'
import type { MentionedMap } from '../../../records/PostRecord'
import { type Mention, textPieces } from './mentions'

interface Props {
  text?: string
  mentioned?: MentionedMap | null
  openPerson?: (userId: string) => void
  /** Web addresses are links as well. */
  opensLinks?: boolean
}

/** What a member wrote, for inside a `Text`: words that name somebody or a page lead there. */
export const LinkedWords = ({ text, mentioned, openPerson, opensLinks }: Props) => {
  const open = ({ entity, _id }: Mention) => {
    if (entity === 'user') openPerson?.(_id)
    else openEdition(entity, _id)
  }
  return textPieces(text, mentioned).map(({ text: piece, mention, url }, i) => {
    const openPage = url && opensLinks && (() => NavigationService.navigate('WebPage', { url, title: url }))
    const onPress = mention ? () => open(mention) : openPage
    return onPress ? (
      <Link key={i} onPress={onPress} style={styles.mention}>
        {piece}
      </Link>
    ) : (
      piece
    )
  })
}

const styles = StyleSheet.create({ mention: { ...look.strong, color: AppColors.link } })
