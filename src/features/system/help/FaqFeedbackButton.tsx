import { StyleSheet } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

/** Bottom padding for pages with this button, so that it covers no content. */
export const FEEDBACK_BUTTON_SPACE = 76;

/** Floating button at the bottom of the help pages that opens the feedback form. */
export function FaqFeedbackButton() {
  const { t } = useTranslation('settings');
  const { push } = useStack();
  const { bg } = useTheme();
  return (
    <Touchable
      activeOpacity={0.8}
      onPress={() => push('Feedback')}
      style={[
        styles.button,
        { backgroundColor: bg.bgColorSecondary, borderColor: bg.bgColorTertiary },
      ]}
    >
      <ThemeAppText numberOfLines={1} color={GREY} style={styles.text}>
        {t('faq.feedbackTip')}
      </ThemeAppText>
      <SvgIcon name="edit2" size={16} color={GREY} />
    </Touchable>
  );
}

const GREY = '#9CA3AF';

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    left: 32,
    right: 32,
    bottom: 18,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 18,
    boxShadow: '0 4px 12px rgba(8, 8, 10, 0.35)',
  },
  text: { flexShrink: 1 },
});
