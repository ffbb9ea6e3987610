import { Form } from '../../forms/Form'
import type { Field } from '../../forms/fields'
import { type StringKey, Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { Answer } from '../../network/request'
import type { ServerRecord, ServerReply } from '../../types'
import { showDialog } from '../../utils/notices'

interface Row {
  name: string
  title: StringKey
  hint: StringKey
  type?: 'text' | 'place'
  /** What there is to choose from, in place of typing. */
  options?: () => (readonly [value: string, text: string])[]
  /** Has to be told. */
  isTold?: true
}

const personal: Row[] = [
  { name: 'username', title: 'name', hint: 'enterName', isTold: true },
  { name: 'height', title: 'height', hint: 'enterHeight', isTold: true },
  { name: 'location', title: 'location', hint: 'enterLocation', type: 'place' },
  { name: 'ethnicity', title: 'ethnicity', hint: 'enterEthnicity' },
  {
    name: 'kids',
    title: 'kids',
    hint: 'enterKids',
    options: () => ['0', '1', '2', '3+'].map(count => [count, count]),
  },
  {
    name: 'family',
    title: 'family',
    hint: 'enterFamilyPlan',
    options: () => [
      ['yes', Strings.wantsKids],
      ['no', Strings.wantsNoKids],
      ['open', Strings.notSureYet],
    ],
  },
]
const more: Row[] = [
  { name: 'drinking', title: 'drinking', hint: 'enterDrinking' },
  { name: 'drugs', title: 'drugs', hint: 'enterDrugs' },
  { name: 'confirmSaint', title: 'confirmSaint', hint: 'enterConfirmSaint' },
  { name: 'favoriteSaint', title: 'favoriteSaint', hint: 'enterFavoriteSaint' },
  { name: 'favoriteBible', title: 'favoriteBible', hint: 'enterFavoriteBible' },
]

/** Where a form keeps that somebody prefers not to say something. */
const keptName = (name: string) => `${name}Kept`
const blankOf = ({ type }: Row) => (type === 'place' ? { address: '', at: [] } : '')

const fieldsOf = (row: Row): Field<ServerRecord>[] => {
  const { name, options, type = 'text', isTold } = row
  const label = String(Strings[row.title])
  const field: Field<ServerRecord> = options
    ? { type: 'choice', name, label, options: options() }
    : type === 'place'
      ? { type, name, label }
      : { type: 'text', name, label, hint: String(Strings[row.hint]), autoCapitalize: 'words' }
  if (isTold) return [field]
  return [field, { type: 'switch', name: keptName(name), label: Strings.preferNotToSay, isPart: true }]
}

/** Whoever prefers not to say something has not said it, and the other way round. */
const settle = (rows: Row[]) => (_held: ServerRecord, changes: ServerRecord) => {
  const also: ServerRecord = {}
  for (const row of rows) {
    if (changes[keptName(row.name)]) also[row.name] = blankOf(row)
    else if (row.name in changes) also[keptName(row.name)] = false
  }
  return also
}

/** What a member tells for the search for a partner. It stays on the screen: nobody takes it yet. */
const matchForm = (title: StringKey, rows: Row[], goOn: () => void) => () => (
  <Form<ServerRecord>
    title={String(Strings[title])}
    start={Object.fromEntries(
      rows.flatMap(row => [
        [row.name, blankOf(row)],
        [keptName(row.name), false],
      ]),
    )}
    fields={() => rows.flatMap(fieldsOf)}
    settle={settle(rows)}
    submit={Strings.continue}
    save={() => async (): Promise<Answer> => ({ outcome: 'ok', reply: {} as ServerReply })}
    onSaved={goOn}
  />
)

export const PersonalInformation = matchForm('personalInfo', personal, () =>
  NavigationService.navigate('MorePersonalInformation'),
)
export const MorePersonalInformation = matchForm('morePersonalInfo', more, () =>
  showDialog({ text: Strings.PressContinue }),
)
