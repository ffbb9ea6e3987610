import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { EntityListCard } from '../../lists/cards/EntityListCard'
import { PreviewSection, SectionHead } from '../../lists/PreviewSection'
import { PagedList } from '../../lists/paging/PagedList'
import { useOwnList } from '../../lists/paging/useOwnList'
import { type PageRequest, usePagedList } from '../../lists/paging/usePagedList'
import { useTurn } from '../../lists/Sections'
import { Strings } from '../../localization/Strings'
import { openEdition } from '../../navigation/openEntity'
import type { ParishRecord } from '../../records/ParishRecord'
import { useAppSelector } from '../../store/AppStore'
import type { ServerReply } from '../../types'
import { useAppEvent, useAppEvents } from '../../utils/hooks'
import { toast } from '../../utils/notices'
import { appPictures } from '../../utils/pictures/pictures'
import { getEndorsements, holds } from '../../utils/texts'
import { FollowButton } from '../pages/follow/FollowButton'
import { PageInvitation } from '../pages/PageInvitation'
import { getMyParishes } from '../pages/ParishActions'
import { ParishRow, placeOf } from './ParishRow'

const preview = 3
/** Another parish is followed, or one of them was endorsed. */
const followedChange = ['reloadMyParish', 'reloadParishData'] as const
const allRows = ({ response = [] }: ServerReply): ParishRecord[] => response
const askCreated = () => ({ body: {}, rowsOf: allRows, endsWithRows: true as const })
const askInvites = (body: PageRequest) => ({ body, rowsOf: allRows })

/** What is typed narrows a list down from its third letter on. */
const narrowed = (rows: readonly ParishRecord[], typed: string) => {
  if (typed.trim().length < 3) return rows
  return rows.filter(parish => {
    const town = parish.church_address_city_name || placeOf(parish)
    return holds(typed, parish.name, town, parish.church_address_postal_code)
  })
}

const open = ({ _id, isDelete }: ParishRecord) =>
  isDelete ? toast(Strings.pageGone) : openEdition('parish', _id)

/** The user's own parishes: those he is asked to help run, those he made, and those he follows. */
export function FollowedParishes() {
  const [typed, setTyped] = useState('')
  const [isOpen, setIsOpen] = useState(false)
  const invites = useOwnList('myParishInvitations', askInvites, { isWhole: true })
  const created = useOwnList('createdParishList', askCreated, { isWhole: true })
  const followed = usePagedList(
    getMyParishes,
    useAppSelector(state => state.parishReducer.myParish),
  )
  useAppEvent('searchMyParish', setTyped)
  useAppEvents(followedChange, followed.reload)
  useAppEvent('reLoadParishApi', created.reload)

  const found = narrowed(followed.rows, typed)
  const miss =
    typed.trim().length < 3 ? undefined : Strings.nothingFoundFor.replace('{text}', () => typed.trim())
  const isShort = !isOpen && found === followed.rows
  const areCreatedComing = useTurn(created.loading, invites.loading)
  const isComing = useTurn(followed.loading, areCreatedComing)
  const shown = isShort ? found.slice(0, preview) : found

  return (
    <PagedList
      {...followed}
      rows={isComing ? [] : shown}
      loading={isComing}
      loadMore={isShort ? undefined : followed.loadMore}
      refresh={() => {
        for (const list of [invites, created, followed]) list.refresh()
      }}
      emptyPicture={appPictures.noParishes}
      empty={miss ?? Strings.YouhavenotsavedParishes}
      contentContainerStyle={styles.list}
      header={
        <>
          {invites.rows.length > 0 && (
            <PreviewSection
              title={Strings.adminInvites}
              rows={invites.rows as ParishRecord[]}
              renderRow={page => (
                <EntityListCard data={{ item: page }} type="parish" tapAction={() => open(page)}>
                  <PageInvitation kind="parish" page={page} onAnswered={invites.reload} />
                </EntityListCard>
              )}
            />
          )}
          <PreviewSection
            title={Strings.parishYouCreated}
            rows={narrowed(created.rows as ParishRecord[], typed)}
            loading={areCreatedComing}
            failed={created.failed}
            retry={created.retry}
            empty={miss ?? Strings.Youdontownanyparishes}
            renderRow={parish => (
              <ParishRow
                parish={parish}
                onPress={() => open(parish)}
                line={parish.isVerified ? getEndorsements(parish) : Strings.waitingForApproval}
              />
            )}
          />
          <SectionHead
            title={Strings.parishYouFollow}
            link={
              !isComing && found.length > preview ? (isOpen ? Strings.seeLess : Strings.seeAll) : undefined
            }
            onPress={() => setIsOpen(!isOpen)}
          />
        </>
      }
      renderRow={parish => (
        <ParishRow parish={parish} onPress={() => open(parish)} line={getEndorsements(parish)}>
          <FollowButton kind="parish" page={parish} />
        </ParishRow>
      )}
    />
  )
}

const styles = StyleSheet.create({ list: { paddingBottom: 24 } })
