import { StyleSheet, Text } from 'react-native'
import { NavigationService } from '../navigation/NavigationService'
import type { LinkButton } from '../records/PageRecord'
import { AppColors } from './AppColors'
import { PlatformTouchable } from './PlatformTouchable'
import { text } from './textStyles'

/** The coloured buttons by which a page or a member leads to the web. */
export const LinkButtons = ({ buttons }: { buttons?: readonly LinkButton[] | null }) =>
  buttons?.map(({ btnName, btnUrl, btnColor }) => (
    <PlatformTouchable
      key={`${btnName} ${btnUrl}`}
      accessibilityRole="link"
      onPress={() => NavigationService.navigate('WebPage', { url: btnUrl, title: btnName })}
      style={[styles.link, !!btnColor && { backgroundColor: btnColor }]}
    >
      <Text numberOfLines={2} style={styles.text}>
        {btnName}
      </Text>
    </PlatformTouchable>
  ))

const styles = StyleSheet.create({
  link: {
    minHeight: 48,
    marginTop: 12,
    marginHorizontal: 16,
    paddingVertical: 8,
    paddingHorizontal: 18,
    borderRadius: 14,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.appTheme,
  },
  text: { ...text.bold, color: AppColors.white, textAlign: 'center' },
})
