import { type ReactNode, useCallback } from 'react'
import { Screen } from '../../components/screen/Screen'
import { EntityListCard } from '../../lists/EntityListCard'
import { PagedList } from '../../lists/PagedList'
import { useOwnPages } from '../../lists/useOwnPages'
import type { PageRequest } from '../../lists/usePagedList'
import { Strings } from '../../localization/Strings'
import { openEntity } from '../../navigation/openEntity'
import type { ApiKey } from '../../network/ApiEndpoints'
import type { Request } from '../../network/request'
import type { UserRecord } from '../../records/UserRecord'
import type { ServerRecord } from '../../types'
import { appPictures } from '../../utils/pictures/pictures'

interface Props {
  title?: string
  header?: 'white' | 'blue'
  /** Where the server lists the people, and what it is told besides the page. */
  endpoint: ApiKey
  body?: object
  query?: Request['query']
  /** The server gives all of them at once. */
  isWhole?: boolean
  /** What an empty list says. */
  empty?: string
  /** Stand in for what the cards say. */
  nameOf?: (person: UserRecord) => string | undefined
  detailsOf?: (person: ServerRecord) => string
  /** The button at the right of a card. */
  button?: (person: ServerRecord) => ReactNode
}

const openProfile = ({ userId, _id }: ServerRecord) => openEntity('user', userId ?? _id)

/** A screen that lists people; a tap opens a profile. */
export const PeopleList = ({ title, header, endpoint, isWhole, empty, ...props }: Props) => {
  const asked = JSON.stringify([props.body, props.query])
  const ask = useCallback(
    (page: PageRequest) => {
      const [body, query] = JSON.parse(asked)
      return {
        body: { ...body, ...(!isWhole && page) },
        query: query ?? undefined,
        rowsOf: ({ response }: ServerRecord) => response.data,
      }
    },
    [asked, isWhole],
  )
  const { loadMore, ...paging } = useOwnPages(endpoint, ask)
  return (
    <Screen header={header} title={title}>
      <PagedList
        {...paging}
        loadMore={isWhole ? undefined : loadMore}
        empty={empty ?? Strings.noUserFound.trim()}
        emptyPicture={appPictures.noPeople}
        renderRow={person => (
          <EntityListCard
            data={{ item: person }}
            type="user"
            tapAction={openProfile}
            name={props.nameOf?.(person as UserRecord)}
            details={props.detailsOf?.(person)}
          >
            {props.button?.(person)}
          </EntityListCard>
        )}
      />
    </Screen>
  )
}
