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

/** A stack that shows its topmost screen, without the views of a phone. */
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
  ['nobody', 'navigate to Settings', () => navigate('Settings'), ['Login']],
  ['nobody', 'reset to CodeLogin', () => resetTo('CodeLogin'), ['CodeLogin']],
  ['nobody', 'replace by EnterCodeLogin', () => replace('EnterCodeLogin', code), ['Login']],
  ['nobody', 'navigate to CodeLogin', () => navigate('CodeLogin'), ['Welcome', 'CodeLogin']],
  ['nobody', 'reset without the guard', () => resetToSimple('Preference'), ['Preference']],
  ['somebody', 'navigate to Settings', () => navigate('Settings'), ['Welcome', 'Settings']],
  [
    'somebody',
    'replace by EnterCodeLogin',
    () => replace('EnterCodeLogin', code),
    ['EnterCodeLogin'],
  ],
  ['somebody', 'reset to Settings', () => resetTo('Settings'), ['Settings']],
])('with %s logged in: %s', (login, _, run, expected) => {
  mockToken = login === 'somebody' ? 'token' : '';
  run(); // before the container is there, nothing happens, then or later
  open();
  expect(stack()).toEqual(['Welcome']);
  act(run);
  expect(stack()).toEqual(expected);
});

test('a route in the stack is returned to, with its new parameters', () => {
  mockToken = 'token';
  open();
  expect(screen.getByText('{}')).toBeTruthy();
  act(() => navigate('Settings', { tab: 'trade' }));
  act(() => navigate('Preference'));
  act(() => navigate('Settings', { tab: 'about' }));
  expect(stack()).toEqual(['Welcome', 'Settings']);
  expect(screen.getByText('{"tab":"about"}')).toBeTruthy();
});
