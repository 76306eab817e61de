import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Loading } from '@/ui/Loading';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';
import { SafeAreaViewPage, type SafeAreaViewPageProps } from './SafeAreaViewPage';

type Props = {
  /** Wins over `isEmpty`. */
  loading?: boolean;
  loadingText?: string;
  isEmpty?: boolean;
  emptyText?: string;
  /** Runs from the button of an empty page. */
  onRefresh?: () => void;
  /** When given, an empty page has a button back. */
  onCancel?: () => void;
  /** The frame, which stays the same whatever the page shows. */
  pageInfo?: SafeAreaViewPageProps;
  children?: ReactNode;
};

/** A page that loads, has nothing to show, or shows its content. */
export function PageWrapper({ pageInfo, ...content }: Props) {
  return (
    // content may bring a way back of its own; a page that loads has none yet
    <SafeAreaViewPage
      {...pageInfo}
      topNavBarProps={pageInfo?.topNavBarProps ?? (content.loading ? {} : undefined)}
    >
      <Content {...content} />
    </SafeAreaViewPage>
  );
}

function Content(props: Omit<Props, 'pageInfo'>) {
  const { t } = useTranslation();
  const { loading, loadingText, isEmpty, emptyText, onRefresh, onCancel, children } = props;
  if (loading) {
    return <Loading fill text={loadingText ?? t('loading.loading')} />;
  }
  if (!isEmpty) return <View style={styles.fill}>{children}</View>;
  return (
    <LottieEmpty
      text={emptyText}
      onCancel={onCancel}
      onPress={() => onRefresh?.()}
      containerStyle={styles.fill}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
