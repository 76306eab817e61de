import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Arrow } from '@/ui/decorations/Arrow';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { ViewMode } from './timeline';

const MODES: readonly { key: ViewMode; name: string }[] = [
  { key: 'week', name: '按周查看' },
  { key: 'month', name: '按月查看' },
  { key: 'year', name: '按年查看' },
];

type Props = {
  mode: ViewMode;
  /** Month at the left edge of the chart: "2026/05". In the year view, only the year. */
  period: string;
  onModeChange: (mode: ViewMode) => void;
  onScrollToToday: () => void;
};

export function GanttHeader({ mode, period, onModeChange, onScrollToToday }: Props) {
  const { bg, text } = useTheme();
  const { showSelectSheet } = useActionSheet();
  const button = [styles.button, { backgroundColor: bg.bgColorSecondary }];
  const chooseMode = () =>
    showSelectSheet({
      title: '切换查看时间',
      current: mode,
      options: [...MODES],
      onSelect: ({ key }) => onModeChange(key as ViewMode),
    });
  return (
    <View style={styles.row}>
      <ThemeAppText bold fontSize={16} style={styles.period}>
        {mode === 'year' ? period.slice(0, 4) : period}
      </ThemeAppText>
      <Touchable touchMargin={8} onPress={chooseMode} style={button}>
        <ThemeAppText fontSize={12}>{MODES.find(({ key }) => key === mode)?.name}</ThemeAppText>
        <Arrow direction="down" size={8} color={text.textColorSecondary} />
      </Touchable>
      <Touchable touchMargin={8} onPress={onScrollToToday} style={button}>
        <ThemeAppText fontSize={12}>今天</ThemeAppText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  period: { flex: 1, fontVariant: ['tabular-nums'] },
  button: {
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 14,
  },
});
