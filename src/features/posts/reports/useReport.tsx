import { type ReactElement, useState } from 'react'
import type { AppNavigation } from '../../../navigation/ScreenProps'
import { ContentReportPopup } from './ContentReportPopup'
import type { ReportedRecord, ReportOptions } from './reports'

interface Options extends ReportOptions {
  /** Of a page's own screen, which closes once the page is reported and the user thanked. */
  navigation?: Pick<AppNavigation, 'goBack'>
  onReported?: (item: ReportedRecord) => void
}

/**
 * How every screen lets its user report something: `report` asks for the reason, sends it and tells the lists
 * that hold the record; `dialog` is what the screen draws for it.
 */
export const useReport = ({ navigation, onReported, ...options }: Options) => {
  const [item, setItem] = useState<ReportedRecord>()
  const dialog: ReactElement = (
    <ContentReportPopup
      {...options}
      item={item}
      onSuccess={onReported}
      onClose={isDone => {
        setItem(undefined)
        if (isDone) navigation?.goBack()
      }}
    />
  )
  const report: (item: ReportedRecord) => void = setItem
  return { report, dialog }
}
