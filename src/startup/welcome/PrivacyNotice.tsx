import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  type SharedValue,
} from 'react-native-reanimated';
import { getAgreementUrl } from '@/core/environments';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

const HEIGHT = 250;
/** Height of the fading edges. */
const FADE = 60;

export function PrivacyNotice() {
  const { t, language } = useTranslation('welcome');
  const { push } = useStack();
  const agreement = t('modal.userAgreement');
  const [blank, stop] = language === 'en' ? [' ', '. '] : ['', '，'];
  return (
    <FadingScrollView>
      <Paragraph>{t('modal.subtitle')}</Paragraph>
      <Paragraph>
        {t('modal.text1') + blank}
        <Link
          title={agreement}
          onPress={() =>
            push('Webview', { title: agreement, uri: getAgreementUrl('user-agreement', language) })
          }
        />
        {blank + t('modal.and') + blank}
        <Link title={t('modal.privacyPolicy')} onPress={() => push('PrivacyPolicy')} />
        {stop + t('modal.text2')}
      </Paragraph>
      <Paragraph>{t('modal.text3')}</Paragraph>
      <Paragraph>1. {t('modal.text4')}</Paragraph>
      <Paragraph>2. {t('modal.text5')}</Paragraph>
      <Paragraph>3. {t('modal.text6')}</Paragraph>
      <Paragraph>4. {t('modal.text7')}</Paragraph>
    </FadingScrollView>
  );
}

/** Explains the consequences of declining. */
export function PrivacyWarning() {
  const { t } = useTranslation('welcome');
  return (
    <ScrollView style={[styles.scroll, styles.warning]} tabIndex={0}>
      <Paragraph>{t('modal.text8')}</Paragraph>
      <Paragraph>{t('modal.text9')}</Paragraph>
      <Paragraph>{t('modal.text10')}</Paragraph>
    </ScrollView>
  );
}

function Paragraph({ children }: PropsWithChildren) {
  return <ThemeAppText lineHeight={24}>{children}</ThemeAppText>;
}

function Link({ title, onPress }: { title: string; onPress: () => void }) {
  const { secondary } = useTheme();
  return (
    <ThemeAppText
      accessibilityRole="link"
      lineHeight={24}
      color={secondary}
      style={styles.link}
      onPress={onPress}
    >
      《{title}》
    </ThemeAppText>
  );
}

/** Scroll view with fading edges where more text follows. */
function FadingScrollView({ children }: PropsWithChildren) {
  const above = useSharedValue(0);
  const below = useSharedValue(FADE);
  const onScroll = useAnimatedScrollHandler(({ contentOffset, contentSize, layoutMeasurement }) => {
    above.set(contentOffset.y);
    below.set(contentSize.height - layoutMeasurement.height - contentOffset.y);
  });
  return (
    <View>
      <Animated.ScrollView
        style={styles.scroll}
        contentContainerStyle={styles.notice}
        scrollEventThrottle={16}
        onScroll={onScroll}
        tabIndex={0}
      >
        {children}
      </Animated.ScrollView>
      <Edge side="top" hidden={above} />
      <Edge side="bottom" hidden={below} />
    </View>
  );
}

function Edge({ side, hidden }: { side: 'top' | 'bottom'; hidden: SharedValue<number> }) {
  const { bgColorSecondary: background } = useTheme().bg;
  const fade = useAnimatedStyle(() => ({ opacity: Math.min(Math.max(hidden.get() / FADE, 0), 1) }));
  return (
    <Animated.View style={[styles.edge, { [side]: 0 }, fade]} pointerEvents="none">
      <LinearGradient
        colors={[background, `${background}00`]}
        style={[StyleSheet.absoluteFill, side === 'bottom' && styles.upsideDown]}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  scroll: { maxHeight: HEIGHT, flexGrow: 0 },
  notice: { paddingVertical: 20 },
  warning: { marginTop: 16 },
  link: { textDecorationLine: 'underline' },
  edge: { position: 'absolute', left: 0, right: 0, height: FADE },
  upsideDown: { transform: [{ rotate: '180deg' }] },
});
