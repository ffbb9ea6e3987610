import { useCallback, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { MainButton } from '../../../components/MainButton'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Picture } from '../../../components/pictures/Picture'
import { Stars } from '../../../components/Stars'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { TimeAgo } from '../../../components/texts/TimeAgo'
import { VerificationBadge } from '../../../components/VerificationBadge'
import { Faulty } from '../../../forms/Fault'
import { FormRows } from '../../../forms/FormRows'
import { PagedList } from '../../../lists/paging/PagedList'
import { useOwnList } from '../../../lists/paging/useOwnList'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { request } from '../../../network/request'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppDispatch } from '../../../store/AppStore'
import { ObservableStores } from '../../../store/ObservableStores'
import type { ServerRecord, ServerReply } from '../../../types'
import { AppEventBus } from '../../../utils/AppEventBus'
import { useAppEvent } from '../../../utils/hooks'
import { fullName } from '../../../utils/people'
import { appPictures } from '../../../utils/pictures/pictures'
import { relativeDate } from '../../../utils/times'
import type { HomeTab } from '../home/homeTab'

declare module '../../../utils/AppEventBus' {
  interface AppEvents {
    /** A business has another rating. */
    reloadDiscoverBusinessReview: { businessId: string; rating: number; hasId?: true }
    reloadBusinessListReview: { businessId: string; rating: number; hasId?: false }
  }
}

const { businessDetailStore: store } = ObservableStores

/** What people think of a business. The user's own opinion stands first, to be written or changed. */
export const BusinessReviewList: HomeTab['Body'] = ({ id, list: { header, ...frame } }) => {
  const [mine, setMine] = useState<ServerRecord>({})
  const ask = useCallback(
    () => ({
      body: { id, skip: 0 },
      rowsOf: ({ response }: ServerReply): ServerRecord[] => {
        store.myReview = response.myReview ?? {}
        setMine(response.myReview ?? {})
        return response.userReview ?? []
      },
    }),
    [id],
  )
  const list = useOwnList('reviewList', ask, { isWhole: true })
  useAppEvent('reloadBusinessListReview', list.reload)
  return (
    <PagedList
      {...list}
      {...frame}
      empty={Strings.noReviews}
      emptyPicture={appPictures.noReviews}
      header={
        <>
          {header}
          <PlatformTouchable
            onPress={() => {
              // By now another business may have put the user's review of it there.
              store.myReview = mine
              NavigationService.navigate('BusinessReviewPost', { businessId: id })
            }}
            style={styles.row}
          >
            <Picture source={AppSingleToken.profilePic} style={styles.picture} />
            <View style={styles.texts}>
              <Text numberOfLines={1} style={text.body}>
                {mine.description || Strings.tellPeopleWhat}
              </Text>
              <Stars value={mine.rating ?? 0} />
            </View>
          </PlatformTouchable>
        </>
      }
      renderRow={review => (
        <View style={styles.row}>
          <Picture source={review.profilePic} style={styles.picture} />
          <View style={styles.texts}>
            <Text style={text.bold}>{review.name}</Text>
            <TimeAgo time={review.createdAt} tell={relativeDate} />
            <Stars value={review.rating} size={14} />
            {!!review.description && <Text style={text.body}>{review.description}</Text>}
          </View>
        </View>
      )}
    />
  )
}

/** As the server takes a changed review. */
const asForm = (fields: object) => {
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) form.append(name, String(value))
  return form
}

/** Writes a review of a business, or changes the one that the user has written. */
export const BusinessReviewPost = ({ navigation, route }: ScreenProps<'BusinessReviewPost'>) => {
  const { businessId } = route.params
  const dispatch = useAppDispatch()
  const [{ _id: id, ...held }] = useState<ServerRecord>(store.myReview ?? {})
  const [description, setDescription] = useState<string>(held.description ?? '')
  const [rating, setRating] = useState<number>(held.rating ?? 0)
  const [isMissing, setIsMissing] = useState(false)

  const post = () => {
    if (!rating) return setIsMissing(true)
    const body = { reviewerId: businessId, description: description.trim(), rating }
    dispatch(
      request(id ? 'editReview' : 'saveReview', {
        method: id ? 'PUT' : 'POST',
        body: id ? asForm({ id, ...body }) : body,
        once: !id,
        ok: ({ response }) => {
          store.myReview = { _id: id ?? response.id, rating, description: body.description }
          store.setBusinessData({ ...store.businessDetailData, businessRating: response.rating })
          navigation.goBack()
          const news = { businessId, rating: response.rating }
          AppEventBus.emit('reloadDiscoverBusinessReview', news)
          AppEventBus.emit('reloadBusinessListReview', news)
        },
      }),
    )
  }
  return (
    <Screen title={Strings.review} loading={['saveReview', 'editReview']} aboveKeyboard style={styles.screen}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <View style={styles.me}>
          <Picture source={AppSingleToken.profilePic} style={styles.picture} />
          <View style={styles.name}>
            <Text style={text.bold}>{fullName(AppSingleToken)}</Text>
            <VerificationBadge badge={Number(AppSingleToken.badge ?? 0)} />
          </View>
        </View>
        <View>
          <Faulty text={isMissing && !rating ? Strings.giveSomeRating : undefined} style={styles.fault}>
            <Stars value={rating} size={34} onChange={setRating} />
          </Faulty>
        </View>
        <FormRows
          rows={[{ name: 'text', placeholder: Strings.reviewPlaceHolder, maxLength: 160, multiline: true }]}
          values={{ text: description }}
          onChange={(_, typed) => setDescription(typed)}
        />
        <MainButton text={Strings.post.toUpperCase()} onPress={post} />
      </ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    marginHorizontal: 16,
    marginTop: 10,
    padding: 14,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: AppColors.white,
  },
  picture: { width: 48, height: 48, borderRadius: 24, backgroundColor: AppColors.line },
  texts: { flex: 1, gap: 4 },
  screen: { backgroundColor: AppColors.white },
  form: { gap: 20, padding: 20 },
  me: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fault: { marginTop: 8, marginBottom: 0 },
  name: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
})
