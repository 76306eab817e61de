import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { StatusTag } from '@/ui/widgets/StatusTag';
import { getRecruitmentProgress, getRoadmapSettingHistory } from '../api';
import { RecruitmentData } from './RecruitmentData';

/** Lets the owner of a roadmap set the duration of the vote after a shortfall, or view the saved settings. */
export function RoadMapDaysSetting() {
  const { roadmapId = '', type, isPreview = false } = useRouteParams<'RoadMapDaysSetting'>();
  const { t } = useTranslation();
  const when = roadmapId !== '';
  const progress = useRequest(() => getRecruitmentProgress(roadmapId), [roadmapId], { when });
  const history = useRequest(() => getRoadmapSettingHistory(roadmapId), [roadmapId], {
    when: when && isPreview,
  });
  const isLoading = when && (progress.loading || (isPreview && history.loading));
  const ordinal = type === 1 ? '首次' : '二次';
  return (
    <PageWrapper
      loading={isLoading}
      isEmpty={!progress.data}
      emptyText={progress.error && (progress.error.msg || t('error.requestFailed'))}
      onRefresh={() => when && void progress.reload()}
      pageInfo={{ showTopBgImg: true, topNavBarProps: {} }}
    >
      {progress.data && (
        <KeyboardScrollView bottomOffset={20} contentContainerStyle={styles.content}>
          <View style={styles.header}>
            <ThemeAppText accessibilityRole="header" bold fontSize={18} style={styles.title}>
              {`${ordinal}募集未达标-设置投票`}
            </ThemeAppText>
            <StatusTag type="failed" statusText="未达标" align="center" />
          </View>
          <ThemeAppText tone="secondary">{`项目${ordinal}募集期已结束`}</ThemeAppText>
          <ReloadLine requests={[history]} />
          <RecruitmentData progress={progress.data} isPreview={isPreview} history={history.data} />
        </KeyboardScrollView>
      )}
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 24 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, lineHeight: 28 },
});
