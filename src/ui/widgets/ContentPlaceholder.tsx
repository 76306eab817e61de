import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { RequestFailure } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import { Loading } from '@/ui/Loading';
import { LottieEmpty } from './LottieEmpty';

type Props = {
  /** Takes precedence over the other states. */
  loading?: boolean;
  loadingText?: string;
  /** Shows an error message instead of `emptyText`. */
  error?: RequestFailure;
  /** Replaces the server's error message. */
  failedText?: string;
  emptyText?: string;
  /** Adds a reload button. */
  onReload?: () => unknown;
  /** Adds a back button. */
  onCancel?: () => void;
  /** Fills the page and adds a default text to the loading animation. */
  fill?: boolean;
  /** Style of the error message or empty state. */
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ViewStyle>;
};

/** Shown in place of content that is loading, failed to load, or is empty. */
export function ContentPlaceholder(props: Props) {
  const { loading, error, emptyText, fill, onReload } = props;
  const { t } = useTranslation();
  if (loading) {
    return (
      <Loading fill={fill} text={props.loadingText ?? (fill ? t('loading.loading') : undefined)} />
    );
  }
  const failure = error && (props.failedText ?? (error.msg || t('common:error.loadFailed')));
  return (
    <LottieEmpty
      text={failure ?? emptyText}
      containerStyle={[fill && styles.page, props.style]}
      iconStyle={props.iconStyle}
      onCancel={props.onCancel}
      onPress={onReload && (() => void onReload())}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, paddingHorizontal: 24 } });
