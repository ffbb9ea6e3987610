import { type ReactNode, useState } from 'react'
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native'
import { AcceptDeclineButtons } from '../../components/AcceptDeclineButtons'
import { AppColors } from '../../components/AppColors'
import { EmptyListUI, ProfileImageViewer } from '../../components/CommonViews'
import { IconButton } from '../../components/IconButton'
import { ImageZoomViewer } from '../../components/pictures/ImageZoomViewer'
import { Picture } from '../../components/pictures/Picture'
import { CustomVideoPlayer } from '../../components/players/CustomVideoPlayer'
import { type LoaderType, loaderTypes } from '../../components/StyleHelpers'
import { AppHeader } from '../../components/screen/AppHeader'
import { Loader } from '../../components/screen/Loader'
import { Screen } from '../../components/screen/Screen'
import { TransparentBackHeader } from '../../components/screen/TransparentBackHeader'
import { WhiteTitleHeader } from '../../components/screen/WhiteTitleHeader'
import {
  OutlineTextButton,
  RoundOutlineTextButton,
  RoundTextButton,
  TextButton,
} from '../../components/TextButton'
import { text } from '../../components/textStyles'
import { VerificationBadge } from '../../components/VerificationBadge'
import { EntityListCard, type EntityType } from '../../lists/cards/EntityListCard'
import { MediaTileCard } from '../../lists/cards/MediaTileCard'
import { PagedList } from '../../lists/paging/PagedList'
import { SkeletonList } from '../../lists/skeleton/SkeletonList'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import type { ServerRecord } from '../../types'
import { showDialog, toast } from '../../utils/notices'
import { appPictures } from '../../utils/pictures/pictures'
import { settings } from '../../utils/settings'
import { FindMatchScreen } from '../match/FindMatchScreen'
import { Forms, Sheets } from './FormSamples'
import { Posts } from './PostSamples'
import { RouteList } from './RouteList'

const picture = (path: string) => `${settings.server}pictures/${path}.png`
const lost = picture('faces/')
const press = () => toast('Pressed')

const Sample = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={styles.sample}>
    <Text style={styles.name}>{name}</Text>
    {children}
  </View>
)
const Page = ({ children }: { children: ReactNode }) => (
  <ScrollView contentContainerStyle={styles.page}>{children}</ScrollView>
)

const Headers = () => (
  <Page>
    <Sample name="AppHeader white, with a text button, also long">
      {['Parish information', 'Our Lady of Perpetual Help'].map((title, i) => (
        <AppHeader
          key={title}
          type="white"
          title={title}
          backBtnClick={press}
          isShowRightView
          rightTxt={i ? Strings.update : Strings.save}
          onClickRightTxt={press}
        />
      ))}
    </Sample>
    <Sample name="AppHeader blue, long title">
      <AppHeader type="blue" title="Our Lady of Perpetual Help" backBtnClick={press} />
    </Sample>
    <Sample name="AppHeader gradient, with controls">
      <AppHeader type="gradient" title="Events" backBtnClick={press} isChildView>
        <IconButton icon="search" label="Search" color={AppColors.white} onPress={press} />
      </AppHeader>
    </Sample>
    <Sample name="AppHeader gradient, with the logo">
      <AppHeader type="gradient" isImage backBtnClick={press} />
    </Sample>
    <Sample name="WhiteTitleHeader">
      <WhiteTitleHeader title="Members" onBackPress={press} />
    </Sample>
    <Sample name="TransparentBackHeader, light and dark">
      <View style={styles.banner}>
        <Image source={appPictures.groupBanner} style={StyleSheet.absoluteFill} />
        <TransparentBackHeader back={press} options={press} />
      </View>
      <View style={styles.banner}>
        <TransparentBackHeader back={press} options={press} isDark />
      </View>
    </Sample>
  </Page>
)

const Buttons = () => (
  <Page>
    <Sample name="TextButton, also disabled">
      <View style={styles.row}>
        <TextButton btnText={Strings.follow} onPress={press} />
        <TextButton btnText={Strings.endorsed} onPress={press} disabled />
      </View>
    </Sample>
    <Sample name="OutlineTextButton">
      <OutlineTextButton btnText="ENDORSE" onPress={press} />
    </Sample>
    <Sample name="RoundOutlineTextButton, RoundTextButton">
      <View style={styles.row}>
        <RoundOutlineTextButton btnText="Invite friends" onPress={press} />
        <RoundTextButton btnText="Continue" onPress={press} />
      </View>
    </Sample>
    <Sample name="AcceptDeclineButtons">
      <AcceptDeclineButtons onAccept={press} onDecline={press} />
    </Sample>
    <Sample name="VerificationBadge: grey, blue, none">
      <View style={styles.row}>
        <VerificationBadge badge={1} />
        <VerificationBadge badge="2" />
        <VerificationBadge badge={0} />
      </View>
    </Sample>
  </Page>
)

