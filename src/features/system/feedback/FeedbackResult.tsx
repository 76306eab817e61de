import { ScrollView, StyleSheet, View } from 'react-native';
import { resetTo, useRouteParams, useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { halves } from '@/ui/buttons/halves';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { DonePicture } from '@/ui/pictures/DonePicture';
import { StatusPicture, type StatusPictureName } from '@/ui/pictures/StatusPicture';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { Timeline } from '@/ui/widgets/Timeline';
import { FeedbackStatus } from './FeedbackStatus';

const HALVES = halves({ gap: 24 });

/** Confirmation after a submission, with the next steps. */
export function FeedbackResult() {
  const { t } = useTranslation('system');
  const { theme, primary } = useTheme();
  const { replace } = useStack();
  const { feedbackNo } = useRouteParams<'FeedbackResult'>();

  const steps = [
    { name: 'submitted', color: primary, picture: 'submitted' },
    { name: 'processing', color: '#3BA7E4', picture: 'wait' },
    { name: 'completed', color: '#d8d8d8', picture: 'success' },
  ] as const;

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('feedbackResult.navTitle') }}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.success}>
          <DonePicture />
          <ThemeAppText bold fontSize={20} lineHeight={28}>
            {t('feedbackResult.successTitle')}
          </ThemeAppText>
          <ThemeAppText lineHeight={20} style={styles.centred}>
            {t('feedbackResult.successDesc')}
          </ThemeAppText>
          {feedbackNo && (
            <ThemeAppText selectable tone="secondary" lineHeight={20}>
              {`${t('feedbackResult.feedbackNo')}：${feedbackNo}`}
            </ThemeAppText>
          )}
        </View>

        <RadialGradientCard containerStyle={styles.card}>
          <View style={styles.header}>
            <ThemeAppText bold fontSize={18} lineHeight={24}>
              {t('feedbackResult.progressTitle')}
            </ThemeAppText>
            <FeedbackStatus status={1} />
          </View>
          <Timeline
            index={1}
            activeColor={theme.lowColor}
            items={steps.map(({ name, ...mark }) => ({
              icon: <Mark {...mark} />,
              title: t(`feedbackResult.timeline.${name}`),
              content: t(`feedbackResult.timeline.${name}Content`),
            }))}
          />
        </RadialGradientCard>

        <View style={HALVES.row}>
          <Button
            type="default"
            size="large"
            rounded
            containerStyle={HALVES.half}
            textStyle={styles.buttonText}
            onPress={() => replace('FeedbackHistory')}
          >
            {t('feedbackResult.viewListBtn')}
          </Button>
          <Button
            size="large"
            rounded
            containerStyle={HALVES.half}
            textStyle={styles.buttonText}
            onPress={() => resetTo('Tabbar')}
          >
            {t('feedbackResult.backHomeBtn')}
          </Button>
        </View>
      </ScrollView>
    </SafeAreaViewPage>
  );
}

function Mark({ color, picture }: { color: string; picture: StatusPictureName }) {
  return (
    <View style={[styles.mark, { backgroundColor: color }]}>
      <StatusPicture name={picture} size={14} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 24, paddingHorizontal: 24, paddingTop: 24, paddingBottom: 40 },
  success: { alignItems: 'center', gap: 8 },
  centred: { textAlign: 'center' },
  card: { gap: 20 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  mark: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttonText: { fontSize: 16, fontWeight: 'bold' },
});
