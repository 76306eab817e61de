import { StyleSheet, View } from 'react-native';
import { formatNumberWithUnit } from '@/core/formats/numbers';
import type { AirdropProjectStatistics } from '@/core/navigation/routes';
import { Touchable } from '@/ui/buttons/Touchable';
import { Divider } from '@/ui/decorations/Divider';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { MetricsGrid, useAirdropMetrics } from './Metrics';
import { ProjectBadge } from './ProjectBadge';

type Props = { item: AirdropProjectStatistics; onPress: () => void };

/** Totals of the airdrops of one project. */
export function AirdropProjectCard({ item, onPress }: Props) {
  const { bg } = useTheme();
  const { projectCode, projectName, projectDesc, lastAirdropTime, totalReceivedPow } = item;
  return (
    <Touchable onPress={onPress} style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <View style={styles.top}>
        <ProjectBadge project={item} />
        <ThemeAppText bold lineHeight={20} numberOfLines={1} style={styles.code}>
          {projectCode || '-'}
        </ThemeAppText>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          {lastAirdropTime || '-'}
        </ThemeAppText>
      </View>
      <ThemeAppText bold fontSize={17} lineHeight={24}>
        {`${formatNumberWithUnit(totalReceivedPow)}PoW`}
      </ThemeAppText>
      <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" numberOfLines={1}>
        {[projectName, projectDesc].filter(Boolean).join(' ')}
      </ThemeAppText>
      <Divider />
      <View style={styles.inner}>
        <MetricsGrid lineSum={2} values={useAirdropMetrics(item)} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: 16 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  code: { flex: 1 },
  inner: { padding: 12, borderRadius: 12, backgroundColor: 'rgba(8, 8, 10, 0.35)' },
});
