import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { PagedList } from '../../../lists/paging/PagedList'
import type { PageKind } from '../../../records/pageKinds'
import { PageDetails } from '../PageDetails'
import type { HomeTab } from './homeTab'

/** The tab where a page tells about itself. */
export const aboutTab =
  (kind: PageKind): HomeTab['Body'] =>
  ({ page, list }) => (
    <PagedList
      {...list}
      rows={[page]}
      renderRow={record => (
        <View style={styles.card}>
          <PageDetails kind={kind} page={record} />
        </View>
      )}
    />
  )

const styles = StyleSheet.create({
  card: { paddingVertical: 12, paddingHorizontal: 20, backgroundColor: AppColors.white },
})
