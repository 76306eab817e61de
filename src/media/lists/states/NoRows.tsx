/*
 * Chooses between the caller's own empty view and the standard placeholder when a list has no rows
 * to show. Both branches receive `onReload`, and both start 100 points from the top.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RequestFailure } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import { ContentPlaceholder } from '@/ui/widgets/ContentPlaceholder';
import { Pill } from '@/ui/widgets/LottieEmpty';
import { useTheme } from '@/ui/theme/theme';

export type NoRowsProps = {
  emptyText?: string;
  /** Replaces the default picture and text of an empty list. */
  EmptyComponent?: ReactNode;
};

/**
 * `failure` is `undefined` when the list is simply empty.
 */
type Props = NoRowsProps & { failure: RequestFailure | undefined; onReload: () => void };

/** Placeholder for an empty or failed list, with a reload button. */
export function NoRows({ emptyText, EmptyComponent, failure, onReload }: Props) {
  const { t } = useTranslation();
  const { secondary } = useTheme();
  // A failure takes precedence over `EmptyComponent`, so that an error isn't presented as an empty
  // list. When the custom view is shown, `emptyText` has no effect.
  if (EmptyComponent && !failure) {
    return (
      <View style={[styles.column, styles.spaced]}>
        {EmptyComponent}
        <Pill color={secondary} onPress={onReload}>
          {t('actions.reload')}
        </Pill>
      </View>
    );
  }
  return (
    <ContentPlaceholder
      error={failure}
      emptyText={emptyText}
      iconStyle={styles.picture}
      style={styles.column}
      onReload={onReload}
    />
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', justifyContent: 'flex-start', paddingTop: 100 },
  spaced: { gap: 12 },
  picture: { width: 120, height: 98 },
});
