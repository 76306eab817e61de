/*
 * Draws the milestones of a task as a timeline under a summary of earned PoW and completion rate.
 * Each entry takes its colour from its status, and an entry whose vote is open also gets a button.
 * A press is first checked against the user's earlier vote and permission, then passed to `onVote`
 * with its texts. Nothing is stored here: the button's look follows from the milestone record, so
 * it changes when the caller supplies a new one.
 */
import { StyleSheet, View } from 'react-native';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { isDefined } from '@/core/type-guards';
import { Touchable } from '@/ui/buttons/Touchable';
import { Arrow } from '@/ui/decorations/Arrow';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import type { RoadmapMilestone, RoadmapSubTask } from '../shared/records';
import type { CastVote } from '../votes/use-voting';

/**
 * Colour of statuses without an entry in `STATUS_COLORS`, and the tint of the vote button when
 * `voteStatus` is 0.
 */
const GREY = '#9EA7BE';

/**
 * Colours must be in the form #RRGGBB, because two hex digits of opacity are appended to them
 * below: "10" is 16 / 255, about 6 %, and "30" is 48 / 255, about 19 %.
 */
const STATUS_COLORS: Readonly<Record<number, string>> = {
  1: COLORS.primary,
  2: COLORS.primary,
  4: COLORS.green,
};

/** Status of a milestone while the vote on its completion is open. */
const VOTE_OPEN = 2;

type Props = { task: RoadmapSubTask; onVote: CastVote };

