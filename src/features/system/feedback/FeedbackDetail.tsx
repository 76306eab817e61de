import { ScrollView, StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { clipboard } from '@/device/clipboard';
import { useTranslation } from '@/localisation/i18n';
import { FileTiles } from '@/media/upload/FileTiles';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { Timeline } from '@/ui/widgets/Timeline';
import { getFeedbackDetail, type FeedbackRecord } from '../api';
import { FeedbackStatus } from './FeedbackStatus';

const PENDING = 1;

/** Feedback record with the reply of the support team. */
export function FeedbackDetail() {
  const { t } = useTranslation('system');
  const { id = '' } = useRouteParams<'FeedbackDetail'>();
  const feedback = useRequest(() => getFeedbackDetail(id), [id]);
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('feedbackDetail.navTitle') }}>
      <RequestView
        request={feedback}
        loadingText={t('feedbackDetail.loading')}
        failedText={t('feedbackDetail.loadFailed')}
      >
        {record => (
          <ScrollView contentContainerStyle={styles.content}>
            <RadialGradientCard containerStyle={styles.card}>
              <View style={styles.header}>
                <ThemeAppText bold fontSize={16} lineHeight={22} style={styles.type}>
                  {record.feedbackTypeDesc}
                </ThemeAppText>
                <FeedbackStatus status={record.status} />
              </View>
              <View style={styles.row}>
                <Fact title={t('feedbackDetail.submitTime')} value={record.createTime} />
                <Fact title={t('feedbackDetail.updateTime')} value={record.updateTime} />
              </View>
              <Fact copies title={t('feedbackDetail.feedbackNo')} value={record.feedbackNo} />
            </RadialGradientCard>
            <History record={record} />
          </ScrollView>
        )}
      </RequestView>
    </SafeAreaViewPage>
  );
}

type FactProps = { title: string; value?: string; copies?: boolean };

function Fact({ title, value, copies }: FactProps) {
  const { t } = useTranslation('system');
  const { primary, secondary } = useTheme();
  const { ToastSuccess } = useToast();
  const copy = async () => {
    await clipboard.copy(value ?? '');
    ToastSuccess(t('feedbackDetail.copySuccess', { title }));
  };
  return (
    <View style={[styles.fact, { backgroundColor: `${primary}1A` }]}>
      <ThemeAppText bold fontSize={12} lineHeight={18} tone="secondary">
        {title}
      </ThemeAppText>
      <View style={styles.value}>
        <ThemeAppText fontSize={copies ? 14 : 12} lineHeight={20} style={styles.type}>
          {value || '-'}
        </ThemeAppText>
        {copies && value && (
          <SvgIcon
            name="copy"
            width={12}
            height={13.5}
            color={secondary}
            label={t('common:actions.copy')}
            onPress={copy}
          />
        )}
      </View>
    </View>
  );
}

/** Timeline with the submitted feedback and the reply. */
function History({ record }: { record: FeedbackRecord }) {
  const { t } = useTranslation('system');
  const { bg } = useTheme();
  const files = record.images?.split(',').filter(Boolean) ?? [];
  const isPending = record.status === PENDING;
  return (
    <View style={[styles.course, { backgroundColor: bg.bgColorSecondary }]}>
      <Timeline
        index={isPending ? 0 : 1}
        items={[
          {
            title: t('feedbackDetail.problemDesc'),
            content: (
              <>
                <ThemeAppText tone="secondary" lineHeight={20}>
                  {record.content || '-'}
                </ThemeAppText>
                {files.length > 0 && (
                  <View style={styles.files}>
                    <ThemeAppText bold fontSize={16} lineHeight={22}>
                      {t('feedbackDetail.attachmentTitle')}
                    </ThemeAppText>
                    <FileTiles paths={files} size={56} />
                  </View>
                )}
              </>
            ),
          },
          {
            title: t('feedbackDetail.resultTitle'),
            content: isPending ? t('feedbackDetail.processing') : (record.remark ?? ''),
          },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 24, paddingHorizontal: 24, paddingTop: 20, paddingBottom: 40 },
  card: { gap: 8 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    marginBottom: 8,
  },
  type: { flexShrink: 1 },
  row: { flexDirection: 'row', gap: 8 },
  fact: { flexGrow: 1, flexShrink: 1, gap: 2, padding: 8, borderRadius: 8 },
  value: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  course: { padding: 16, borderRadius: 16 },
  files: { gap: 12, paddingTop: 24, paddingBottom: 12 },
});
