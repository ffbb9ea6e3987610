import { MoreActions } from '../../../components/sheets/ActionSheetKit'
import { ShareLinkHelper } from '../../../device/ShareLinkHelper'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { forMembers } from '../../../navigation/visitors'
import { share } from '../../../platform/sharing'
import { type AnyPage, type PageKind, pageKinds, pageName } from '../../../records/pageKinds'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { copyText } from '../../../utils/copyText'
import { log } from '../../../utils/log'
import { toastError } from '../../../utils/notices'
import { linkTypes } from './headers'
import { Tile } from './Tile'

/** Ways to hand on a link to a page. */
export const ShareListActions = ({ kind, page }: { kind: PageKind; page: AnyPage }) => {
  const withLink = (use: (link: Promise<string>) => Promise<unknown>) => async () => {
    try {
      const picture = page[pageKinds[kind].fields.picture]
      const { _id } = AppSingleToken
      await use(
        ShareLinkHelper.shareAppContent(pageName(kind, page), '', _id, linkTypes[kind], page._id, picture),
      )
    } catch (error) {
      log('A link could not be shared', error)
      toastError(Strings.networkRequestFailed)
    }
  }
  return (
    <MoreActions
      customButton={open => <Tile icon="arrow-redo-outline" label={Strings.share} onPress={open} />}
      actions={[
        {
          key: 'message',
          label: Strings.shareLinkByMessage,
          icon: { name: 'chatbubble-outline' },
          onPress: forMembers(
            withLink(async link => {
              const isHere = NavigationService.watchPlace()
              const pageUrl = await link
              if (isHere()) NavigationService.navigate('ChatInvite', { pageUrl })
            }),
          ),
        },
        {
          key: 'invite',
          label: Strings.inviteToPage,
          icon: { name: 'person-add-outline' },
          onPress: withLink(async link =>
            share({ title: '', message: '', url: await link, subject: Strings.pewfoldAppLink }),
          ),
        },
        {
          key: 'copy_link',
          label: Strings.copyLink,
          icon: { name: 'link-outline' },
          onPress: withLink(copyText),
        },
      ]}
    />
  )
}