const cards: [EntityType, ServerRecord][] = [
  [
    'user',
    {
      prefix: 'Fr.',
      firstName: 'Paolo',
      lastName: 'Ocampo',
      username: 'Paolo Ocampo',
      profilePic: picture('faces/paolo'),
      badge: 2,
      distance: 10432,
      endorsedCount: 1234567,
    },
  ],
  [
    'user',
    {
      name: 'Maria Guadalupe Fernandez de la Cruz',
      username: 'maria_guadalupe_fernandez_de_la_cruz_of_tarragona',
      badge: 1,
      distance: 12.6,
      endorsedCount: 12,
    },
  ],
  [
    'parish',
    { name: 'Saint Brigid', userName: 'saintbrigid', profilePhoto: picture('chapel/1-square'), distance: 3 },
  ],
  ['parish', { name: 'Holy Cross', userName: 'holycross', profilePhoto: lost }],
  ['group', { groupName: 'Young adults', userName: 'youngadults', groupImage: picture('friends/1-square') }],
  ['group', { groupName: 'Choir', userName: 'choir' }],
  ['business', { businessName: 'The Corner Bakery', userName: 'cornerbakery', badge: 2 }],
  ['event', { eventName: 'Summer festival', userName: 'summer' }],
]
const actions = [
  <TextButton key="leave" btnText={Strings.unfollow} onPress={press} />,
  <AcceptDeclineButtons key="answer" onAccept={press} onDecline={press} />,
  null,
]

const Cards = () => (
  <ScrollView>
    {cards.map(([type, item], index) => (
      <EntityListCard key={index} type={type} data={{ item, index }} tapAction={press}>
        {actions[index % actions.length]}
      </EntityListCard>
    ))}
  </ScrollView>
)

const Skeletons = () => {
  const [type, setType] = useState<LoaderType>('user')
  return (
    <>
      <Choice names={Object.keys(loaderTypes)} chosen={type} choose={name => setType(name as LoaderType)} />
      <SkeletonList
        loaderType={type}
        number={type === 'groupCategory' ? 5 : 10}
        horizontal={type === 'groupCategory'}
        styles={styles.fill}
      />
    </>
  )
}

const people = (from: number, count: number): ServerRecord[] =>
  Array.from({ length: count }, (_, i) => ({
    _id: `${from + i}`,
    name: `Member ${from + i + 1}`,
    username: `member${from + i + 1}`,
    profilePic: picture(`faces/member-${from + i + 1}`),
    distance: i,
  }))

const listStates = {
  rows: { failed: false },
  loading: { loading: true },
  empty: {},
  lost: { failed: true },
  'next page lost': { failed: true },
}

const Lists = () => {
  const [state, setState] = useState<keyof typeof listStates>('rows')
  const [rows, setRows] = useState(() => people(0, 10))
  const [running, setRunning] = useState<'refresh' | 'more'>()
  const after = (kind: 'refresh' | 'more', change: () => void) => {
    if (running) return
    setRunning(kind)
    setTimeout(() => {
      change()
      setRunning(undefined)
    }, 1000)
  }
  const isFilled = state === 'rows' || state === 'next page lost'
  return (
    <>
      <Choice
        names={Object.keys(listStates)}
        chosen={state}
        choose={name => setState(name as keyof typeof listStates)}
      />
      <View style={styles.fill}>
        <PagedList
          rows={isFilled ? rows : []}
          empty="You have no friends"
          emptyPicture={appPictures.noPeople}
          renderRow={item => <EntityListCard type="user" data={{ item }} tapAction={press} />}
          refreshing={running === 'refresh'}
          loadingMore={running === 'more'}
          refresh={() => after('refresh', () => setRows(([first]) => people(Number(first._id) - 1, 10)))}
          loadMore={() =>
            state === 'rows' && after('more', () => setRows(held => [...held, ...people(held.length, 10)]))
          }
          retry={() => setState('rows')}
          {...listStates[state]}
        />
      </View>
    </>
  )
}

const Media = () => (
  <Page>
    <MediaTileCard
      mediaImg={picture('choir/1')}
      title="Sunday homilies and talks for the whole family, week by week"
      tappable
      tapHandler={press}
    />
    <MediaTileCard
      mediaImg={picture('rose/1')}
      title="Music for choirs, organists and everybody who sings along"
      showOverlay
      tappable
      tapHandler={press}
      deleteHandler={() => toast('Deleted')}
    />
    <MediaTileCard title="Without a picture" />
    <Sample name="CustomVideoPlayer">
      <View style={styles.wide}>
        <CustomVideoPlayer
          videoUrl={`${settings.server}outside/storage/samples/lake.mp4`}
          videoThumbnail={`${settings.server}outside/storage/samples/lake.jpg`}
          autoPlay={false}
        />
      </View>
    </Sample>
  </Page>
)

