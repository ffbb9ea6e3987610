import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { MoreActions } from '../../../components/sheets/ActionSheetKit'
import { RoundTextButton } from '../../../components/TextButton'
import { text, textScale } from '../../../components/textStyles'
import { coordinates } from '../../../device/position'
import { FormRows } from '../../../forms/FormRows'
import { ValueButton } from '../../../forms/inputs/ValueButton'
import { Strings } from '../../../localization/Strings'
import { request, silent } from '../../../network/request'
import type { UserRecord } from '../../../records/UserRecord'
import { useAppDispatch } from '../../../store/AppStore'
import { ask } from '../../../utils/ask'
import { useSettled } from '../../../utils/hooks'
import { toastError } from '../../../utils/notices'
import { fullName } from '../../../utils/people'
import { useSending } from '../../../utils/useSending'

/** Somebody who belongs to the page, as the server offers them for a choice. */
export interface Member {
  value: string
  label?: string
}

interface Choice {
  value: string
  label: string
}
interface DropDownProps {
  label: string
  choices: Choice[]
  value: string
  onPick: (value: string) => void
}

/** A field whose value comes from a list. */
const DropDown = ({ label, choices, value, onPick }: DropDownProps) => (
  <MoreActions
    actions={choices.map(choice => ({
      key: choice.value,
      label: choice.label,
      icon: { name: choice.value === value ? 'radio-button-on' : 'radio-button-off' },
      onPress: () => onPick(choice.value),
    }))}
    customButton={open => {
      const chosen = choices.find(choice => choice.value === value)?.label
      return <ValueButton label={label} value={chosen} disabled={!choices.length} onPress={open} />
    }}
  />
)

const roles = () => [
  { value: 'admin', label: Strings.admin },
  { value: 'coAdmin', label: Strings.coAdmin },
]

interface Form {
  /** A page has one administrator at most. */
  hasAdmin: boolean
  /** Said when nobody has been chosen. */
  nobody: string
  /** Tells whether the invitation went out. */
  invite: (person: string) => Promise<boolean>
}
interface InviteProps extends Form {
  person: string
  button: string
  onSent: () => void
  children: ReactNode
}

/** Chooses the role and sends the invitation, when the user has confirmed it. */
const Invite = ({ person, button, hasAdmin, nobody, invite, onSent, children }: InviteProps) => {
  const [role, setRole] = useState('coAdmin')
  const { isSending, send } = useSending()
  const go = () =>
    send(async () => {
      if (await invite(person)) onSent()
    })
  const press = () => {
    if (!person) return toastError(nobody)
    if (hasAdmin && role === 'admin') return toastError(Strings.onlyOneAdmin)
    ask(Strings.sureCoAdmin, go, Strings.manageRole, [Strings.cancel, Strings.yesDoIt])
  }
  return (
    <View style={styles.form}>
      {children}
      <View style={styles.row}>
        <View style={styles.grow}>
          <DropDown label={Strings.role} choices={roles()} value={role} onPick={setRole} />
        </View>
        <RoundTextButton btnText={button} disabled={isSending} onPress={press} />
      </View>
    </View>
  )
}

/** Invites one of those who belong to the page. */
export const InviteMember = ({ members, ...form }: Form & { members: Member[] }) => {
  const [person, setPerson] = useState('')
  const choices = members.map(({ value, label }) => ({ value, label: label || value }))
  return (
    <Invite {...form} person={person} button={Strings.AddSmall} onSent={() => setPerson('')}>
      <DropDown label={Strings.chooseMembers} choices={choices} value={person} onPick={setPerson} />
    </Invite>
  )
}

/** Invites anybody, found by name or address. */
export const InviteByName = (form: Form) => {
  const dispatch = useAppDispatch()
  const [typed, setTyped] = useState('')
  const [person, setPerson] = useState('')
  const [found, setFound] = useState<UserRecord[]>([])
  const wanted = useSettled(typed.trim(), 800)

  useEffect(() => {
    if (!wanted || person) return setFound([])
    let isCurrent = true
    const take = (people: UserRecord[] = []) => {
      if (isCurrent) setFound(people)
    }
    dispatch(
      request('globalSearch', {
        loader: 'none',
        body: {
          search: wanted,
          type: 'people',
          emailSearch: true,
          coordinates: coordinates(),
          skip: 0,
          limit: 3,
        },
        ok: ({ response }) => take(response.userData),
        end: () => take(),
        ...silent,
      }),
    )
    return () => {
      isCurrent = false
    }
  }, [dispatch, wanted, person])

  const type = (text: string) => {
    setTyped(text)
    // Nobody is invited whom the field no longer names.
    setPerson('')
  }
  const pick = (user: UserRecord) => {
    setTyped(fullName(user))
    setPerson(user._id)
    setFound([])
  }
  return (
    <Invite {...form} person={person} button={Strings.send} onSent={() => type('')}>
      <View style={!found.length && styles.alone}>
        <FormRows
          rows={[{ name: 'search', icon: 'search', placeholder: Strings.search, autoCorrect: false }]}
          values={{ search: typed }}
          onChange={(_, text) => type(text)}
        />
        {found.map(user => (
          <PlatformTouchable key={user._id} onPress={() => pick(user)} style={styles.found}>
            <Text numberOfLines={1} style={text.small}>
              <Text style={text.smallBold}>{fullName(user)}</Text> {user.username}
            </Text>
          </PlatformTouchable>
        ))}
      </View>
    </Invite>
  )
}

const styles = StyleSheet.create({
  form: { gap: 12, paddingHorizontal: 16 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  grow: { flexGrow: 1, flexShrink: 1, flexBasis: 150 * textScale },
  // The field brings its own distance to what follows.
  alone: { marginBottom: -12 },
  found: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 14 },
})
