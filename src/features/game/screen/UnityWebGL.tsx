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

/** Delay before `clearCacheOnOpen` shows its confirmation. */
const CLEAR_CACHE_PROMPT_MS = 600;

/** Time for the web view to clear its cache before the reload. */
const CACHE_CLEARING_MS = 1500;

const nextFrame = () => new Promise(resolve => requestAnimationFrame(resolve));

/** Full-screen game. */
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
    }, CACHE_CLEARING_MS);
  };

  const confirmClearCache = () => {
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

  const confirmOnOpen = useEffectEvent(confirmClearCache);
  useEffect(() => {
    if (!clearCacheOnOpen) return undefined;
    const timer = setTimeout(() => confirmOnOpen(), CLEAR_CACHE_PROMPT_MS);
    return () => clearTimeout(timer);
  }, [clearCacheOnOpen]);

  /** Resolves once the capsule has disappeared from the screen. */
  const hideControls = async (active: boolean) => {
    setCaptures(count => Math.max(0, count + (active ? 1 : -1)));
    if (!active) return;
    await nextFrame();
    await nextFrame();
  };

  return (
    <SafeAreaViewPage bottomInset={false} backgroundColor={theme.background}>
      <View style={[styles.game, { marginBottom }]}>
        <UnityWebGLView
          ref={game}
          externalUrl={externalUrl}
          onScreenshotOverlayChange={hideControls}
        />
      </View>
      {captures === 0 && (
        <GameCapsule top={top} onMore={() => setSheetVisible(true)} onClose={goBack} />
      )}
      <GamePageSheet
        visible={sheetVisible}
        onClose={() => setSheetVisible(false)}
        onClearCache={confirmClearCache}
      />
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({ game: { flex: 1 } });
