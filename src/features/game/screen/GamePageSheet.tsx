import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { ThemeAppText } from '@/ui/theme/components';

type Props = { visible: boolean; onClose: () => void; onClearCache: () => void };

/** What can be done with the page of a game. */
export function GamePageSheet({ visible, onClose, onClearCache }: Props) {
  const { t } = useTranslation('game');
  return (
    <BasePopup visible={visible} onClose={onClose} title={t('unityWebGL.gamePage')}>
      <View style={styles.content}>
        <Touchable onPress={onClearCache} style={styles.command}>
          <View style={styles.tile}>
            <SvgIcon name="delete" size={24} color="#000000" />
          </View>
          <ThemeAppText fontSize={12} lineHeight={16}>
            {t('unityWebGL.clearCache')}
          </ThemeAppText>
        </Touchable>
        <Button fill rounded size="large" type="default" onPress={onClose}>
          {t('unityWebGL.close')}
        </Button>
      </View>
    </BasePopup>
  );
}

const styles = StyleSheet.create({
  content: { gap: 24, paddingHorizontal: 24, paddingBottom: 24 },
  command: { alignSelf: 'flex-start', alignItems: 'center', gap: 8, minWidth: 72 },
  tile: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: '#FFFFFF',
  },
});
