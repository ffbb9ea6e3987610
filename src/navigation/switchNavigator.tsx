import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type ParamListBase,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native'

type State = TabNavigationState<ParamListBase>

/** Shows one entry at a time, without a way back, and forgets the entry that it leaves. */
const SwitchRouter = (options: TabRouterOptions) => {
  const router = TabRouter(options)
  let visits = 0
  const forget = (state: State, from: number): State =>
    state.index === from
      ? state
      : {
          ...state,
          routes: state.routes.map(({ name, ...route }, i) =>
            i === from ? { name, key: `${name}-${++visits}` } : { name, ...route },
          ),
        }
  return {
    ...router,
    getStateForAction(state: State, ...rest: [any, any]) {
      const next = router.getStateForAction(state, ...rest) as State | null
      return next && 'index' in next ? forget(next, state.index) : next
    },
  }
}

type Props = DefaultNavigatorOptions<ParamListBase, string | undefined, State, object, EventMapBase, unknown>

function SwitchNavigator(props: Props) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(SwitchRouter as typeof TabRouter, {
    ...props,
    backBehavior: 'none',
  })
  return <NavigationContent>{descriptors[state.routes[state.index].key].render()}</NavigationContent>
}

export const createSwitchNavigator = createNavigatorFactory(SwitchNavigator as any) as () => any
