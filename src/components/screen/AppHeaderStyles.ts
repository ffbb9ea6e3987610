import { StyleSheet } from 'react-native'
import { width } from '../../utils/layout'
import { AppColors } from '../AppColors'
import { text } from '../textStyles'

const veil = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: AppColors.appGray,
} as const

const shownValue = {
  ...text.input,
  paddingVertical: 8,
  marginTop: 10,
} as const

/** The header's own styles, and those of forms and composers that go with it. */
export const AppHeaderStyles = StyleSheet.create({
  headerViewStyle: { backgroundColor: AppColors.white, minHeight: 70 },
  headerHeightStyle: { minHeight: 64, flexDirection: 'row' },
  subView: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  headerTitleStyle: text.bar,
  headerBackBtnStyle: { position: 'absolute', left: 0, marginLeft: 10, width: '15%' },
  /** An icon at the right, as far from its edge as the arrow is from the left one. */
  control: { width: 44, height: '100%' },

  mainView: { flex: 1, flexDirection: 'column', backgroundColor: AppColors.ground },
  rootStyle: { flex: 1, backgroundColor: AppColors.ground },
  container: { flex: 1, minHeight: 100, backgroundColor: AppColors.white },
  subViewInner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    color: AppColors.white,
  } as object,

  circleImageStyle: { width: width(10), height: width(10), borderRadius: 10 },
  backgroundCircle: {
    width: '100%',
    aspectRatio: 1,
    borderWidth: 2,
    borderBottomWidth: 0,
    borderColor: AppColors.white,
    shadowColor: AppColors.appShadow,
    shadowOffset: { width: 0, height: 6 },
    shadowOpacity: 1,
    shadowRadius: 6,
    elevation: 1,
  },
  inputStyle: {
    width: '100%',
    padding: 5,
    minHeight: 200,
    textAlignVertical: 'top',
    backgroundColor: AppColors.ground,
    borderBottomWidth: 1,
    borderColor: AppColors.line,
  },
  imageView: { width: '100%', aspectRatio: 1, borderBottomWidth: 1, borderColor: AppColors.line },
  imageViewSelectHeight: { width: '100%', height: 300, borderBottomWidth: 1, borderColor: AppColors.line },
  photoView: veil,
  indicatorView: veil,

  selectedItem: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    minHeight: 30,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: AppColors.line,
    marginHorizontal: 10,
    marginVertical: 8,
  },
  selectedItemImage: {
    width: 20,
    height: 20,
    margin: 5,
    marginLeft: 8,
    borderRadius: 5,
    backgroundColor: AppColors.line,
  },
  selectedItemText: {
    ...text.small,
    flex: 1,
    margin: 2,
    marginLeft: 0,
  },
  selectedItemClose: { width: 30, height: 30, borderRadius: 13, padding: 2, marginLeft: 8 },

  label: { ...text.title, marginTop: 10 },
  parent: {
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: AppColors.appBlack,
    marginHorizontal: 25,
    marginBottom: 8,
  },
  TextInput: { flex: 1, ...shownValue },
  TextInputEnable: { ...shownValue, color: AppColors.headerContent },
  TextInputDisable: { ...shownValue, color: AppColors.appText },
  normalTxt: {
    ...text.body,
    marginTop: 5,
    textAlign: 'center',
  },
  popText: { ...text.body, marginTop: 5, maxWidth: width(60) },
  hyperLinkTxt: {
    ...text.small,
    color: AppColors.appHeaderTop,
    textDecorationLine: 'underline',
  },
})