const Viewers = () => {
  const [open, setOpen] = useState<'gallery' | 'stand-in' | 'profile' | 'no profile'>()
  const close = () => setOpen(undefined)
  const gallery = ['lake/1', 'summit/1', 'rose/1'].map(path => ({ url: picture(path) }))
  const standIn = [{ url: '', props: { source: appPictures.groupBanner } }]
  return (
    <Page>
      {(['gallery', 'stand-in', 'profile', 'no profile'] as const).map(name => (
        <RoundTextButton key={name} btnText={name} onPress={() => setOpen(name)} />
      ))}
      <ImageZoomViewer
        visible={open === 'gallery' || open === 'stand-in'}
        images={open === 'gallery' ? gallery : standIn}
        closeModal={close}
      />
      <ProfileImageViewer
        zoomImage={open === 'profile' || open === 'no profile'}
        profilePic={open === 'profile' ? picture('faces/paolo') : ''}
        closeProfileImageViewer={close}
      />
      <EmptyListUI image={appPictures.noPosts} subtitle="No posts found." />
    </Page>
  )
}

const Notices = () => {
  const [busy, setBusy] = useState(false)
  const ask = (...texts: string[]) =>
    showDialog({
      title: 'Leave the group?',
      text: 'You will no longer see what its members write. You can join again at any time.',
      buttons: texts.map(text => ({ text, onPress: () => toast(text) })),
    })
  const samples: Record<string, () => void> = {
    'Short toast': () => toast('Saved'),
    'Long toast': () => toast(Strings.offlineMessage),
    'Dialog with one button': () => showDialog({ text: Strings.offlineMessage }),
    'Dialog with two': () => ask(Strings.cancel, 'Leave'),
    'Dialog with three': () => ask('Leave and tell the members', 'Leave quietly', Strings.cancel),
    'Covered while waiting': () => {
      setBusy(true)
      setTimeout(() => setBusy(false), 2000)
    },
  }
  return (
    <Screen header="none" loading={busy}>
      <Page>
        {Object.entries(samples).map(([name, show]) => (
          <RoundOutlineTextButton key={name} btnText={name} onPress={show} />
        ))}
        <Sample name="Loader">
          <Loader style={styles.loader} />
        </Sample>
      </Page>
    </Screen>
  )
}

const Pictures = () => (
  <Page>
    <View style={styles.row}>
      {(Object.keys(appPictures) as (keyof typeof appPictures)[]).map(kind => (
        <View key={kind} style={styles.appPicture}>
          <Picture kind={kind} style={styles.square} contentFit="contain" />
          <Text style={styles.name}>{kind}</Text>
        </View>
      ))}
    </View>
  </Page>
)

const sections = {
  Screens: RouteList,
  Headers,
  Buttons,
  Forms,
  Sheets,
  Cards,
  Lists,
  Skeletons,
  Media,
  Viewers,
  Notices,
  Pictures,
  Posts,
  Match: FindMatchScreen,
}
type Section = keyof typeof sections

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    ComponentGallery: { section?: Section }
  }
}

const Choice = ({
  names,
  chosen,
  choose,
}: {
  names: string[]
  chosen: string
  choose: (name: string) => void
}) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.choice}
    contentContainerStyle={styles.choices}
  >
    {names.map(name => (
      <TextButton key={name} btnText={name} onPress={() => choose(name)} disabled={name === chosen} />
    ))}
  </ScrollView>
)

/** Every screen with an example, and every shared component in its variants, for development. */
export const ComponentGallery = ({ route }: ScreenProps<'ComponentGallery'>) => {
  const [section, setSection] = useState<Section>(route.params.section ?? 'Screens')
  const Open = sections[section]
  return (
    <Screen title="Gallery">
      <Choice names={Object.keys(sections)} chosen={section} choose={name => setSection(name as Section)} />
      <View style={styles.fill}>
        <Open />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { gap: 16, padding: 16 },
  sample: { gap: 8 },
  wide: { marginHorizontal: -16 },
  name: text.tiny,
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  banner: { height: 200, backgroundColor: AppColors.white, overflow: 'hidden' },
  loader: { height: 80 },
  appPicture: { width: 100, alignItems: 'center' },
  square: { width: 100, height: 76 },
  choice: { flexGrow: 0 },
  choices: { gap: 8, padding: 10 },
})
