import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContentPlaceholder } from '@/ui/widgets/ContentPlaceholder';
import { SafeAreaViewPage, type SafeAreaViewPageProps } from './SafeAreaViewPage';

type Props = {
  /** Takes precedence over `isEmpty`. */
  loading?: boolean;
  loadingText?: string;
  isEmpty?: boolean;
  emptyText?: string;
  /** Called by the reload button of an empty page. */
  onRefresh?: () => void;
  /** Adds a back button to an empty page. */
  onCancel?: () => void;
  pageInfo?: SafeAreaViewPageProps;
  children?: ReactNode;
};

/** Page that shows a loading animation, an empty state or its content. */
export function PageWrapper({ pageInfo, ...content }: Props) {
  return (
    // without `topNavBarProps` the content renders its own back button: add one while loading
    <SafeAreaViewPage
      {...pageInfo}
      topNavBarProps={pageInfo?.topNavBarProps ?? (content.loading ? {} : undefined)}
    >
      <Content {...content} />
    </SafeAreaViewPage>
  );
}

function Content(props: Omit<Props, 'pageInfo'>) {
  const { isEmpty, onRefresh, children, ...placeholder } = props;
  if (!placeholder.loading && !isEmpty) return <View style={styles.fill}>{children}</View>;
  return <ContentPlaceholder fill {...placeholder} onReload={() => onRefresh?.()} />;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
