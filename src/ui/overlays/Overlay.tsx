import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import {
  use,
  useEffect,
  useEffectEvent,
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
import { browserStyle } from '@/device/browser-style';
import { dialogFocus } from '@/device/dialog-focus';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { FieldContext, FormStoreContext } from '@/ui/form/form-context';
import { Blocker } from './Blocker';
import { overlayLayers, type Layer } from './layers';

/** Contexts that the children keep, although they render outside of these providers. */
const PASSED_ON = [
  NavigationContext,
  NavigationRouteContext,
  FormStoreContext,
  FieldContext,
] as unknown as readonly Context<unknown>[];

type Props = PropsWithChildren<{
  layer: Layer;
  /** False if the screen below stays usable, as with messages and keypads. */
  modal?: boolean;
  /** Set while the overlay only waits for an action to finish. */
  waiting?: boolean;
  /** Set during the closing animation, which ignores touches but keeps them off the screen below. */
  leaving?: boolean;
  /** Changes when new content replaces the old. */
  content?: unknown;
  /** Set for modal overlays that don't interrupt typing. The others close the keyboard. */
  keepsKeyboard?: boolean;
  onBack?: () => void;
}>;

/**
 * Renders its children in a layer above the navigator while it is mounted. Mount it only when there is
 * something to show.
 */
export function Overlay(props: Props) {
  const { layer, modal = true, waiting = false, leaving = false } = props;
  const { content, keepsKeyboard = false, onBack, children } = props;
  const id = useId();
  const values = PASSED_ON.map(context => use(context));
  // hides the overlay while another screen covers its own
  const focused = useScreenFocus();

  const open = useEffectEvent(() => {
    if (modal && focused && !keepsKeyboard) dialogFocus.closeKeyboard();
  });
  useLayoutEffect(() => open(), [content]);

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

/** Fade of an overlay when its screen loses or gets the focus. */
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

/**
 * The navigator or one overlay. Keyboard and screen readers only reach the topmost modal level and those
 * above it.
 */
function Level({ modal, reachable, below, hidden, children }: LevelProps) {
  const view = useRef<View>(null);
  const enter = useEffectEvent(() =>
    reachable && view.current ? dialogFocus.enter(view.current) : undefined,
  );
  useLayoutEffect(() => (modal ? enter() : undefined), [modal]);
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
      {modal && <Blocker />}
      {children}
    </View>
  );
}

/** Longest time between the two taps of a double tap. */
const DOUBLE_TAP_MS = 300;

/**
 * Blocks touches right after an overlay opens and while it closes, so that the second tap of a double tap
 * can't choose, pay or close anything.
 */
function Shield({ leaving }: { leaving: boolean }) {
  const [lifted, setLifted] = useState(false);
  useEffect(() => {
    if (leaving) return undefined;
    const timer = setTimeout(() => setLifted(true), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [leaving]);
  return lifted ? null : <Blocker />;
}

/** Renders the navigator, with all overlays above it. */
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
          // hides a loading toast behind a dialog that its action has opened
          hidden={layer === 'toast' && waiting && place < top}
        >
          <ErrorBoundary
            key={opened}
            fallback={() => null}
            // an overlay that failed to render would still block touches on the screen below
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
  // keeps browsers from scrolling the app to a focused field while its sheet slides in
  overlay: { ...StyleSheet.absoluteFill, ...browserStyle({ contain: 'paint' }) },
  covered: { opacity: 0 },
  away: { display: 'none' },
  // no focus outline around the whole screen in browsers
  dialog: { outlineStyle: 'solid', outlineWidth: 0 },
});
