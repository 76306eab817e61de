import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { RequestState } from '@/core/hooks/use-request';
import type { RequestFailure } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import { TextLink } from './buttons/TextLink';
import { ThemeAppText } from './theme/components';
import { ContentPlaceholder } from './widgets/ContentPlaceholder';

type Props<Data> = {
  request: RequestState<Data>;
  /** Whether the loaded data count as empty. Default: true for an empty array. */
  isEmpty?: (data: NonNullable<Data>) => boolean;
  emptyText?: string;
  loadingText?: string;
  /** Replaces the server's error message. */
  failedText?: string;
  children: (data: NonNullable<Data>) => ReactNode;
};

const isEmptyList = (data: unknown) => Array.isArray(data) && data.length === 0;

/**
 * Renders a request: loading, failed with a reload button, empty, or its content. Existing content stays
 * visible during a reload.
 */
export function RequestView<Data>(props: Props<Data>) {
  const { request, isEmpty = isEmptyList, emptyText, children } = props;
  const { data, error, loading, reload } = request;

  if (data !== undefined && data !== null && !isEmpty(data)) return children(data);
  return (
    <ContentPlaceholder
      fill
      loading={loading}
      loadingText={props.loadingText}
      error={error}
      failedText={props.failedText}
      emptyText={emptyText}
      onReload={reload}
    />
  );
}

/** Result of `useRequest`, or an equivalent object from a list with its own loading. */
export type RequestOutcome = {
  data?: unknown;
  error: RequestFailure | undefined;
  loading?: boolean;
  reload: () => unknown;
};

type EmptyProps = {
  request: RequestOutcome;
  emptyText?: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * Placeholder for missing rows on a page with other content: loading, empty, or failed with a reload
 * button.
 */
export function RequestEmpty({ request, emptyText, style }: EmptyProps) {
  const { data, error, loading, reload } = request;
  return (
    <ContentPlaceholder
      loading={loading && (data === undefined || error !== undefined)}
      error={error}
      emptyText={emptyText}
      onReload={error && reload}
      style={style}
    />
  );
}

type LineProps = {
  requests: readonly (RequestOutcome | undefined)[];
  style?: StyleProp<ViewStyle>;
};

/**
 * Error message next to values, with a link that reloads the failed requests. Renders nothing if none
 * failed.
 */
export function ReloadLine({ requests, style }: LineProps) {
  const { t } = useTranslation();
  const failed = requests.flatMap(request => (request?.error ? [request] : []));
  if (!failed.length) return null;
  const isLoading = failed.every(({ loading }) => loading);
  return (
    <View style={[styles.line, style]}>
      <ThemeAppText lineHeight={20} tone="secondary">
        {/* "request failed" could be taken for a payment on the same screen */}
        {isLoading ? t('loading.loading') : t('common:error.loadFailed')}
      </ThemeAppText>
      {!isLoading && (
        <TextLink onPress={() => failed.forEach(({ reload }) => void reload())}>
          {t('actions.reload')}
        </TextLink>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
});
