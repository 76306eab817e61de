import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

/** Tab bar with the inbox as the only tab, and the number of unread messages. */
export function MessageTabs({ unreadMsgCount }: { unreadMsgCount: number }) {
  const { t } = useTranslation('message');
  const { primary } = useTheme();
  const label = t('messageCenter.tabs.inbox');
  return (
    <View accessibilityRole="tablist" style={styles.tabs}>
      <View accessible accessibilityRole="tab" aria-selected style={styles.tab}>
        <SvgIcon name="message" size={14} color={primary} />
        <ThemeAppText bold color={primary}>
          {unreadMsgCount > 0 ? `${label}(${unreadMsgCount})` : label}
        </ThemeAppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', paddingHorizontal: 16, paddingTop: 16, paddingBottom: 12 },
  tab: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
