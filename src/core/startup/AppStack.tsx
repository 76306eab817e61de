import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ScreenEntry } from '@/core/navigation/screens';

const Stack = createNativeStackNavigator();

const screens: readonly ScreenEntry[] = [
  { name: 'Welcome', getComponent: () => require('./Welcome').Welcome },
];

export function AppStack() {
  return (
    <Stack.Navigator initialRouteName="Welcome" screenOptions={{ headerShown: false }}>
      {screens.map(({ name, getComponent, options }) => (
        <Stack.Screen key={name} name={name} getComponent={getComponent} options={options} />
      ))}
    </Stack.Navigator>
  );
}
