import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, View } from 'react-native';
import { orDash } from '@/core/formats/numbers';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { TextLink } from '@/ui/buttons/TextLink';
import { Touchable } from '@/ui/buttons/Touchable';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { getFeedbackList, type FeedbackRecord } from '../api';
import { FeedbackStatus } from './FeedbackStatus';

/** The latest 80 feedback records of the user. */
export function FeedbackHistory() {
  const { t } = useTranslation('system');
  const { goBack } = useStack();
  const userId = useUserInfo(({ user }) => user?.id ?? '');
  const page = useRequest(() => getFeedbackList({ current: 1, size: 80, userId }), [userId]);
  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{
        title: t('feedbackHistory.navTitle'),
        renderRight: <TextLink onPress={goBack}>{t('feedbackHistory.continueBtn')}</TextLink>,
      }}
    >
      <RequestView
        request={page}
        isEmpty={({ records }) => !records?.length}
        emptyText={t('feedbackHistory.emptyText')}
      >
        {({ records }) => (
          <ScrollView contentContainerStyle={styles.list}>
            {records.map(record => (
              <FeedbackItem key={record.id} item={record} />
            ))}
          </ScrollView>
        )}
      </RequestView>
    </SafeAreaViewPage>
  );
}

function FeedbackItem({ item }: { item: FeedbackRecord }) {
  const { t } = useTranslation('system');
  const { bg, primary } = useTheme();
  const { push } = useStack();
  const dot = <View style={[styles.dot, { backgroundColor: primary }]} />;
  return (
    <Touchable
      onPress={() => push('FeedbackDetail', { id: item.id })}
      style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}
    >
      <View style={styles.header}>
        <ThemeAppText bold fontSize={16} lineHeight={22} style={styles.type}>
          {item.feedbackTypeDesc}
        </ThemeAppText>
        <FeedbackStatus status={item.status} />
      </View>
      <View style={styles.times}>
        <View style={styles.marks}>
          {dot}
          <LinearGradient
            colors={[primary, 'rgba(196, 164, 255, 0.1)', 'transparent']}
            locations={[0.5, 0.99, 1]}
            style={styles.line}
          />
          {dot}
        </View>
        <View>
          <ThemeAppText fontSize={12} lineHeight={20} tone="secondary">
            {`${t('feedbackHistory.submitTime')}：${orDash(item.createTime)}`}
          </ThemeAppText>
          <ThemeAppText fontSize={12} lineHeight={20} tone="secondary">
            {`${t('feedbackHistory.updateTime')}：${orDash(item.updateTime)}`}
          </ThemeAppText>
        </View>
      </View>
      <View style={[styles.content, { backgroundColor: `${primary}1A` }]}>
        <ThemeAppText lineHeight={20}>{item.content}</ThemeAppText>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  list: { gap: 16, paddingHorizontal: 24, paddingTop: 20, paddingBottom: 40 },
  card: { gap: 8, padding: 16, borderRadius: 16 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  type: { flexShrink: 1 },
  times: { flexDirection: 'row', gap: 10 },
  marks: { alignItems: 'center', paddingVertical: 7 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  line: { flex: 1, width: 1 },
  content: { padding: 16, borderRadius: 16 },
});
