import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { settings } from '@/core/settings';
import { useTranslation } from '@/localisation/i18n';
import { CheckLine } from '@/ui/inputs/CheckLine';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { ItemDescription, type ItemDescriptionProps } from './ItemDescription';
import { StepButton } from './StepButton';

/** Users manage their projects on the production console, in all environments of the app. */
const PROJECT_LIST = `${settings.hosts.prod.console}/#/project-management/project-list/my-projects`;

const REMINDER_RED = COLORS.red;

type Props = { busy: boolean; onConfirm: () => void };

/** Conditions and consequences of the deletion, which the user must accept. */
export function DeleteAccountConfirm({ busy, onConfirm }: Props) {
  const { t } = useTranslation('system');
  const { bg } = useTheme();
  const { push } = useStack();
  const [agreed, setAgreed] = useState(false);

  const openProjects = () =>
    push('Webview', { title: t('deleteAccount.confirm.platformTitle'), uri: PROJECT_LIST });
  const actions: Partial<Record<number, () => void>> = {
    3: () => push('OrderList'),
    4: () => push('Withdraw'),
    6: openProjects,
    7: openProjects,
  };
  const agreement = t('deleteAccount.confirm.agreement');

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.intro}>
          <ThemeAppText bold fontSize={20} lineHeight={28} accessibilityRole="header">
            {t('deleteAccount.confirm.title')}
          </ThemeAppText>
          <ThemeAppText bold tone="error" lineHeight={22}>
            {t('deleteAccount.confirm.warning')}
          </ThemeAppText>
          <ThemeAppText lineHeight={24}>{t('deleteAccount.confirm.content')}</ThemeAppText>
        </View>
        <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
          <View>
            <ThemeAppText bold fontSize={16} lineHeight={24}>
              {t('deleteAccount.confirm.conditionTitle')}
            </ThemeAppText>
            <ThemeAppText tone="secondary" lineHeight={22}>
              {t('deleteAccount.confirm.conditionSubtitle')}
            </ThemeAppText>
          </View>
          {([1, 2, 3, 4, 5, 6, 7] as const).map(number => (
            <ListItem
              key={number}
              number={number}
              title={t(`deleteAccount.confirm.condition${number}Title`)}
              desc={t(`deleteAccount.confirm.condition${number}Desc`)}
              onPress={actions[number]}
              action={
                number === 3 || number === 4 || number === 6 || number === 7
                  ? t(`deleteAccount.confirm.condition${number}Btn`)
                  : undefined
              }
            />
          ))}
          <View style={[styles.divider, { backgroundColor: bg.bgColorTertiary }]} />
          <ThemeAppText bold fontSize={16} lineHeight={24}>
            {t('deleteAccount.confirm.reminderTitle')}
          </ThemeAppText>
          {([1, 2] as const).map(number => (
            <ListItem
              key={number}
              number={number}
              desc={t(`deleteAccount.confirm.reminder${number}`)}
              bgColor={REMINDER_RED}
            />
          ))}
        </View>
      </ScrollView>
      <View style={styles.footer}>
        <CheckLine checked={agreed} onCheck={setAgreed} label={agreement} lineHeight={20}>
          <ThemeAppText tone="secondary" lineHeight={20} style={styles.text}>
            {agreement}
          </ThemeAppText>
        </CheckLine>
        <StepButton type="primary" disabled={!agreed} loading={busy} onPress={onConfirm}>
          {t('deleteAccount.confirm.applyBtn')}
        </StepButton>
      </View>
    </View>
  );
}

type ItemProps = ItemDescriptionProps & {
  number: number;
  title?: string;
  /** Colour of the circle. */
  bgColor?: string;
};

function ListItem({ number, title, bgColor, ...description }: ItemProps) {
  const { primary } = useTheme();
  return (
    <View style={styles.item}>
      <View style={[styles.number, { backgroundColor: bgColor ?? primary }]}>
        <ThemeAppText bold fontSize={10} lineHeight={14} tone="inverse">
          {number}
        </ThemeAppText>
      </View>
      <View style={styles.text}>
        {title && (
          <ThemeAppText bold lineHeight={22}>
            {title}
          </ThemeAppText>
        )}
        <ItemDescription {...description} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 16, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 24 },
  intro: { gap: 4, paddingHorizontal: 8 },
  card: { gap: 16, padding: 16, borderRadius: 16 },
  item: { flexDirection: 'row', gap: 10 },
  number: {
    width: 16,
    height: 16,
    marginTop: 3,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { flex: 1 },
  divider: { height: 1 },
  footer: { gap: 12, paddingHorizontal: 24, paddingTop: 12, paddingBottom: 16 },
});
