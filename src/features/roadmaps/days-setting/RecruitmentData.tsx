import { StyleSheet, View } from 'react-native';
import { formatNumToString, inQel } from '@/core/formats/numbers';
import { Button } from '@/ui/buttons/Button';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import type { RecruitmentProgress, RoadmapSettingHistory } from '../shared/records';
import { FigureCard, RAISED, ShortfallBar } from '../parts/ShortfallBar';
import { ExtensionDays, Setting, VoteDays } from './DaysFields';
import { useDays } from './use-days';

type Props = {
  progress: RecruitmentProgress;
  /** Shows the saved durations without letting the user edit them. */
  isPreview: boolean;
  history: RoadmapSettingHistory | null | undefined;
};

export function RecruitmentData({ progress, isPreview, history }: Props) {
  const { text } = useTheme();
  const days = useDays(progress, history, isPreview);
  const rate = progress.progressRate ?? 0;
  const missing = Math.max(0, 100 - Number(rate));
  return (
    <>
      <View style={[styles.figures, { borderColor: text.textColorTertiary }]}>
        <View style={styles.badge}>
          <SvgIcon name="enjoy" size={12} color={COLORS.refused} />
          <ThemeAppText fontSize={12} color={COLORS.refused}>
            {`距目标差 ${formatNumToString(missing)}%`}
          </ThemeAppText>
        </View>
        <ShortfallBar color={COLORS.refused} raised={Math.min(100, Number(rate))} />
        <ThemeAppText bold fontSize={20}>{`${rate}%`}</ThemeAppText>
        <View style={styles.cards}>
          <FigureCard label="募集目标" color={COLORS.refused}>
            {inQel(progress.targetQelAmount)}
          </FigureCard>
          <FigureCard label="实际募集" dot={RAISED} color={COLORS.refused}>
            {inQel(progress.raisedQelAmount)}
          </FigureCard>
        </View>
      </View>
      <View style={styles.settings}>
        <View style={styles.heading}>
          <SvgIcon name="setting2" size={16} color={text.textColorPrimary} />
          <ThemeAppText accessibilityRole="header" bold fontSize={16}>
            {days.isFirst ? '投票与延期参数' : '投票参数'}
          </ThemeAppText>
        </View>
        <Setting label="投票周期" hint="默认3天，最长7天">
          <VoteDays days={days.vote} onChange={isPreview ? undefined : days.setVote} />
        </Setting>
        {days.isFirst && (
          <Setting
            label="延期募集天数"
            hint={`原募集期 ${days.period} 天 · 最大可延至 ${days.max} 天`}
          >
            <ExtensionDays {...days} isFixed={isPreview} />
          </Setting>
        )}
      </View>
      {!isPreview && (
        <Button fill size="large" rounded loading={days.isSaving} onPress={days.save}>
          确认
        </Button>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  figures: { gap: 12, padding: 16, borderWidth: 0.5, borderRadius: 16 },
  badge: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: 'rgba(253, 87, 73, 0.1)',
  },
  cards: { flexDirection: 'row', gap: 12 },
  settings: {
    gap: 20,
    padding: 16,
    borderRadius: 16,
    backgroundColor: 'rgba(255, 255, 255, 0.05)',
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
