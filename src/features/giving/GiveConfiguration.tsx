import { Screen } from '../../components/screen/Screen'
import { Form } from '../../forms/Form'
import { Strings } from '../../localization/Strings'
import { request } from '../../network/request'
import type { BusinessRecord } from '../../records/BusinessRecord'
import { toast, toastError } from '../../utils/notices'
import { giftFields, giftValues, needsWePay } from '../pages/forms/gifts'
import { placeOf } from '../pages/forms/shared'
import { askWithoutTerms } from '../pages/forms/WePayTerms'
import { useOpenPage } from '../pages/useOpenPage'

const notSaved = ({ msg }: { msg?: string }) => toastError(msg || Strings.NotGiveConfigurationSaved)

const valuesOf = (business: BusinessRecord) => ({
  ...giftValues(business),
  place: placeOf(business, 'businessAddress'),
  phone: String(business.businessPhoneNumber ?? ''),
})

/** Whether a business takes gifts, and what it tells of itself for them. */
export const GiveConfiguration = () => {
  const { id, page, missing, load } = useOpenPage('business')
  if (!page) return <Screen title={Strings.giveConfiguration}>{missing}</Screen>
  return (
    <Form
      title={Strings.giveConfiguration}
      start={valuesOf(page)}
      fields={values => [
        { type: 'switch', name: 'takesGifts', label: Strings.acceptDonation },
        {
          type: 'place',
          name: 'place',
          label: Strings.address,
          isRequired: values.takesGifts,
          missing: Strings.plsentrAdress,
        },
        {
          type: 'phone',
          name: 'phone',
          label: Strings.phonenumber,
          hint: Strings.enterPhone,
          maxLength: 16,
          isRequired: values.takesGifts,
          missing: Strings.pleaseEntrPhone,
        },
        {
          type: 'web',
          name: 'givingWebsite',
          label: Strings.website,
          hint: Strings.enterWebUrl,
          isRequired: values.takesGifts,
          missing: Strings.plsEntrWebsite,
        },
        ...giftFields(values),
      ]}
      confirm={(values, send) => (needsWePay(values) && !values.acceptWepay ? askWithoutTerms(send) : send())}
      save={({ takesGifts, place, phone, givingWebsite, accountCountry: _, ...about }) =>
        async dispatch => {
          const body = {
            id,
            model: 'Business',
            isAcceptDonation: takesGifts,
            location: place.address,
            businessPhoneNumber: phone,
            website: givingWebsite,
            ...about,
          }
          const answer = await dispatch(
            request('acceptWePayTerms', {
              body,
              via: 'basic',
              loader: 'none',
              ok: () => toast(Strings.giveConfigurationSaved),
              refused: notSaved,
              lost: notSaved,
            }),
          )
          // The form begins with the page as it is held, also the next time.
          if (answer.outcome === 'ok') await load()
          return answer
        }}
    />
  )
}
