import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { LoadingOverlay } from '../../../components/screen/LoadingOverlay'
import { RoundOutlineTextButton, TextButton } from '../../../components/TextButton'
import { text } from '../../../components/textStyles'
import { TickCard } from '../../../lists/cards/TickCard'
import { PagedList } from '../../../lists/paging/PagedList'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { networkWithTimeout } from '../../../network/networkManager'
import { withQuery } from '../../../network/query'
import { toastLost } from '../../../network/request'
import { secureStore } from '../../../platform/secureStore'
import { signInWith } from '../../../platform/signInWith'
import { log } from '../../../utils/log'
import { toast } from '../../../utils/notices'
import { settings } from '../../../utils/settings'
import { useSending } from '../../../utils/useSending'
import { facebook } from '../../signup/social/socialProfile'

interface FacebookPage {
  id: string
  name: string
  access_token: string
}

/** Facebook tells a refusal in its answer. The addresses hold tokens: they are never logged. */
const askFacebook = async (path: string, values: Record<string, string>, method = 'GET') => {
  const reply = await networkWithTimeout(withQuery(`${settings.graphApi}/${path}`, values), { method })
  const answer = await reply.json()
  if (!reply.ok || answer.error) throw new Error(`Facebook answered ${reply.status}`)
  return answer
}

/** The pages that the member runs there. Who has not let the app see them is asked to. */
const loadPages = async (): Promise<FacebookPage[]> => {
  const held = await secureStore.get('facebookToken')
  const access_token = held ?? (await signInWith(facebook('pages_show_list', 'pages_manage_posts')))
  if (!access_token) throw new Error('Nobody signed in')
  try {
    const { data } = await askFacebook('me/accounts', { access_token })
    await secureStore.set('facebookToken', access_token)
    return data
  } catch (error) {
    await secureStore.remove('facebookToken')
    throw error
  }
}

/** Puts a post that was just sent on Facebook pages of the member as well. */
export const FacebookPageModel = ({ navigation, route: { params } }: ScreenProps<'FacebookPageModel'>) => {
  const [pages, setPages] = useState<FacebookPage[]>()
  const [hasFailed, setHasFailed] = useState(false)
  const [ticked, setTicked] = useState<string[]>([])
  const { isSending, send } = useSending()

  const load = useCallback(() => {
    setHasFailed(false)
    loadPages().then(setPages, error => {
      log('The Facebook pages could not be read', error)
      setHasFailed(true)
    })
  }, [])
  useEffect(load, [load])

  const share = async () => {
    const chosen = pages?.filter(({ id }) => ticked.includes(id)) ?? []
    if (!chosen.length) return toast(Strings.pleaseSelectTheFbPage)
    const { description = '', isVideoLink, link = '', postImage = '' } = params.response ?? {}
    const left = await send(() =>
      Promise.all(
        chosen.map(async ({ id, name, access_token }) => {
          const post = { message: description, link: isVideoLink ? link : postImage, access_token }
          try {
            await askFacebook(`${encodeURIComponent(id)}/feed`, post, 'POST')
            toast(`${Strings.postSharedWith} ${name}`)
            return []
          } catch (error) {
            log('A post could not be put on a Facebook page', error)
            return [id]
          }
        }),
      ),
    )
    if (!left) return
    // Those that have the post are not sent it again.
    setTicked(left.flat())
    if (left.flat().length) toastLost()
    else navigation.goBack()
  }

  return (
    <View style={styles.veil}>
      <View style={styles.box}>
        <Text accessibilityRole="header" style={styles.title}>
          {Strings.fbPages}
        </Text>
        <View style={styles.pages}>
          <PagedList
            rows={pages ?? []}
            keyOf={({ id }) => id}
            loading={!pages && !hasFailed}
            failed={hasFailed}
            retry={load}
            extraData={ticked}
            empty={Strings.nodata}
            renderRow={page => {
              const isTicked = ticked.includes(page.id)
              return (
                <TickCard
                  record={page}
                  type="group"
                  details=""
                  isTicked={isTicked}
                  onPress={() =>
                    setTicked(isTicked ? ticked.filter(id => id !== page.id) : [...ticked, page.id])
                  }
                />
              )
            }}
          />
        </View>
        <View style={styles.buttons}>
          <RoundOutlineTextButton btnText={Strings.cancel} onPress={() => navigation.goBack()} />
          <TextButton btnText={Strings.Done} onPress={share} />
        </View>
        {isSending && <LoadingOverlay visible urls={[]} />}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  veil: { flex: 1, justifyContent: 'center', padding: 24, backgroundColor: AppColors.veil },
  box: { maxHeight: 520, flex: 1, borderRadius: 14, overflow: 'hidden', backgroundColor: AppColors.white },
  title: { ...text.title, padding: 16, textAlign: 'center' },
  pages: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 12, padding: 16 },
})
