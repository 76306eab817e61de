import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAction } from '@/core/hooks/use-action';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { MessageBox } from '@/core/overlays/message-box';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { GlowBackground } from '@/ui/overlays/GlowBackground';
import { StatusPicture } from '@/ui/pictures/StatusPicture';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { userMigrationConfirm } from '../api';

const CHOICES = {
  follow: {
    status: 1,
    title: '跟随迁移',
    description:
      '表示您愿意迁移，您的账户及所有数据将迁移至目标机构。即使您的邀请上级选择留下，您仍可独立迁移。',
    question: '是否确认选择「迁移」？，在截止时间前可以更改您的选择。',
    confirm: '确认迁移',
  },
  stay: {
    status: 0,
    title: '留在原机构',
    description: '您的账户将留在原机构。若您的邀请上级已迁移，您将变为原机构直属用户。',
    question: '是否确认选择「留下」？，在截止时间前可以更改您的选择。',
    confirm: '留在原机构',
  },
} as const;

type Choice = keyof typeof CHOICES;

const NOTICE_YELLOW = '#FFE77E';

/** Below this window height, smaller gaps keep the second choice visible. */
const SHORT_HEIGHT = 700;

/** The user accepts or declines the migration to another organisation, and can change it until the deadline. */
export function UserMigration() {
  const { t } = useTranslation();
  const { bg } = useTheme();
  const insets = useSafeAreaInsets();
  const isShort = useWindowDimensions().height < SHORT_HEIGHT;
  const { latestMigrationId, responseDeadline } = useRouteParams<'UserMigration'>();
  const { goBack } = useStack();
  const { ToastSuccess, showLoading, hideLoading } = useToast();
  const [choice, setChoice] = useState<Choice>();

  const save = useAction(async (status: 0 | 1) => {
    showLoading('处理中...');
    const [error] = await userMigrationConfirm({ id: latestMigrationId, status });
    hideLoading();
    if (error) return;
    ToastSuccess('操作成功');
    goBack();
  });
  const askForConfirmation = () => {
    if (!choice) return;
    const { title, question, confirm, status } = CHOICES[choice];
    MessageBox.show({
      title,
      message: question,
      buttons: [
        { text: '取消' },
        { text: confirm, type: 'primary', onPress: () => void save.run(status) },
      ],
    });
  };

  return (
    <View style={[styles.page, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <GlowBackground />
      <View style={[styles.header, isShort && styles.lowHeader]}>
        <ThemeAppText bold fontSize={21} lineHeight={28} accessibilityRole="header">
          账户迁移通知
        </ThemeAppText>
        <SvgIcon
          name="close3"
          size={26}
          label={t('actions.close')}
          onPress={goBack}
          containerStyle={styles.close}
        />
      </View>
      <ScrollView
        persistentScrollbar
        contentContainerStyle={[styles.content, isShort && styles.closeContent]}
      >
        <ThemeAppText fontSize={16} lineHeight={24}>
          管理员正在将您账户迁移至 目标机构，请选择您的意愿。
        </ThemeAppText>
        <View style={styles.notice}>
          <View style={[styles.clock, { backgroundColor: bg.bgColorPrimary }]}>
            <View style={styles.hands}>
              <StatusPicture name="wait" size={12} />
            </View>
          </View>
          <ThemeAppText lineHeight={20} color={bg.bgColorPrimary} style={styles.text}>
            {`请在 ${responseDeadline ?? ''} 前做出选择，超时将默认留在原机构。`}
          </ThemeAppText>
        </View>
        <View style={styles.warning}>
          <View style={styles.important}>
            <SvgIcon name="report" size={14} color={NOTICE_YELLOW} />
            <ThemeAppText bold lineHeight={20}>
              重要提示：
            </ThemeAppText>
          </View>
          <ThemeAppText tone="secondary" lineHeight={22}>
            {'迁移后您的直接邀请下级用户可能不会跟随迁移（他们有独立选择权），相关邀请权益可能受到影响' +
              t('terminology.migrationData')}
          </ThemeAppText>
        </View>
        <View accessibilityRole="radiogroup" style={styles.choices}>
          {(Object.keys(CHOICES) as Choice[]).map(name => (
            <ChoiceCard
              key={name}
              {...CHOICES[name]}
              chosen={name === choice}
              onPress={() => setChoice(name)}
            />
          ))}
        </View>
      </ScrollView>
      <View style={[styles.footer, isShort && styles.closeFooter]}>
        <ThemeAppText tone="secondary" lineHeight={20}>
          在截止时间前，您可以随时修改选择
        </ThemeAppText>
        <Button
          fill
          rounded
          size="large"
          disabled={!choice}
          loading={save.busy}
          textStyle={styles.submit}
          onPress={askForConfirmation}
        >
          提交选择
        </Button>
        <Touchable accessibilityRole="link" touchMargin={12} onPress={goBack}>
          <ThemeAppText bold fontSize={16} lineHeight={22} tone="tertiary">
            稍后决定
          </ThemeAppText>
        </Touchable>
      </View>
    </View>
  );
}

type CardProps = { title: string; description: string; chosen: boolean; onPress: () => void };

function ChoiceCard({ title, description, chosen, onPress }: CardProps) {
  const { bg, primary, text } = useTheme();
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={chosen}
      onPress={onPress}
      style={[
        styles.card,
        { backgroundColor: bg.bgColorSecondary, borderColor: chosen ? primary : 'transparent' },
      ]}
    >
      <View style={styles.title}>
        <View style={[styles.radio, { borderColor: chosen ? primary : text.textColorSecondary }]}>
          {chosen && <View style={[styles.mark, { backgroundColor: primary }]} />}
        </View>
        <ThemeAppText bold fontSize={18} lineHeight={24}>
          {title}
        </ThemeAppText>
      </View>
      <ThemeAppText tone="secondary" lineHeight={22}>
        {description}
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { height: 60, alignItems: 'center', justifyContent: 'center' },
  lowHeader: { height: 48 },
  close: { position: 'absolute', right: 20 },
  content: { gap: 20, paddingHorizontal: 24, paddingTop: 12, paddingBottom: 24 },
  closeContent: { gap: 14, paddingTop: 4 },
  notice: {
    flexDirection: 'row',
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: NOTICE_YELLOW,
  },
  clock: { width: 16, height: 16, marginTop: 2, borderRadius: 8 },
  hands: {
    margin: 1.5,
    width: 13,
    height: 13,
    borderRadius: 6.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: NOTICE_YELLOW,
  },
  text: { flex: 1 },
  warning: { gap: 8 },
  important: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  choices: { gap: 16 },
  card: { gap: 8, padding: 16, borderRadius: 12, borderWidth: 1 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  radio: {
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  mark: { width: 10, height: 10, borderRadius: 5 },
  footer: {
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 24,
    paddingTop: 12,
    paddingBottom: 20,
  },
  closeFooter: { gap: 10, paddingTop: 8, paddingBottom: 12 },
  submit: { fontSize: 16, lineHeight: 22, fontWeight: 'bold' },
});
