import { Form } from '../../forms/Form'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { request } from '../../network/request'

/** Where a prayer is asked for, or asked for in other words. The list behind it hears of it at once. */
export const CreateEditPrayer = ({ route: { params } }: ScreenProps<'CreateEditPrayer'>) => {
  const { prayer, createPrayer, editPrayer } = params
  const { prayerDescription = '', isNameShow = false } = prayer ?? {}
  return (
    <Form
      title={prayer ? Strings.editPrayer : Strings.requestPrayer}
      start={{ prayerDescription, isNameShow }}
      fields={() => [
        {
          type: 'text',
          name: 'prayerDescription',
          label: Strings.prayerRequest,
          hint: Strings.takeRequest,
          multiline: true,
          isRequired: true,
        },
        { type: 'switch', name: 'isNameShow', label: Strings.hideName },
      ]}
      submit={prayer ? Strings.update : Strings.create}
      save={values =>
        prayer
          ? request('editPrayerRequest', { method: 'PUT', body: { id: prayer._id, ...values } })
          : request('savePrayerRequest', { body: values, once: true })
      }
      onSaved={({ reply }, close) => {
        const done = prayer ? editPrayer : createPrayer
        done?.(reply.response)
        close()
      }}
    />
  )
}
