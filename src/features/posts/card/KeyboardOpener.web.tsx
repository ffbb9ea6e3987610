import { type CSSProperties, useState } from 'react'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { Strings } from '../../../localization/Strings'

/** In a browser only fingers and mice can hold a button down. The keyboard finds this one beside it. */
export const KeyboardOpener = ({ onPress }: { onPress: () => void }) => {
  const [isFocused, setIsFocused] = useState(false)
  return (
    <button
      type="button"
      aria-label={Strings.allReactions}
      onClick={onPress}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      style={isFocused ? opener : unseen}
    >
      {isFocused && <Icon name="chevron-up" />}
    </button>
  )
}

const opener: CSSProperties = {
  position: 'absolute',
  left: '100%',
  top: 8,
  width: 30,
  height: 30,
  padding: 0,
  border: 0,
  borderRadius: 15,
  backgroundColor: AppColors.ground,
}
const unseen: CSSProperties = { ...opener, opacity: 0, pointerEvents: 'none' }
