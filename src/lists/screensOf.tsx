import type { ComponentType } from 'react'
import type { ScreenProps } from '../navigation/ScreenProps'
import { ListScreen } from './ListScreen'
import type { ListForm, PickForm, TileForm } from './listForm'
import { PickScreen } from './PickScreen'
import { TileScreen } from './TileScreen'

/** Lists of any record: each row of a table has checked its own. */
type AnyForm = ListForm<any> | PickForm<any> | TileForm<any>

/** A screen for each list of a table, by its name there. */
export const screensOf = <Name extends string>(forms: Record<Name, AnyForm>) =>
  Object.fromEntries(
    (Object.entries(forms) as [Name, AnyForm][]).map(([name, form]) => [
      name,
      (props: ScreenProps) =>
        'take' in form ? (
          <PickScreen form={form} {...props} />
        ) : 'tile' in form ? (
          <TileScreen form={form} {...props} />
        ) : (
          <ListScreen form={form} {...props} />
        ),
    ]),
  ) as Record<Name, ComponentType<ScreenProps>>
