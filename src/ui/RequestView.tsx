import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RequestState } from '@/core/hooks/use-request';
import { useTranslation } from '@/localisation/i18n';
import { Button } from './buttons/Button';
import { SvgIcon } from './icons/SvgIcon';
import { Loading } from './Loading';
import { ThemeAppText } from './theme/components';
import { useTheme } from './theme/theme';

type Props<Data> = {
  request: RequestState<Data>;
  /** By default there is nothing to show without data, and in an empty list. */
  isEmpty?: (data: NonNullable<Data>) => boolean;
  emptyText?: string;
  children: (data: NonNullable<Data>) => ReactNode;
};

const isEmptyList = (data: unknown) => Array.isArray(data) && data.length === 0;

/**
 * What a screen reads from the server: the wait for it, its failure with a way to try again, or the
 * content. Content that is there stays while it is read anew.
 */
export function RequestView<Data>(props: Props<Data>) {
  const { request, isEmpty = isEmptyList, emptyText, children } = props;
  const { t } = useTranslation();
  const { data, error, loading, reload } = request;

  if (data !== undefined && data !== null && !isEmpty(data)) return children(data);
  if (loading) return <Loading fill text={t('loading.loading')} />;
  const text = error ? error.msg || t('error.requestFailed') : (emptyText ?? t('empty.noData'));
  return <Notice text={text} action={t('actions.reload')} onPress={reload} />;
}

function Notice({ text, action, onPress }: { text: string; action: string; onPress: () => void }) {
  const colors = useTheme().text;
  return (
    <View style={styles.notice}>
      <SvgIcon name="empty" size={100} color={colors.textColorTertiary} />
      <ThemeAppText color={colors.textColorSecondary} lineHeight={20} style={styles.text}>
        {text}
      </ThemeAppText>
      <Button type="default" rounded onPress={onPress}>
        {action}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 16 },
  text: { textAlign: 'center' },
});
