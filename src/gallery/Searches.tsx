/*
 * Shows two search bars and three wrapped pages. Both bars report to one log line at the top: the
 * first labels its search and clear events, the second stores the bare keyword. The pages share
 * their page info and differ in state: loading and empty at once, empty with handlers that raise
 * toasts, and filled with content.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useToast } from '@/core/overlays/use-toast';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { TopSearchBar } from '@/ui/search/TopSearchBar';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

/**
 * Defined outside the component, so the object stays the same when a new log entry renders the
 * screen again.
 */
const pageInfo = { topNavBarProps: { title: '项目详情' }, showTopBgImg: true };

export function Searches() {
  const { ToastSuccess } = useToast();
  const [log, setLog] = useState('');
  return (
    <>
      <ThemeAppText>Last: {log}</ThemeAppText>
      <TopSearchBar
        search={keyword => setLog(`search "${keyword}"`)}
        clear={() => setLog('cleared')}
      />
      <TopSearchBar search={setLog} placeholder="搜索常见问题、操作指引、账户安全与平台公告" />
      <View style={styles.page}>
        <PageWrapper pageInfo={pageInfo} loading isEmpty />
      </View>
      <View style={styles.page}>
        <PageWrapper
          pageInfo={pageInfo}
          isEmpty
          onCancel={() => ToastSuccess('返回')}
          onRefresh={() => ToastSuccess('重新加载')}
        />
      </View>
      <View style={styles.page}>
        <PageWrapper pageInfo={pageInfo}>
          <ThemeAppText style={styles.content}>Content</ThemeAppText>
        </PageWrapper>
      </View>
    </>
  );
}

/**
 * The fixed height and hidden overflow confine a whole page to its own box, so that three fit on
 * one screen below each other.
 */
const styles = StyleSheet.create({
  page: { height: 420, borderWidth: 1, borderColor: COLORS.raised, overflow: 'hidden' },
  content: { padding: 16 },
});
