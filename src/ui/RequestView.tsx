import type { ReactNode } from 'react';
import type { RequestState } from '@/core/hooks/use-request';
import { useTranslation } from '@/localisation/i18n';
import { Loading } from './Loading';
import { LottieEmpty } from './widgets/LottieEmpty';

type Props<Data> = {
  request: RequestState<Data>;
  /** By default there is nothing to show without data, and in an empty list. */
  isEmpty?: (data: NonNullable<Data>) => boolean;
  emptyText?: string;
  loadingText?: string;
  /** In place of the reason that the server gave. */
  failedText?: string;
  children: (data: NonNullable<Data>) => ReactNode;
};

const isEmptyList = (data: unknown) => Array.isArray(data) && data.length === 0;

/**
 * What a screen reads from the server: the wait for it, its failure with a way to try again, or the
 * content. Content that is there stays while it is reloaded.
 */
export function RequestView<Data>(props: Props<Data>) {
  const { request, isEmpty = isEmptyList, emptyText, children } = props;
  const { t } = useTranslation();
  const { data, error, loading, reload } = request;

  if (data !== undefined && data !== null && !isEmpty(data)) return children(data);
  if (loading) return <Loading fill text={props.loadingText ?? t('loading.loading')} />;
  const failure = error && (props.failedText ?? (error.msg || t('error.requestFailed')));
  return (
    <LottieEmpty
      text={failure ?? emptyText}
      containerStyle={{ flex: 1, paddingHorizontal: 24 }}
      onPress={reload}
    />
  );
}
