import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { IconButton } from '@/ui/buttons/IconButton';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { GlowBackground } from '@/ui/overlays/GlowBackground';
import { PopupHeader } from '@/ui/overlays/PopupHeader';
import { SheetFrame } from '@/ui/overlays/SheetFrame';
import { timedMotion, useSheetMotion } from '@/ui/overlays/use-sheet-motion';

const SLIDE_MS = 300;

const MOTION = timedMotion(SLIDE_MS);

type Props = { visible: boolean; onClose: () => void; onClearCache: () => void };

/** Menu of the game page. The back button closes the sheet, not the game. */
export function GamePageSheet({ visible, onClose, onClearCache }: Props) {
  const { t } = useTranslation('game');
  const { bottom } = useSafeAreaInsets();
  const title = t('unityWebGL.gamePage');
  return (
    <SheetFrame
      sheet={useSheetMotion({ visible, motion: MOTION })}
      label={title}
      dimming="rgba(0, 0, 0, 0.5)"
      backgroundColor="#1E1E2A"
      onPressOutside={onClose}
      onBack={onClose}
      style={styles.sheet}
    >
      <GlowBackground />
      <PopupHeader title={title} onClose={onClose} />
      <View style={[styles.content, { paddingBottom: bottom + 34 }]}>
        <IconButton
          icon={
            <View style={styles.tile}>
              <SvgIcon name="delete" size={24} color="#000000" />
            </View>
          }
          label={t('unityWebGL.clearCache')}
          lineHeight={16}
          style={styles.command}
          onPress={onClearCache}
        />
        <Button fill rounded size="large" type="default" onPress={onClose}>
          {t('unityWebGL.close')}
        </Button>
      </View>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  content: { gap: 24, paddingTop: 10, paddingHorizontal: 24 },
  command: { alignSelf: 'flex-start', minWidth: 72 },
  tile: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: '#FFFFFF',
  },
});
