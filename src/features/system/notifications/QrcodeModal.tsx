import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useTranslation } from '@/localisation/i18n';
import { Picture } from '@/media/images/Picture';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { LinearGradientBackground } from '@/ui/LinearGradientBackground';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { Backdrop } from '@/ui/overlays/Backdrop';
import { Overlay } from '@/ui/overlays/Overlay';
import { useSheetMotion, type SheetMotion } from '@/ui/overlays/use-sheet-motion';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { useSize } from '@/ui/use-size';
import type { ServiceAccountCode } from '../api';
import { useSaveCode } from './use-save-code';

type Props = { code: ServiceAccountCode | undefined; onClose: () => void };

/** Scales the card up with a slight overshoot, and back down to close. */
const GROW: SheetMotion = {
  enter: ({ position, backdrop }) => {
    position.set(withTiming(1, { duration: 400, easing: Easing.out(Easing.back(0.6)) }));
    backdrop.set(withTiming(1, { duration: 350 }));
  },
  leave: ({ position, backdrop }, finished) => {
    backdrop.set(withTiming(0, { duration: 300 }));
    position.set(withTiming(0, { duration: 350, easing: Easing.in(Easing.cubic) }, finished));
  },
};

/** QR code that binds a WeChat account, with the remaining time. Disappears once the account is bound. */
export function QrcodeModal({ code, onClose }: Props) {
  return code ? <Card code={code} onClosed={onClose} /> : null;
}

function Card({ code, onClosed }: { code: ServiceAccountCode; onClosed: () => void }) {
  const [visible, setVisible] = useState(true);
  const sheet = useSheetMotion({ visible, motion: GROW, onClosed });
  const close = () => setVisible(false);
  const grow = useAnimatedStyle(() => ({
    opacity: sheet.backdrop.get(),
    transform: [{ scale: sheet.position.get() }],
  }));
  return (
    <Overlay layer="sheet" leaving={!sheet.open} onBack={close}>
      <Backdrop color="rgba(0, 0, 0, 0.5)" opacity={sheet.backdrop} />
      <View style={styles.middle} pointerEvents="box-none">
        <Animated.View style={[styles.card, grow]}>
          <Content key={code.sceneId} code={code} onClose={close} />
        </Animated.View>
      </View>
    </Overlay>
  );
}

function Content({ code, onClose }: { code: ServiceAccountCode; onClose: () => void }) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const [size, measure] = useSize();
  const left = useCountdown(code.expireSeconds);
  const { showActionSheet } = useActionSheet();
  const save = useSaveCode(code.qrImageUrl);
  const side = Math.min(width, 480) * 0.7;

  const showSaveMenu = () =>
    showActionSheet({
      description: '是否保存二维码到相册？',
      closeOnClickAction: true,
      actions: [{ key: 'save', name: '保存到相册', callback: save.run }],
    });

  return (
    <View style={styles.content} onLayout={measure}>
      <LinearGradientBackground layout={size} />
      <View style={styles.close}>
        <SvgIcon name="close3" size={24} label={t('actions.close')} onPress={onClose} />
      </View>
      <Touchable accessibilityLabel="二维码" onLongPress={showSaveMenu} activeOpacity={1}>
        <Picture
          source={{ uri: code.qrImageUrl }}
          style={[styles.code, { width: side, height: side }]}
        />
      </Touchable>
      <ThemeAppText fontSize={12} lineHeight={18}>
        二维码在
        <ThemeAppText bold fontSize={12} lineHeight={18} color={COLORS.red}>
          {` ${left} `}
        </ThemeAppText>
        秒后过期
      </ThemeAppText>
      <ThemeAppText fontSize={12} lineHeight={20} style={styles.words}>
        请使用微信扫描二维码并关注沃岚服务号，及时接收最新消息提醒
      </ThemeAppText>
      <Button fill rounded size="large" loading={save.busy} onPress={showSaveMenu}>
        保存二维码
      </Button>
    </View>
  );
}

/** Seconds left. Stays at 0, as `useBinding` polls whether the code has expired. */
const useCountdown = (seconds: number) => {
  const [left, setLeft] = useState(seconds);
  useEffect(() => {
    const end = Date.now() + seconds * 1000;
    const timer = setInterval(
      () => setLeft(Math.max(0, Math.round((end - Date.now()) / 1000))),
      1000,
    );
    return () => clearInterval(timer);
  }, [seconds]);
  return left;
};

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  card: { width: '85%', maxWidth: 408, borderRadius: 16, overflow: 'hidden' },
  content: { alignItems: 'center', gap: 16, padding: 16 },
  close: { alignSelf: 'flex-end' },
  code: { borderRadius: 16 },
  words: { textAlign: 'center' },
});
