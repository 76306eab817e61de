import { StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';
import type { RoadmapSubProject, RoadmapSubTask } from '../shared/records';
import { amountText } from '../parts/amount-text';
import { CircularProgress } from '../parts/CircularProgress';

type ListProps = {
  subProjects?: readonly RoadmapSubProject[] | null;
  color: string;
  onItemPress: (task: RoadmapSubTask) => void;
};

export function SubProjectList({ subProjects, color, onItemPress }: ListProps) {
  const { bg } = useTheme();
  return (
    <View style={styles.list}>
      <View style={[styles.band, { backgroundColor: bg.bgColorQuaternary }]} />
      <ThemeAppText accessibilityRole="header" bold fontSize={16}>
        子项目列表
      </ThemeAppText>
      {subProjects?.length ? (
        subProjects.map(subProject => (
          <ChildProjectItem key={subProject.id} {...{ subProject, color }} onPress={onItemPress} />
        ))
      ) : (
        <LottieEmpty text="暂无子项目数据" />
      )}
    </View>
  );
}

type ItemProps = {
  subProject: RoadmapSubProject;
  color: string;
  onPress: (task: RoadmapSubTask) => void;
};

function ChildProjectItem({ subProject, color, onPress }: ItemProps) {
  const { bg } = useTheme();
  const tasks = subProject.subTaskSaveVOList ?? [];
  const figures = [
    `子任务数 ${tasks.length}`,
    `募集目标 ${amountText(subProject.subProjectTargetQelAmount)}`,
    `PoW总量 ${amountText(subProject.subProjectPowAmount)}`,
  ];
  return (
    <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <View style={styles.heading}>
        <ThemeAppText bold fontSize={16} lineHeight={22}>
          {subProject.subProjectName}
        </ThemeAppText>
        <View style={styles.figures}>
          {figures.map(figure => (
            <ThemeAppText key={figure} fontSize={12} tone="secondary">
              {figure}
            </ThemeAppText>
          ))}
        </View>
      </View>
      {tasks.map(task => (
        <Task key={task.id} {...{ task, color }} onPress={() => onPress(task)} />
      ))}
    </View>
  );
}

const dayOf = (time: string | null | undefined) => time?.slice(0, 10) ?? '';

type TaskProps = { task: RoadmapSubTask; color: string; onPress: () => void };

function Task({ task, color, onPress }: TaskProps) {
  const { bg } = useTheme();
  const figures = [
    ['已募集', task.fundQelAmount],
    ['募集目标', task.fundraisingThresholdQel],
  ] as const;
  return (
    <Touchable onPress={onPress} style={[styles.task, { borderTopColor: bg.bgColorTertiary }]}>
      <View style={styles.words}>
        <ThemeAppText lineHeight={20}>{task.title}</ThemeAppText>
        <ThemeAppText fontSize={12} tone="secondary">
          {`${dayOf(task.subTaskFundraisingStartTime)} - ${dayOf(task.subTaskFundraisingEndTime)}`}
        </ThemeAppText>
        <View style={styles.figures}>
          {figures.map(([label, amount]) => (
            <View key={label} style={styles.figure}>
              <ThemeAppText fontSize={12} tone="secondary">
                {label}
              </ThemeAppText>
              <ThemeAppText fontSize={12}>{`${amountText(amount)} ${ASSET_CODE_QEL}`}</ThemeAppText>
            </View>
          ))}
        </View>
        <ThemeAppText bold fontSize={12}>
          {`${amountText(task.subTaskPowPerDay)} PoW/每日`}
        </ThemeAppText>
      </View>
      <CircularProgress
        progress={Math.min(100, Number(task.fundraisingPercent ?? 0))}
        gradientColors={[color, `${color}10`]}
        textColor={color}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // leaves room for the action bar
  list: { gap: 16, paddingBottom: 120 },
  band: { height: 8, marginHorizontal: -16 },
  card: { borderRadius: 16, paddingHorizontal: 16 },
  heading: { gap: 8, paddingVertical: 16 },
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
  figure: { flexDirection: 'row', gap: 4 },
  task: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  words: { flex: 1, gap: 6 },
});
