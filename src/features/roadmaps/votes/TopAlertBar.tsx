import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import type { RoadmapRecord } from '../shared/records';
import { statusLook } from '../shared/model';
import { shortfallTexts } from './shortfall';

/** Alert that the fundraising missed its target, with the time left to vote on how to continue. */
export function TopAlertBar({ detail }: { detail: RoadmapRecord }) {
  const { color } = statusLook(detail.status);
  return (
    <View role="alert" style={[styles.bar, { backgroundColor: `${color}20`, borderColor: color }]}>
      <View style={[styles.holder, { backgroundColor: `${color}30` }]}>
        <SvgIcon name="report" size={20} color={color} />
      </View>
      <View style={styles.words}>
        <ThemeAppText bold lineHeight={20}>
          {shortfallTexts(detail.status).alert}
        </ThemeAppText>
        <ThemeAppText fontSize={12} lineHeight={16} tone="secondary">
          投票截止剩余{' '}
          <ThemeAppText fontSize={12} lineHeight={16} bold>
            {detail.voteLeftTimeStr || '0天0小时0分'}
          </ThemeAppText>
        </ThemeAppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  holder: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
  },
  words: { flex: 1, gap: 2 },
});
