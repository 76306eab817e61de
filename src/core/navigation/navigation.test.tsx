import {
  createNavigatorFactory,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type ParamListBase,
  type StackNavigationState,
} from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { navigate, replace, resetTo, useRouteParams } from './navigation';
import { navigationRef, resetToSimple } from './ref';

let mockToken = '';
jest.mock('@/core/stores/session', () => ({
  useUserInfo: { getState: () => ({ token: mockToken }) },
}));

type Options = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  StackNavigationState<ParamListBase>,
  object,
  EventMapBase,
  unknown
>;

/** Minimal stack navigator that only renders the topmost screen. */
const Stack = createNavigatorFactory((options: Options) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, options);
  const top = state.routes[state.index];
  return <NavigationContent>{top && descriptors[top.key]?.render()}</NavigationContent>;
})();

function Screen() {
  return <Text>{JSON.stringify(useRouteParams())}</Text>;
}

const NAMES = ['Welcome', 'Login', 'CodeLogin', 'EnterCodeLogin', 'Settings', 'Preference'];

const open = () =>
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator initialRouteName="Welcome">
        {NAMES.map(name => (
          <Stack.Screen key={name} name={name} component={Screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );

const stack = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

const code = { type: 'phone', account: '13800138000' } as const;

test.each<[login: string, move: string, run: () => void, expected: string[]]>([
  ['logged out', 'navigate to Settings', () => navigate('Settings'), ['Login']],
  ['logged out', 'reset to CodeLogin', () => resetTo('CodeLogin'), ['CodeLogin']],
  ['logged out', 'replace by EnterCodeLogin', () => replace('EnterCodeLogin', code), ['Login']],
  ['logged out', 'navigate to CodeLogin', () => navigate('CodeLogin'), ['Welcome', 'CodeLogin']],
  ['logged out', 'reset without the guard', () => resetToSimple('Preference'), ['Preference']],
  ['logged in', 'navigate to Settings', () => navigate('Settings'), ['Welcome', 'Settings']],
  [
    'logged in',
    'replace by EnterCodeLogin',
    () => replace('EnterCodeLogin', code),
    ['EnterCodeLogin'],
  ],
  ['logged in', 'reset to Settings', () => resetTo('Settings'), ['Settings']],
])('%s: %s', (login, _, run, expected) => {
  mockToken = login === 'logged in' ? 'token' : '';
  run(); // ignored, since the navigation container is not mounted yet
  open();
  expect(stack()).toEqual(['Welcome']);
  act(run);
  expect(stack()).toEqual(expected);
});

test('navigating to a route in the stack returns to it, with the new parameters', () => {
  mockToken = 'token';
  open();
  expect(screen.getByText('{}')).toBeTruthy();
  act(() => navigate('Settings', { tab: 'trade' }));
  act(() => navigate('Preference'));
  act(() => navigate('Settings', { tab: 'about' }));
  expect(stack()).toEqual(['Welcome', 'Settings']);
  expect(screen.getByText('{"tab":"about"}')).toBeTruthy();
});
