/*
 * Picks at most one line of text from the session, and the order of the checks decides which. An
 * error gives the retry link, a missing window gives nothing, a countdown comes next, and the
 * opening hours appear only while the market is closed. An open market without a countdown
 * therefore shows nothing.
 */
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { formatTradingCountdown, formatTradingHour } from './trading-hours';
import type { TradingSession } from './use-trading-session';

/** Notice above the submit button: trading hours, a countdown, or a retry link if loading them failed. */
export function TradingSessionNotice({ session }: { session: TradingSession }) {
  const { t } = useTranslation('trade');
  const { status, window } = session;
  const retry = () => {
    // Has to come first: `refresh` alone would return a request already in flight instead of
    // starting a new one.
    session.invalidate();
    void session.refresh();
  };

  if (status === 'error') {
    return (
      <Touchable touchMargin={12} onPress={retry} style={styles.line}>
        <NoticeText>{t('market.session.retry')}</NoticeText>
      </Touchable>
    );
  }
  if (!window) return null;
  const { countdown, isOpen, openHour, closeHour } = window;
  // Checked before `isOpen`, because the countdown to closing is set while the market is open.
  if (countdown) {
    const time = formatTradingCountdown(countdown.seconds);
    const opens = countdown.type === 'opening';
    return (
      <NoticeText>
        {t(opens ? 'market.session.opensIn' : 'market.session.closesIn', { time })}
      </NoticeText>
    );
  }
  if (isOpen) return null;
  const hours = { open: formatTradingHour(openHour), close: formatTradingHour(closeHour) };
  return <NoticeText>{t('market.session.hours', hours)}</NoticeText>;
}

function NoticeText({ children }: { children: string }) {
  return (
    <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" style={styles.words}>
      {children}
    </ThemeAppText>
  );
}

const styles = StyleSheet.create({
  line: { alignSelf: 'center' },
  words: { textAlign: 'center', fontVariant: ['tabular-nums'] },
});
