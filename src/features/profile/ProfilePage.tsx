import { type ComponentType, useState } from 'react'
import { CardMenu } from '../../components/CardButtons'
import { EmptyListUI } from '../../components/CommonViews'
import { usePictureViewer } from '../../components/pictures/usePictureViewer'
import { Loader } from '../../components/screen/Loader'
import { Screen } from '../../components/screen/Screen'
import { IconTabs } from '../../components/tabs/IconTabs'
import { Lost } from '../../lists/paging/Lost'
import type { ScreenProps } from '../../navigation/ScreenProps'
import type { Answer } from '../../network/request'
import { appPictures, isPicPresent } from '../../utils/pictures/pictures'
import { useReport } from '../posts/reports/useReport'
import { useMemberPosts } from '../posts/useMemberPosts'
import { ProfileCard } from './ProfileCard'
import type { ProfileForm } from './profileForm'
import { profilePosts } from './profilePosts'
import { MyProfileTopTabs } from './profileTabs'
import { useProfile } from './useProfile'

/** Stands in for a profile that is not here. */
const Missing = ({ failure, retry }: { failure?: Answer; retry: () => void }) => {
  if (!failure) return <Loader />
  if (failure.outcome !== 'refused') return <Lost retry={retry} alone />
  return <EmptyListUI image={appPictures.noPeople} title={failure.reply.msg} />
}

/** Somebody's profile: a card with all that one can do, and below it their posts, their pictures and what they tell. */
const ProfilePage = ({ form, navigation, route: { params } }: ScreenProps & { form: ProfileForm<any> }) => {
  const { title, lines, buttons, menu, hasPhotos, posts = profilePosts } = form
  const [id] = useState<string>(() => form.of?.() ?? params.userId)
  const { person, failure, load } = useProfile(form, id, navigation)
  const { list, dialogs } = useMemberPosts(id, posts)
  const { report, dialog } = useReport({ reportType: 'User' })
  const [chosen, setChosen] = useState<number>()
  const tab = chosen ?? 0
  const { view, viewer } = usePictureViewer()

  const open = person && { person, params, navigation, report: () => report(person) }
  const entries = open && menu?.(open)
  const { Body } = MyProfileTopTabs[tab]
  const card = open && (
    <ProfileCard
      person={open.person}
      lines={lines?.(open.person) ?? []}
      buttons={buttons?.(open) ?? []}
      photos={hasPhotos ? (open.person.photos ?? []).filter(isPicPresent) : []}
      onPicture={url => view({ url })}
    />
  )
  const refresh = () => {
    list.refresh()
    load()
  }
  return (
    <Screen title={title(person)} controls={entries && <CardMenu entries={entries} />}>
      {!person ? (
        <Missing failure={failure} retry={refresh} />
      ) : person.blockStatus ? (
        card
      ) : (
        <Body
          person={person}
          list={{ ...list, refresh }}
          header={
            <>
              {card}
              <IconTabs
                tabs={MyProfileTopTabs}
                current={tab}
                isChosen={chosen !== undefined}
                onChange={setChosen}
              />
            </>
          }
        />
      )}
      {dialogs}
      {dialog}
      {viewer}
    </Screen>
  )
}

/** A screen for each kind of profile of a table, by its name there. */
export const profilesOf = <Name extends string>(forms: Record<Name, ProfileForm<any>>) =>
  Object.fromEntries(
    (Object.entries(forms) as [Name, ProfileForm<any>][]).map(([name, form]) => [
      name,
      (props: ScreenProps) => <ProfilePage form={form} {...props} />,
    ]),
  ) as Record<Name, ComponentType<ScreenProps>>
