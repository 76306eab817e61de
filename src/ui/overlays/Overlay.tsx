import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import {
  use,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
  type Context,
  type PropsWithChildren,
  type ReactNode,
} from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { dialogFocus } from '@/device/dialog-focus';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { FieldContext, FormStoreContext } from '@/ui/form/form-context';
import { overlayLayers, type Layer } from './layers';

/** What reaches the children although they render elsewhere. */
const PASSED_ON = [
  NavigationContext,
  NavigationRouteContext,
  FormStoreContext,
  FieldContext,
] as unknown as readonly Context<unknown>[];

type Props = PropsWithChildren<{
  layer: Layer;
  /** False for what leaves the screen below usable, such as a message or a keypad. */
  modal?: boolean;
  /** Set while the overlay only waits for work that goes on. */
  waiting?: boolean;
  /** Set on the way out: it takes touches and keys, and does nothing with them. */
  leaving?: boolean;
  /** Changes when other content takes the place of the old. */
  content?: unknown;
  onBack?: () => void;
}>;

/**
 * Draws its children in a layer above the navigator, for as long as it is mounted. Mount it only while
 * there is something to show.
 */
export function Overlay(props: Props) {
  const { layer, modal = true, waiting = false, leaving = false } = props;
  const { content, onBack, children } = props;
  const id = useId();
  const values = PASSED_ON.map(context => use(context));
  // what lies on a covered screen is covered with it
  const focused = useScreenFocus();

  useLayoutEffect(() => {
    overlayLayers.put({
      id,
      layer,
      modal: modal && focused,
      waiting,
      leaving,
      content,
      onBack: focused ? onBack : undefined,
      element: PASSED_ON.reduceRight<ReactNode>(
        (within, PassedOn, place) => <PassedOn value={values[place]}>{within}</PassedOn>,
        <WithScreen focused={focused}>{children}</WithScreen>,
      ),
    });
  });
  useLayoutEffect(() => () => overlayLayers.remove(id), [id]);

  return null;
}

/** Milliseconds in which an overlay goes and comes back with its screen. */
const FADE_MS = 150;
const FADING = { opacity: 1, transitionProperty: 'opacity', transitionDuration: FADE_MS } as const;

function WithScreen({ focused, children }: PropsWithChildren<{ focused: boolean }>) {
  const [away, setAway] = useState(!focused);
  if (focused && away) setAway(false);
  useEffect(() => {
    if (focused) return undefined;
    const timer = setTimeout(() => setAway(true), FADE_MS);
    return () => clearTimeout(timer);
  }, [focused]);
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, FADING, !focused && styles.covered, away && styles.away]}
      pointerEvents={focused ? 'box-none' : 'none'}
    >
      {children}
    </Animated.View>
  );
}

type LevelProps = PropsWithChildren<{
  modal: boolean;
  reachable: boolean;
  below?: boolean;
  hidden?: boolean;
}>;

/** One level of the screen. The keyboard and screen readers reach the topmost modal one and what lies above. */
function Level({ modal, reachable, below, hidden, children }: LevelProps) {
  const view = useRef<View>(null);
  useLayoutEffect(
    () => (modal && view.current ? dialogFocus.enter(view.current) : undefined),
    [modal],
  );
  return (
    <View
      ref={view}
      style={[
        below ? styles.content : styles.overlay,
        modal && styles.dialog,
        hidden && styles.covered,
      ]}
      pointerEvents="box-none"
      tabIndex={modal ? -1 : undefined}
      accessibilityViewIsModal={modal && reachable}
      accessibilityElementsHidden={!reachable}
      importantForAccessibility={reachable ? 'auto' : 'no-hide-descendants'}
      {...{ inert: !reachable }}
    >
      {children}
    </View>
  );
}

/** Milliseconds in which the second tap of a double one comes. */
const DOUBLE_TAP_MS = 300;

/**
 * Lies over an overlay that comes or goes. Whoever taps twice means what was there at the first tap, and
 * must not choose, pay or close by the second.
 */
function Shield({ leaving }: { leaving: boolean }) {
  const [lifted, setLifted] = useState(false);
  useEffect(() => {
    if (leaving) return undefined;
    const timer = setTimeout(() => setLifted(true), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [leaving]);
  return lifted ? null : <View collapsable={false} style={StyleSheet.absoluteFill} />;
}

/** Holds the navigator and renders all overlays above it. */
export function OverlayHost({ children }: PropsWithChildren) {
  const entries = useSyncExternalStore(overlayLayers.subscribe, overlayLayers.current);
  const top = entries.findLastIndex(entry => entry.modal);
  return (
    <>
      <Level below modal={false} reachable={top < 0}>
        {children}
      </Level>
      {entries.map(({ id, layer, modal, waiting, leaving, opened, element }, place) => (
        <Level
          key={id}
          modal={modal}
          reachable={place >= top && !leaving}
          // a loading toast would look out from behind the dialog that its work asks for
          hidden={layer === 'toast' && waiting && place < top}
        >
          <ErrorBoundary
            key={opened}
            fallback={() => null}
            // an unseen overlay would keep the touches from the screen below
            onError={() => overlayLayers.drop(id)}
          >
            {element}
          </ErrorBoundary>
          {modal && <Shield key={`${opened}/${leaving}`} leaving={leaving} />}
        </Level>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  // a browser would scroll the app to a field that gets the focus while its sheet is on the way in
  overlay: { ...StyleSheet.absoluteFill, ...{ contain: 'paint' } },
  covered: { opacity: 0 },
  away: { display: 'none' },
  // the browser would frame the whole screen
  dialog: { outlineWidth: 0 },
});
