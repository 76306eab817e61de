import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Loading } from '@/ui/Loading';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';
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
