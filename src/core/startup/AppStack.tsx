import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ScreenEntry } from '@/core/navigation/screens';
import { startSettings } from '@/device/start-settings';

const Stack = createNativeStackNavigator();

const baseScreens: readonly ScreenEntry[] = [
  { name: 'Welcome', getComponent: () => require('./Welcome').Welcome },
];

const developmentScreens: readonly ScreenEntry[] = process.env.EXPO_PUBLIC_DEVELOPMENT
  ? [{ name: 'Gallery', getComponent: () => require('@/gallery/Gallery').Gallery }]
  : [];

const screens = [...baseScreens, ...developmentScreens];

/** A development build opens at the route that its address names. */
const first = process.env.EXPO_PUBLIC_DEVELOPMENT ? startSettings.screen : undefined;

export function AppStack() {
  return (
    <Stack.Navigator
      initialRouteName={first?.name ?? 'Welcome'}
      screenOptions={{ headerShown: false }}
    >
      {screens.map(({ name, getComponent, options }) => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={getComponent}
          options={options}
          initialParams={name === first?.name ? first.params : undefined}
        />
      ))}
    </Stack.Navigator>
  );
}
