import { StyleSheet, View } from 'react-native'
import { RemovableChip } from '../../components/RemovableChip'
import type { Field, Rule } from '../../forms/fields'
import { PhoneNumberInput } from '../../forms/inputs/PhoneNumberInput'
import { ValueButton } from '../../forms/inputs/ValueButton'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { LinkButton } from '../../records/PageRecord'
import { AppSingleToken } from '../../session/AppSingleToken'
import type { ServerRecord } from '../../types'
import { calendarDay, dayText } from '../../utils/dates'

const laity = 1
const religious = 2
const taken = 2

/** What the form of the own profile holds, from the member's whole record. */
export const profileValues = (me: ServerRecord) => {
  const birthday = calendarDay(me.dob)
  return {
    profilePic: String(me.profilePic ?? ''),
    smProfilePic: '',
    name: String(me.name ?? ''),
    username: String(me.username ?? ''),
    // Members without a number may have a zero.
    phoneNumber: String(me.phoneNumber || ''),
    email: String(me.email ?? ''),
    userType: Number(me.userType) || laity,
    relationStatus: Number(me.relationStatus) || 0,
    prefix: String(me.prefix ?? ''),
    suffix: String(me.suffix ?? ''),
    gender: Number(me.gender) || 0,
    aboutMe: String(me.aboutMe ?? ''),
    partner: (me.partner ?? null) as ServerRecord | null,
    parish: (me.parish ?? []) as ServerRecord[],
    dob: birthday ? dayText(birthday) : '',
    university: String(me.university ?? ''),
    job: String(me.job ?? ''),
    buttons: (me.buttons ?? []) as LinkButton[],
  }
}
export type ProfileValues = ReturnType<typeof profileValues>

const idOf = ({ _id, id }: ServerRecord) => _id ?? id
/** Each parish once. One of them is the main one. */
export const joinParishes = (held: ServerRecord[], picked: ServerRecord[] = []): ServerRecord[] => {
  const known = new Set(held.map(idOf))
  const all = [...held, ...picked.filter(parish => !known.has(idOf(parish)))]
  const main = all.find(parish => parish.default) ?? all[0]
  return all.map(parish => ({ ...parish, default: parish === main ? 1 : 0 }))
}

/** What has been chosen elsewhere, each with a cross, and the way to choose more. */
const Chosen = ({
  names,
  hint,
  onChoose,
  onRemove,
}: {
  names: string[]
  hint: string
  onChoose: () => void
  onRemove: (position: number) => void
}) => (
  <>
    <ValueButton label={hint} icon="search" onPress={onChoose} />
    <View style={styles.chips}>
      {names.map((name, i) => (
        <RemovableChip key={`${i} ${name}`} buttonText={name} onCrossClicked={() => onRemove(i)} />
      ))}
    </View>
  </>
)

const text = (
  name: 'name' | 'prefix' | 'suffix' | 'university' | 'job',
  label: string,
  hint?: string,
): Field<ProfileValues> => ({ type: 'text', name, label, hint, maxLength: 100, autoCapitalize: 'words' })

