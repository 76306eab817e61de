import { ScrollView, StyleSheet, View } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { ItemDescription, type ItemDescriptionProps } from './ItemDescription';
import { StepButton } from './StepButton';

type Props = { busy: boolean; onApply: () => void };

/** Shown if something must be settled first: possible reasons, and where to settle them. */
export function DeleteAccountFailed({ busy, onApply }: Props) {
  const { t } = useTranslation('system');
  const { bg } = useTheme();
  const { push } = useStack();
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <ThemeAppText
          bold
          fontSize={20}
          lineHeight={28}
          accessibilityRole="header"
          style={styles.heading}
        >
          {t('deleteAccount.failed.title')}
        </ThemeAppText>
        <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
          <ThemeAppText fontSize={16} lineHeight={24}>
            {t('deleteAccount.failed.subtitle')}
          </ThemeAppText>
          <FailedItem
            title={t('deleteAccount.failed.taskTitle')}
            desc={t('deleteAccount.failed.taskDesc')}
          />
          <FailedItem
            title={t('deleteAccount.failed.projectTitle')}
            desc={t('deleteAccount.failed.projectDesc')}
          />
          <FailedItem
            title={t('deleteAccount.failed.orderTitle')}
            desc={t('deleteAccount.failed.orderDesc')}
            action={t('deleteAccount.failed.orderBtn')}
            onPress={() => push('OrderList')}
          />
          <FailedItem
            title={t('deleteAccount.failed.balanceTitle')}
            desc={t('deleteAccount.failed.balanceDesc')}
            action={t('deleteAccount.failed.balanceBtn')}
            onPress={() => push('Withdraw')}
          />
        </View>
      </ScrollView>
      <View style={styles.footer}>
        <StepButton loading={busy} onPress={onApply}>
          {t('deleteAccount.failed.applyBtn')}
        </StepButton>
      </View>
    </View>
  );
}

function FailedItem({ title, ...description }: ItemDescriptionProps & { title: string }) {
  return (
    <View style={styles.item}>
      <View style={styles.title}>
        <View style={styles.mark}>
          <SvgIcon name="report" size={16} color="#FDEC7C" />
        </View>
        <ThemeAppText bold lineHeight={22} style={styles.words}>
          {title}
        </ThemeAppText>
      </View>
      <View style={styles.description}>
        <ItemDescription {...description} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 16, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 24 },
  heading: { paddingHorizontal: 8 },
  card: { gap: 20, padding: 16, borderRadius: 16 },
  item: { gap: 4 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  // width and gap equal the padding of the description
  mark: { width: 20 },
  words: { flex: 1 },
  description: { paddingLeft: 28 },
  footer: { paddingHorizontal: 24, paddingTop: 12, paddingBottom: 16 },
});
