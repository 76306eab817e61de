import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import {
  ActivityIndicator,
  Keyboard,
  StyleSheet,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { useTheme } from '@/ui/theme/theme';
import { captchaPicture } from '../api';

const MAX_RETRIES = 3;
const RETRY_DELAY_MS = 600;

type Props = {
  captchaKey: string;
  /** Requests a new picture. The parent must pass a new key. */
  onRefresh: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Captcha picture. Requests a new one on a tap, and a few times if loading fails. */
export function CaptchaPicture({ captchaKey, onRefresh, style, children }: Props) {
  const { t } = useTranslation('login');
  const { primary } = useTheme();
  /** Key of the last picture that loaded or failed, and the number of failures in a row. */
  const [outcome, setOutcome] = useState({ key: '', failures: 0 });
  const isSettled = outcome.key !== '' && outcome.key === captchaKey;
  const hasFailed = isSettled && outcome.failures > 0;
  const hasGivenUp = hasFailed && outcome.failures > MAX_RETRIES;

  const retry = useEffectEvent(onRefresh);
  useEffect(() => {
    if (!hasFailed || hasGivenUp) return undefined;
    const timer = setTimeout(() => retry(), RETRY_DELAY_MS);
    return () => clearTimeout(timer);
  }, [hasFailed, hasGivenUp]);

  const refresh = () => {
    Keyboard.dismiss();
    setOutcome({ key: '', failures: 0 });
    onRefresh();
  };

  return (
    <Touchable
      accessibilityLabel={t('labels.verifyCode')}
      onPress={refresh}
      style={[styles.box, style]}
    >
      {hasGivenUp ? (
        <AppText style={styles.words}>{t('common:actions.reload')}</AppText>
      ) : (
        (!isSettled || hasFailed) && <ActivityIndicator size="small" color={primary} />
      )}
      {captchaKey !== '' && !hasFailed && (
        <Image
          key={captchaKey}
          source={captchaPicture(captchaKey)}
          cachePolicy="none"
          contentFit="fill"
          transition={150}
          onLoad={() => setOutcome({ key: captchaKey, failures: 0 })}
          onError={() => setOutcome({ key: captchaKey, failures: outcome.failures + 1 })}
          style={styles.picture}
        />
      )}
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 100,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: '#EFEBFB',
  },
  picture: { position: 'absolute', width: 98, height: 38, borderRadius: 19 },
  words: { fontSize: 13, lineHeight: 20, color: '#6A6A6A' },
});
