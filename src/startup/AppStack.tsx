import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { startSettings } from '@/device/start-settings';
import { ScreenBoundary } from './ScreenBoundary';
import { screens } from './screens';

const Stack = createNativeStackNavigator();

/** Route from the browser's address, only in development builds. */
const first = process.env.EXPO_PUBLIC_DEVELOPMENT ? startSettings.screen : undefined;

export function AppStack() {
  return (
    <Stack.Navigator
      initialRouteName={first?.name ?? 'Welcome'}
      screenOptions={{
        headerShown: false,
        // since iOS 26, any swipe to the right would close the screen: in games, between tabs, on cards
        fullScreenGestureEnabled: false,
      }}
      screenLayout={({ children }) => <ScreenBoundary>{children}</ScreenBoundary>}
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
