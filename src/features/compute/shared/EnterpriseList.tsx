import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Divider } from '@/ui/decorations/Divider';
import { useTheme } from '@/ui/theme/theme';
import type { ComputeApplyEnterprise } from '../api';
import { EnterpriseListItem } from './EnterpriseListItem';

type Props = {
  enterprises: readonly ComputeApplyEnterprise[];
  /** Search term to highlight. */
  keyword?: string;
  onApply: (enterprise: ComputeApplyEnterprise) => void;
};

/** Card with all companies that accept applications. */
export function EnterpriseList({ enterprises, keyword, onApply }: Props) {
  const { bg } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      {enterprises.map((item, place) => (
        <Fragment key={item.id}>
          {place > 0 && <Divider style={styles.divider} />}
          <EnterpriseListItem item={item} keyword={keyword} onApply={() => onApply(item)} />
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 16, paddingHorizontal: 16, paddingVertical: 8 },
  divider: { backgroundColor: 'rgba(255, 255, 255, 0.05)' },
});
