import { StyleSheet } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { IconButton } from '../../components/IconButton'
import { type AnyEntity, EntityListCard, type EntityType, nameOn } from './EntityListCard'

interface Props {
  record: AnyEntity
  type: EntityType
  name?: string
  details?: string
  isTicked: boolean
  /** It can be ticked no more, or not at all. */
  disabled?: boolean
  onPress: () => void
}

/** Somebody, or a page, to tick in a list. */
export const TickCard = ({ record, type, name, details, isTicked, disabled, onPress }: Props) => (
  <EntityListCard
    data={{ item: record }}
    type={type}
    name={name}
    details={details}
    tapAction={disabled ? undefined : onPress}
  >
    <IconButton
      accessibilityRole="checkbox"
      aria-checked={isTicked}
      disabled={disabled}
      icon={isTicked ? 'checkbox' : 'square-outline'}
      label={name ?? nameOn(type, record)}
      color={disabled ? AppColors.gray : AppColors.appTheme}
      onPress={onPress}
      style={styles.box}
    />
  </EntityListCard>
)

const styles = StyleSheet.create({
  box: { minWidth: 44, minHeight: 44 },
})
