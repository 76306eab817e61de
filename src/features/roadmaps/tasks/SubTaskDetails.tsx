/*
 * Lays out one task in a sheet: its stage, description, milestones and members scroll, while the
 * invest button stays below them. The roadmap's status, not the task, decides whether the dates
 * and percentage describe fundraising or execution. Votes and investments are passed up through
 * `onVote` and `onInvest`, and the sheet keeps no state of its own.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { RecruitmentProgress, RoadmapRecord, RoadmapSubTask } from '../shared/records';
import { InvestedButton } from '../investing/InvestedButton';
import { CircularProgress } from '../parts/CircularProgress';
import { MembersList } from '../parts/Members';
import { SolidBasePopup } from '../parts/SolidBasePopup';
import { remainingTimeText } from '../parts/time-counter';
import { isFundraisingPhase, statusLook } from '../shared/model';
import type { CastVote } from '../votes/use-voting';
import { MembersData } from './MembersData';
import { Milestones } from './Milestones';

type Props = {
  visible: boolean;
  /**
   * Must be in the form #RRGGBB, since `Stage` appends opacity digits such as "1A" to it.
   */
  color: string;
  /**
   * While it is absent the sheet has its title but no content, so `visible` may be set
   * independently.
   */
  task?: RoadmapSubTask;
  /**
   * Supplies the status that selects the stage and the text of the badge.
   */
  detail: RoadmapRecord;
  /** Set while the roadmap is raising funds. */
  recruitmentProgress?: RecruitmentProgress;
  onClose: () => void;
  onVote: CastVote;
  /**
   * Called from the button in the bottom bar, which exists only while `recruitmentProgress` is
   * set.
   */
  onInvest: () => void;
};

/** Sheet with the progress, milestones and members of a task. */
export function SubTaskDetails(props: Props) {
  const { visible, color, task, detail, recruitmentProgress } = props;
  // The sheet takes 90 % of the window, 720 of 800. This definite height gives the scroll view,
  // with its `flex: 1`, a space to fill above the bar.
  const { height } = useWindowDimensions();
  return (
    <SolidBasePopup
      visible={visible}
      onClose={props.onClose}
      title="子任务详情"
      containerStyle={{ height: height * 0.9 }}
      headerStyle={styles.header}
    >
      {task && (
        <>
          <ScrollView
            style={styles.scroll}
            contentContainerStyle={styles.content}
            showsVerticalScrollIndicator={false}
          >
            <Stage {...{ task, color, detail }} />
            {task.description ? (
              <ThemeAppText lineHeight={22} tone="secondary">
                {task.description}
              </ThemeAppText>
            ) : null}
            <Milestones task={task} onVote={props.onVote} />
            {task.members?.length ? (
              <View style={styles.section}>
                <ThemeAppText accessibilityRole="header" bold fontSize={16}>
                  参与成员
                </ThemeAppText>
                <MembersList members={task.members} />
                <MembersData members={task.members} />
              </View>
            ) : null}
          </ScrollView>
          {recruitmentProgress && (
            <View style={styles.bar}>
              <InvestedButton recruitmentProgress={recruitmentProgress} onPress={props.onInvest} />
            </View>
          )}
        </>
      )}
    </SolidBasePopup>
  );
}

/**
 * Makes `task` required again, as `Stage` is rendered only after the check for it.
 */
type StageProps = Pick<Props, 'color' | 'detail'> & { task: RoadmapSubTask };

/** Period and progress of the fundraising, or of the execution once the fundraising is over. */
const stageOf = (task: RoadmapSubTask, status: number) =>
  isFundraisingPhase(status)
    ? {
        start: task.subTaskFundraisingStartTime,
        end: task.subTaskFundraisingEndTime,
        percent: task.fundraisingPercent,
      }
    : {
        start: task.subTaskExecuteStartTime,
        end: task.subTaskExecuteEndTime,
        percent: task.executePercent,
      };

function Stage({ task, color, detail }: StageProps) {
  const { primary } = useTheme();
  // Status 7 selects the fundraising fields and 8 the execution fields, but 9 to 12 and 17 return
  // to fundraising. All three values come from the same stage, so the period, the ring and the
  // remaining time agree.
  const { start, end, percent } = stageOf(task, detail.status);
  // The target shown is `fundraisingThresholdQel`, not `fundQelAmount`, and it stays in place
  // during execution. Participants are counted from `userIds`, whereas the member section uses
  // `members`, so the two numbers can differ.
  const figures = [
    ['募集目标', `${task.fundraisingThresholdQel ?? 0}${ASSET_CODE_QEL}`],
    ['日均预期产出PoW', `${task.subTaskPowPerDay ?? 0} PoW`],
    ['参与人数', task.userIds?.length ?? 0],
  ] as const;
  // A task funded to 120 % fills the ring at 100. The remaining time is worked out during
  // rendering and does not tick; it vanishes once `end` has passed. An `end` without a time of day
  // lasts until the close of that day.
  return (
    <View style={styles.section}>
      <ThemeAppText accessibilityRole="header" bold fontSize={18} lineHeight={26}>
        {task.title}
      </ThemeAppText>
      <View style={[styles.badge, { backgroundColor: `${color}1A`, borderColor: `${color}3A` }]}>
        <ThemeAppText fontSize={12} color={color}>
          {statusLook(detail.status).text}
        </ThemeAppText>
      </View>
      <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
        {`时间段：${start ?? '-'} - ${end ?? '-'} `}
      </ThemeAppText>
      <View style={[styles.card, { backgroundColor: `${primary}1A` }]}>
        <CircularProgress
          size={66}
          strokeWidth={8}
          progress={Math.min(100, Number(percent ?? 0))}
          gradientColors={[color, `${color}10`]}
        />
        <View style={styles.figures}>
          <ThemeAppText bold lineHeight={20}>
            {`目前进度${remainingTimeText(end)}`}
          </ThemeAppText>
          {figures.map(([label, value]) => (
            <View key={label} style={styles.figure}>
              <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
                {label}
              </ThemeAppText>
              <ThemeAppText fontSize={12} lineHeight={18} style={styles.value}>
                {value}
              </ThemeAppText>
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * In `figure` the value may shrink and wraps to the right, so a long amount does not push its
 * label out of the row.
 */
const styles = StyleSheet.create({
  header: { justifyContent: 'flex-start', paddingLeft: 16 },
  scroll: { flex: 1 },
  content: { gap: 20, paddingHorizontal: 16, paddingBottom: 40 },
  section: { gap: 12 },
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 12,
  },
  card: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, borderRadius: 16 },
  figures: { flex: 1, gap: 4 },
  figure: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  value: { flexShrink: 1, textAlign: 'right' },
  bar: { flexDirection: 'row', marginTop: 16, paddingHorizontal: 16 },
});
