import { StyleSheet } from 'react-native'
import AppConstants from '../../utils/AppConstants'
import { width } from '../../utils/layout'
import { AppColors } from '../AppColors'

const ground = '#f4f5f7'

const veil = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: AppColors.appGray,
} as const

const shownValue = {
  fontFamily: 'Lato-Regular',
  fontSize: 16,
  paddingVertical: 8,
  marginTop: 10,
} as const

/** The header's own styles, and those of forms and composers that go with it. */
export const AppHeaderStyles = StyleSheet.create({
  headerViewStyle: { backgroundColor: AppColors.white, height: 70 },
  headerHeightStyle: { height: 64, flexDirection: 'row' },
  subView: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  headerTitleStyle: { fontSize: 18, color: AppColors.headerContent, fontFamily: 'Lato' },
  headerBackBtnStyle: { position: 'absolute', left: 0, marginLeft: 10, width: '15%' },

  mainView: { flex: 1, flexDirection: 'column', backgroundColor: ground },
  rootStyle: { flex: 1, backgroundColor: ground },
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
    backgroundColor: ground,
    borderBottomWidth: 1,
    borderColor: AppColors.appView,
  },
  imageView: { width: '100%', aspectRatio: 1, borderBottomWidth: 1, borderColor: AppColors.appView },
  imageViewSelectHeight: { width: '100%', height: 300, borderBottomWidth: 1, borderColor: AppColors.appView },
  photoView: veil,
  indicatorView: veil,

  selectedItem: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    height: 30,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: '#ebebeb',
    marginHorizontal: 10,
    marginVertical: 8,
  },
  selectedItemImage: {
    width: 20,
    height: 20,
    margin: 5,
    marginLeft: 8,
    borderRadius: 5,
    backgroundColor: '#ebebeb',
  },
  selectedItemText: {
    flex: 1,
    textAlign: 'left',
    fontFamily: 'DMSans-Regular',
    fontSize: 13,
    margin: 2,
    marginLeft: 0,
  },
  selectedItemClose: { width: 30, height: 30, borderRadius: 13, padding: 2, marginLeft: 8 },

  label: { color: AppColors.headerContent, fontFamily: 'Lato-Bold', fontSize: 18, marginTop: 10 },
  parent: {
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: AppColors.appBlack,
    marginHorizontal: 25,
    marginBottom: 8,
  },
  TextInput: { flex: 1, ...shownValue },
  TextInputEnable: { ...shownValue, color: AppColors.appTextInput },
  TextInputDisable: { ...shownValue, color: AppColors.appTextPlaceholder },
  normalTxt: {
    fontFamily: 'Arial',
    fontSize: 16,
    color: AppColors.appDarkText,
    marginTop: 5,
    textAlign: 'center',
  },
  popText: { marginTop: 5, fontSize: 16, maxWidth: AppConstants.SCREEN_WIDTH * 0.6 },
  hyperLinkTxt: {
    color: AppColors.appYellowButton,
    fontFamily: 'Lato-Regular',
    fontSize: 14,
    textDecorationLine: 'underline',
  },
})
