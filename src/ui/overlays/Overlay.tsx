import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import {
  useContext,
  useEffect,
  useId,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
  type PropsWithChildren,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { overlayLayers, type Layer } from './layers';

type Props = PropsWithChildren<{ layer: Layer; onBack?: () => void }>;

/** Follows the screen that placed an overlay: what lies on a covered screen is covered with it. */
const useScreenFocus = () => {
  const navigation = useContext(NavigationContext);
  const [focused, setFocused] = useState(true);
  useEffect(() => {
    if (!navigation) return undefined;
    const stops = [
      navigation.addListener('focus', () => setFocused(true)),
      navigation.addListener('blur', () => setFocused(false)),
    ];
    return () => stops.forEach(stop => stop());
  }, [navigation]);
  return focused;
};

/**
 * Draws its children in a layer above the navigator, for as long as it is mounted. Mount it only while
 * there is something to show.
 */
export function Overlay({ layer, onBack, children }: Props) {
  const id = useId();
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const focused = useScreenFocus();

  useLayoutEffect(() => {
    overlayLayers.put({
      id,
      layer,
      onBack: focused ? onBack : undefined,
      element: (
        <NavigationContext.Provider value={navigation}>
          <NavigationRouteContext.Provider value={route}>
            <View
              style={[StyleSheet.absoluteFill, !focused && styles.covered]}
              pointerEvents="box-none"
            >
              {children}
            </View>
          </NavigationRouteContext.Provider>
        </NavigationContext.Provider>
      ),
    });
  });
  useLayoutEffect(() => () => overlayLayers.remove(id), [id]);

  return null;
}

/** Mounted once, after the navigator. */
export function OverlayHost() {
  const entries = useSyncExternalStore(overlayLayers.subscribe, overlayLayers.current);
  return entries.map(entry => (
    <View key={entry.id} style={StyleSheet.absoluteFill} pointerEvents="box-none">
      {entry.element}
    </View>
  ));
}

const styles = StyleSheet.create({ covered: { display: 'none' } });
