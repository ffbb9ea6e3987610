import type { ComponentType } from 'react'
import { PageList } from '../../../lists/ListScreen'
import type { ListForm } from '../../../lists/listForm'
import { PickPeople } from '../../../lists/PickPeople'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { connected } from './connected'
import { invited } from './invited'
import { type PickForm, picked } from './picked'
import { verified } from './verified'

/** A screen for each row of a table. */
const screensOf = <Name extends string, Form>(
  forms: Record<Name, Form>,
  List: ComponentType<{ form: Form } & ScreenProps>,
) =>
  Object.fromEntries(
    (Object.entries(forms) as [Name, Form][]).map(([name, form]) => [
      name,
      (props: ScreenProps) => <List form={form} {...props} />,
    ]),
  ) as Record<Name, ComponentType<ScreenProps>>

/** The lists of people and pages around a page, by the name of their screen. */
export const pageLists = {
  ...screensOf<keyof typeof connected, ListForm>(connected, PageList),
  ...screensOf<keyof typeof verified, ListForm>(verified, PageList),
  ...screensOf<keyof typeof invited, ListForm>(invited, PageList),
  ...screensOf<keyof typeof picked, PickForm>(picked, PickPeople),
}