export const profileFields = ({ userType, relationStatus }: ProfileValues): Field<ProfileValues>[] => [
  {
    type: 'picture',
    name: 'profilePic',
    small: 'smProfilePic',
    label: Strings.changeProfilePhoto,
    standIn: 'person',
  },
  {
    ...text('name', Strings.name, Strings.fullName),
    isRequired: true,
    missing: Strings.NameCanNotBeEmpty,
  },
  {
    type: 'userName',
    name: 'username',
    label: Strings.userName,
    warning: 'changeUsernameWarning',
    isRequired: true,
    missing: Strings.usernameCanNotBeEmpty,
  },
  { type: 'phone', name: 'phoneNumber', label: Strings.phonenumber, Input: PhoneNumberInput },
  {
    type: 'text',
    name: 'email',
    label: Strings.email,
    hint: Strings.emailAddress,
    icon: 'lock-closed-outline',
    editable: false,
  },
  {
    type: 'choice',
    name: 'userType',
    label: Strings.userType,
    options: [
      [laity, Strings.laity],
      [religious, Strings.religious],
    ],
  },
  ...(userType === religious
    ? [
        text('prefix', Strings.prefix, Strings.prefixExample),
        text('suffix', Strings.suffix, Strings.suffixExample),
      ]
    : [
        {
          type: 'choice',
          name: 'relationStatus',
          label: Strings.relaHeading,
          options: [
            [1, Strings.single],
            [taken, Strings.taken],
          ],
        } satisfies Field<ProfileValues>,
      ]),
  ...(userType === laity && relationStatus === taken
    ? [
        {
          type: 'own',
          name: 'partner',
          label: Strings.Partner,
          draw: ({ partner }, change) => (
            <Chosen
              names={[partner?.partnerName].filter(Boolean)}
              hint={Strings.partnerName}
              onChoose={() =>
                NavigationService.navigate('FindPartner', {
                  updatePartner: chosen => change({ partner: chosen }),
                })
              }
              onRemove={() => change({ partner: null })}
            />
          ),
        } satisfies Field<ProfileValues>,
      ]
    : []),
  {
    type: 'choice',
    name: 'gender',
    label: Strings.Gender,
    options: [
      [1, Strings.male],
      [2, Strings.female],
    ],
  },
  {
    type: 'text',
    name: 'aboutMe',
    label: Strings.aboutMySelf,
    hint: Strings.writeSomethingaboutMySelf,
    multiline: true,
    maxLength: 500,
  },
  {
    type: 'own',
    name: 'parish',
    label: Strings.parish,
    draw: ({ parish }, change) => (
      <Chosen
        names={parish.map(({ name }) => name ?? '')}
        hint={Strings.findYourParish}
        onChoose={() =>
          NavigationService.navigate('SelectParish', {
            userType,
            gpsLocation: { latitude: String(AppSingleToken.lat), longitude: String(AppSingleToken.lng) },
            update: picked => change({ parish: joinParishes(parish, picked) }),
          })
        }
        onRemove={position => change({ parish: joinParishes(parish.filter((_, i) => i !== position)) })}
      />
    ),
  },
  {
    type: 'date',
    name: 'dob',
    label: Strings.dateOfBirth,
    earliest: new Date(1900, 0, 1),
    latest: new Date(),
  },
  text('university', Strings.university),
  text('job', Strings.job),
  { type: 'links', name: 'buttons', label: Strings.btns },
]

export const profileRules = ({ phoneNumber }: ProfileValues, start: ProfileValues): Rule<ProfileValues>[] => {
  const digits = phoneNumber.replace(/\D/g, '').length
  const isNew = !!phoneNumber && phoneNumber !== start.phoneNumber
  return [
    ['phoneNumber', /\p{L}/u.test(phoneNumber), Strings.phoneHasAlpha],
    ['phoneNumber', isNew && (digits < 10 || digits > 15), Strings.PhoneNumberValidation],
  ]
}

/** The whole profile as the server takes it. What the form does not show goes back as it came. */
export const editProfileRequest = (values: ProfileValues, me: ServerRecord) => {
  const { email, gender, userType, relationStatus, ...rest } = values
  const isTurnedLay = userType === laity && Number(me.userType) === religious
  const [name, aboutMe, university, job] = [values.name, values.aboutMe, values.university, values.job].map(
    typed => typed.trim(),
  )
  return {
    ...rest,
    ...{ name, aboutMe, university, job },
    ...(isTurnedLay && { prefix: '', suffix: '' }),
    userType,
    relationStatus: userType === laity ? relationStatus : 0,
    instagramId: me.instagramId ?? '',
    instagramName: me.instagramId ? (me.instagramName ?? '') : '',
    photos: me.photos ?? [],
    showBusiness: !!me.showBusinessProfile,
    showEvents: !!me.showEventProfile,
    showGroups: !!me.showGroupProfile,
  }
}
export type EditProfileRequest = ReturnType<typeof editProfileRequest>

// The chips bring their own distances.
const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: -10 } })
