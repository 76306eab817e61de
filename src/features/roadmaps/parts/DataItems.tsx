import { StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { formatTradeValue, type Amount } from '@/core/formats/numbers';
import { isDefined } from '@/core/type-guards';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import type { RoadmapRecord } from '../shared/records';
import { amountText } from './amount-text';

type Item = { title: string; value: string; icon: IconName; width: number; height: number };

const qel = (amount: Amount) => `${amountText(amount)} ${ASSET_CODE_QEL}`;

const circulationOf = ({ newCirculationType, newCirculationAmount: amount }: RoadmapRecord) =>
  newCirculationType === 1
    ? { title: '新增流通比例', value: isDefined(amount) ? `${amount}%` : '-' }
    : { title: '新增流通数量', value: amountText(amount) };

const rowsOf = (detail: RoadmapRecord): Item[][] => [
  [
    { ...circulationOf(detail), icon: 'roadMap1', width: 20, height: 10 },
    {
      title: '团队分配比例',
      value: `${detail.teamSharePercent || 0}%`,
      icon: 'roadMap2',
      width: 20,
      height: 20,
    },
  ],
  [
    {
      title: '子项目数',
      value: String(detail.subProjectSaveVOList?.length ?? 0),
      icon: 'roadMap3',
      width: 21,
      height: 20,
    },
    {
      title: '日均预期产出PoW',
      value: formatTradeValue(detail.powOutPerDay ?? 0),
      icon: 'roadMap4',
      width: 18,
      height: 18,
    },
  ],
  [
    {
      title: '已募集/募集目标',
      value: `${qel(detail.realFundAmount)} / ${qel(detail.targetQelAmount)}`,
      icon: 'roadMap5',
      width: 21,
      height: 21,
    },
  ],
];

/** Key figures of a roadmap. */
export function DataItems({
  detail,
  color = '#885BFF',
}: {
  detail: RoadmapRecord;
  color?: string;
}) {
  return (
    <View style={styles.rows}>
      {rowsOf(detail).map(row => (
        <View key={row[0]?.icon} style={styles.row}>
          {row.map(({ title, value, icon, width, height }) => (
            <View key={icon} style={styles.item}>
              <View style={styles.words}>
                <ThemeAppText fontSize={12} lineHeight={16} tone="secondary">
                  {title}
                </ThemeAppText>
                <ThemeAppText bold lineHeight={20}>
                  {value}
                </ThemeAppText>
              </View>
              <View style={[styles.disc, { backgroundColor: `${color}2A` }]}>
                <SvgIcon name={icon} width={width} height={height} color={color} />
              </View>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 16 },
  row: { flexDirection: 'row', gap: 16 },
  item: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flex: 1, gap: 2 },
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
