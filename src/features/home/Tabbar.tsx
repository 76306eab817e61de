import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useState } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRouteParams } from '@/core/navigation/navigation';
import type { TabName } from '@/core/navigation/routes';
import { useFeatures } from '@/core/stores/features';
import { useTheme } from '@/ui/theme/theme';
import { DrawerContainer } from './drawer/DrawerContainer';
import { SideDrawer } from '@/ui/page/SideDrawer';
import { drawerGesture, MainDrawerContext } from './drawer/main-drawer';
import { GlassTabbar } from './tabbar/GlassTabbar';
import { TABS } from './tabbar/tabs';

const Tab = createBottomTabNavigator<Record<TabName, undefined>>();

/** Largest bottom inset for which the tabs leave room. Android's three navigation buttons need more. */
const USUAL_INSET = 34;

const DRAWER_WIDTH = Math.round(Dimensions.get('window').width * 0.75);

/** Main screen with up to four tabs and a side drawer. */
export function TabbarContainer() {
  const { theme, bg } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { screen } = useRouteParams<'Tabbar'>();
  const [isOpen, setIsOpen] = useState(false);
  const openDrawer = () => setIsOpen(true);
  const closeDrawer = () => setIsOpen(false);
  const visibility = {
    markets: useFeatures('markets').visible,
    community: useFeatures('community').visible,
  };
  const tabs = TABS.filter(({ page }) => !page || visibility[page]);

  return (
    <View style={[styles.shell, { backgroundColor: theme.background }]}>
      <MainDrawerContext.Provider value={{ isOpen, openDrawer, closeDrawer }}>
        <SideDrawer
          open={isOpen}
          width={DRAWER_WIDTH}
          gestureRef={drawerGesture}
          onOpen={openDrawer}
          onClose={closeDrawer}
          content={<DrawerContainer />}
        >
          <Tab.Navigator
            initialRouteName="Home"
            screenOptions={{
              headerShown: false,
              sceneStyle: {
                paddingBottom: Math.max(0, bottom - USUAL_INSET),
                backgroundColor: bg.bgColorPrimary,
              },
            }}
            tabBar={({ state, navigation }) => (
              <GlassTabbar {...{ state, navigation }} requested={screen} />
            )}
          >
            {tabs.map(({ name, getComponent }) => (
              <Tab.Screen key={name} name={name} getComponent={getComponent} />
            ))}
          </Tab.Navigator>
        </SideDrawer>
      </MainDrawerContext.Provider>
    </View>
  );
}

const styles = StyleSheet.create({ shell: { flex: 1 } });
