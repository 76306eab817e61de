import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { useTheme } from '@/ui/theme/theme';
import { GameCapsule } from './GameCapsule';
import { GamePageSheet } from './GamePageSheet';
import { UnityWebGLView, type UnityWebGLHandle } from './UnityWebGLView';
import { useKeyboardSpace } from './use-keyboard-space';

/** Milliseconds from the opening of the screen to the question that its caller wants asked. */
const ASK_MS = 600;

/** Milliseconds that the web view gets to empty its cache. */
const CLEARING_MS = 1500;

const nextFrame = () => new Promise(resolve => requestAnimationFrame(resolve));

/** A game, full screen. */
export function UnityWebGL() {
  const { externalUrl, clearCacheOnOpen } = useRouteParams<'UnityWebGL'>();
  const { t } = useTranslation('game');
  const { goBack } = useStack();
  const { theme } = useTheme();
  const { top } = useSafeAreaInsets();
  const { showLoading, hideLoading } = useToast();
  const game = useRef<UnityWebGLHandle>(null);
  const [sheetVisible, setSheetVisible] = useState(false);
  const [captures, setCaptures] = useState(0);
  const marginBottom = useKeyboardSpace();

  const clearCache = () => {
    game.current?.clearCache();
    showLoading(t('unityWebGL.clearing'));
    setTimeout(() => {
      hideLoading();
      game.current?.reload();
    }, CLEARING_MS);
  };

  const askToClearCache = () => {
    setSheetVisible(false);
    MyAlert.alert(
      t('unityWebGL.clearCacheConfirmTitle'),
      t('unityWebGL.clearCacheConfirmContent'),
      [
        { text: t('unityWebGL.cancel') },
        { text: t('unityWebGL.confirm'), isLinearGradient: true, onPressAfterClose: clearCache },
      ],
    );
  };

  const ask = useEffectEvent(askToClearCache);
  useEffect(() => {
    if (!clearCacheOnOpen) return undefined;
    const timer = setTimeout(() => ask(), ASK_MS);
    return () => clearTimeout(timer);
  }, [clearCacheOnOpen]);

  /** Ends when the capsule has gone from the display. */
  const coverControls = async (active: boolean) => {
    setCaptures(count => Math.max(0, count + (active ? 1 : -1)));
    if (!active) return;
    await nextFrame();
    await nextFrame();
  };

  return (
    <SafeAreaViewPage backgroundColor={theme.background}>
      <View style={[styles.game, { marginBottom }]}>
        <UnityWebGLView
          ref={game}
          externalUrl={externalUrl}
          onScreenshotOverlayChange={coverControls}
        />
      </View>
      {captures === 0 && (
        <GameCapsule top={top} onMore={() => setSheetVisible(true)} onClose={goBack} />
      )}
      <GamePageSheet
        visible={sheetVisible}
        onClose={() => setSheetVisible(false)}
        onClearCache={askToClearCache}
      />
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({ game: { flex: 1 } });