/** Milestones of a task, with the PoW earned by completing them. */
export function Milestones({ task, onVote }: Props) {
  const { primary, secondary } = useTheme();
  const milestones = task.roadmapMilestoneSaveVOList ?? [];
  // Without milestones the summary is left out too. The return comes after `useTheme`, since hooks
  // must run in the same order on every render.
  if (!milestones.length) return null;
  // Each entry but the last draws a line down to the next dot: with three milestones, places 0 and
  // 1 have one.
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <ThemeAppText accessibilityRole="header" bold fontSize={16}>
          里程碑
        </ThemeAppText>
        <View style={styles.todo}>
          <View>
            <Arrow direction="down" size={10} color={secondary} />
            <Arrow direction="down" size={10} color={secondary} style={styles.second} />
          </View>
          <ThemeAppText fontSize={12} tone="accent">
            待办事项
          </ThemeAppText>
        </View>
      </View>
      <View style={[styles.summary, { borderLeftColor: primary }]}>
        <View style={styles.grows}>
          <ThemeAppText bold lineHeight={20}>
            {`完成里程碑可获得${task.subTaskMilestonePowTotal ?? 0} PoW`}
          </ThemeAppText>
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
            {task.milestoneStatusText}
          </ThemeAppText>
        </View>
        <View style={styles.rate}>
          <ThemeAppText bold fontSize={16} lineHeight={20}>
            {`${task.subTaskMilestoneFinishRate ?? 0}%`}
          </ThemeAppText>
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
            完成率
          </ThemeAppText>
        </View>
      </View>
      <View>
        {milestones.map((milestone, place) => (
          <View key={milestone.id} style={styles.entry}>
            <View style={styles.track}>
              <View style={styles.dot}>
                <View style={styles.core} />
              </View>
              {place < milestones.length - 1 && <View style={styles.line} />}
            </View>
            <Milestone {...{ milestone, onVote }} />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Shared by the entry and its vote button, so both receive the same record and callback.
 */
type MilestoneProps = { milestone: RoadmapMilestone; onVote: CastVote };

function Milestone({ milestone, onVote }: MilestoneProps) {
  // A missing status becomes 0, which has no entry in the table and so ends up grey, as does
  // status 3.
  const color = STATUS_COLORS[milestone.status ?? 0] ?? GREY;
  const isVoteOpen = milestone.status === VOTE_OPEN;
  // Converted for the comparison alone; the text shows the amount as received. A missing or zero
  // amount hides the reward line, and so does text that is not a number, because NaN > 0 is false.
  const reward = Number(milestone.teamPowAllocation ?? 0);
  return (
    <View style={[styles.milestone, isVoteOpen && { backgroundColor: `${color}10` }]}>
      <View style={styles.title}>
        <ThemeAppText bold lineHeight={20} numberOfLines={1} style={styles.grows}>
          {milestone.milestoneName}
        </ThemeAppText>
        {milestone.statusName ? (
          <View style={[styles.pill, { backgroundColor: `${color}30` }]}>
            <ThemeAppText fontSize={12} color={color}>
              {milestone.statusName}
            </ThemeAppText>
          </View>
        ) : null}
      </View>
      <ThemeAppText fontSize={12} lineHeight={18} color={color}>
        {`${milestone.startTime ?? ''} - ${milestone.endTime ?? ''}`}
      </ThemeAppText>
      {milestone.milestoneDesc ? (
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          {milestone.milestoneDesc}
        </ThemeAppText>
      ) : null}
      {reward > 0 && (
        <ThemeAppText fontSize={12} lineHeight={18}>
          {`奖励分配: ${milestone.teamPowAllocation} PoW`}
        </ThemeAppText>
      )}
      {isVoteOpen && <CompletionVote {...{ milestone, onVote }} />}
    </View>
  );
}

/**
 * Button for confirming that a milestone is complete. It can send approval but no rejection,
 * although it has a look for a `voteStatus` of 0.
 */
function CompletionVote({ milestone, onVote }: MilestoneProps) {
  const { text } = useTheme();
  const { ToastFail } = useToast();
  const { id: milestoneId, voteStatus, canVote } = milestone;
  const vote = () => {
    // Comes before the permission check, so a user who has voted is told so even if `canVote` is
    // now false. `isDefined` is used instead of a truth test because 0 is a value of its own here,
    // distinct from no vote.
    if (isDefined(voteStatus)) return ToastFail('您已投票，不能重复操作');
    // A missing `canVote` counts as no permission. The alert ends the attempt, and `onVote` is not
    // called.
    if (!canVote) {
      const okButton = { text: '确定', isLinearGradient: true };
      return MyAlert.alert('提示', '您没有里程碑操作权限', [okButton]);
    }
    const confirmStyles = {
      style: { backgroundColor: COLORS.primary },
      textStyle: { color: text.textColorPrimary },
    };
    // The vote goes out as `voteStatus` 1, completed, with `voteType` 4, the completion of a
    // milestone. The question, waiting text and success text travel with it, so the wording stays
    // here while `onVote` handles the process.
    return onVote({
      vote: { milestoneId, voteStatus: 1, voteType: 4 },
      question: [
        '确认完成',
        '确认完成里程碑吗？',
        { cancel: '取消', confirm: '完成', confirmStyles },
      ],
      waiting: '正在提交...',
      done: '操作成功',
    });
  };
  // After a vote the button is dimmed but not disabled: a press still reaches `vote`, which
  // answers with the toast. The tick appears for 1 alone.
  return (
    <Touchable
      touchMargin={8}
      onPress={vote}
      style={[
        styles.vote,
        { backgroundColor: `${voteStatus === 0 ? GREY : COLORS.primary}30` },
        isDefined(voteStatus) && styles.voted,
      ]}
    >
      {voteStatus === 1 && <SvgIcon name="selected" width={10} height={12} color="#FFFFFF" />}
      <ThemeAppText fontSize={12}>里程碑完成</ThemeAppText>
    </Touchable>
  );
}

/**
 * The dot's centre lies at 17 + 5 = 22, level with the middle of a title line: padding 12 plus
 * half of the line height 20. The 17 in `track` and the -17 in `line` belong together; changing
 * one leaves a gap before the next dot or an overlap.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  todo: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 14,
    backgroundColor: `${COLORS.secondary}1A`,
  },
  second: { marginTop: -1 },
  summary: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderLeftWidth: 4,
    borderRadius: 8,
    backgroundColor: COLORS.box,
  },
  grows: { flex: 1 },
  rate: { alignItems: 'flex-end' },
  entry: { flexDirection: 'row', gap: 8 },
  track: { width: 10, alignItems: 'center', paddingTop: 17 },
  dot: {
    width: 10,
    height: 10,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.primary,
  },
  core: { width: 4, height: 4, borderRadius: 2, backgroundColor: COLORS.secondary },
  // extends to the next dot
  line: {
    flexGrow: 1,
    width: 2,
    marginBottom: -17,
    backgroundColor: 'rgba(136, 91, 255, 0.3)',
  },
  milestone: { flex: 1, gap: 4, marginBottom: 4, padding: 12, borderRadius: 12 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  pill: { paddingHorizontal: 8, paddingVertical: 3, borderRadius: 10 },
  vote: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginTop: 4,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 16,
  },
  voted: { opacity: 0.5 },
});
