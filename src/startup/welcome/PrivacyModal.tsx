import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { quitApp } from '@/device/quit';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { PrivacyNotice, PrivacyWarning } from './PrivacyNotice';

/** Delay between closing the first page and opening the second. */
const REOPEN_DELAY_MS = 60;

/** Asks for consent to the privacy policy. After declining, a second page explains the consequences. */
export function PrivacyModal({ onAgree }: { onAgree: () => void }) {
  const { t } = useTranslation('welcome');
  const { bg, text } = useTheme();
  const { width } = useWindowDimensions();
  const [declined, setDeclined] = useState(false);
  const scale = useSharedValue(0);
  const opacity = useSharedValue(0);

  useEffect(() => {
    const open = () => {
      scale.set(withTiming(1, { duration: 400, easing: Easing.out(Easing.back(0.6)) }));
      opacity.set(withTiming(1, { duration: 350 }));
    };
    const timer = setTimeout(open, declined ? REOPEN_DELAY_MS : 0);
    return () => clearTimeout(timer);
  }, [declined, scale, opacity]);

  const decline = () => {
    opacity.set(withTiming(0, { duration: 300 }));
    scale.set(
      withTiming(0, { duration: 350, easing: Easing.in(Easing.cubic) }, finished => {
        if (finished) scheduleOnRN(setDeclined, true);
      }),
    );
  };
  const grow = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ scale: scale.get() }],
  }));

  const title = t(declined ? 'modal.warningTitle' : 'modal.title');
  return (
    <View style={styles.layer} accessibilityViewIsModal>
      <Animated.View
        role="dialog"
        aria-label={title}
        style={[styles.box, { width: width * 0.75, backgroundColor: bg.bgColorSecondary }, grow]}
      >
        <ThemeAppText fontSize={20} bold accessibilityRole="header" style={styles.title}>
          {title}
        </ThemeAppText>
        {declined ? <PrivacyWarning /> : <PrivacyNotice />}
        <View style={styles.buttons}>
          <Button fill type="primary" style={styles.button} onPress={onAgree}>
            {t(declined ? 'modal.agreeAndContinue' : 'modal.agree')}
          </Button>
          <Button
            fill
            type="default"
            style={[styles.button, styles.plain]}
            textStyle={{ color: text.textColorSecondary }}
            onPress={declined ? quitApp : decline}
          >
            {t(declined ? 'modal.cancelUsage' : 'modal.disagree')}
          </Button>
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  box: { borderRadius: 16, paddingHorizontal: 24, paddingVertical: 16 },
  title: { marginTop: 4, textAlign: 'center' },
  buttons: { gap: 12, marginTop: 16 },
  button: { height: 44, borderRadius: 24 },
  plain: { height: 32, backgroundColor: 'transparent' },
});
