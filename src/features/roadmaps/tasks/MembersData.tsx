/*
 * Pages through the members of a task, one per page, with a counter such as "2/5" in the corner.
 * `index` is the shared state: the carousel reports a new page through `setIndex`, and the counter
 * is drawn from the same value.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { Carousel, SLOW_SETTLE } from '@/ui/widgets/Carousel';
import type { SubTaskMember } from '../shared/records';
import { MemberAvatar } from '../parts/Members';

/**
 * Avatar 36, gap 8 and figure boxes 54 add up to 98. Change it together with those sizes, since
 * the carousel hides what overflows.
 */
const HEIGHT = 98;

/** Carousel with the work that each member of a task has completed so far. */
export function MembersData({ members }: { members: readonly SubTaskMember[] }) {
  const [index, setIndex] = useState(0);
  // 64 is the padding of 16 on both sides of the panel and of the sheet's content around it. A
  // window 390 wide gives pages of 326, used for the step, the carousel and each item alike.
  const width = useWindowDimensions().width - 64;
  // The 'worklet' directive lets the animation library run this function on the UI thread, so it
  // may capture plain values such as `width` but not call ordinary component code.
  const look = (away: number) => {
    'worklet';
    return { transform: [{ translateX: away * width }] };
  };
  return (
    <View style={styles.panel}>
      <Carousel
        items={members}
        keyOf={({ userId }) => userId}
        step={width}
        index={index}
        onChange={setIndex}
        look={look}
        settle={SLOW_SETTLE}
        style={{ width, height: HEIGHT, overflow: 'hidden' }}
        renderItem={member => (
          <View style={{ width }}>
            <Member member={member} />
          </View>
        )}
      />
      <View style={styles.place}>
        <ThemeAppText fontSize={12} tone="accent">
          {`${index + 1}/${members.length} `}
        </ThemeAppText>
      </View>
    </View>
  );
}

function Member({ member }: { member: SubTaskMember }) {
  // Missing figures read as 0. `finishPercent` is already a percentage and is not multiplied by
  // 100. The labels double as React keys, so they must stay distinct.
  const figures = [
    ['完成率', `${member.finishPercent ?? 0}%`],
    ['完成路线图', member.finishRoadmapCount ?? 0],
    ['完成子项目', member.finishSubProjectCount ?? 0],
    ['完成里程碑', member.finishMilestoneCount ?? 0],
  ] as const;
  return (
    <View style={styles.member}>
      <View style={styles.name}>
        <MemberAvatar member={member} size={36} />
        <ThemeAppText numberOfLines={1} style={styles.shrinks}>
          {member.nickName}
        </ThemeAppText>
      </View>
      <View style={styles.figures}>
        {figures.map(([label, value]) => (
          <View key={label} style={styles.figure}>
            <ThemeAppText fontSize={10} tone="secondary" numberOfLines={1} adjustsFontSizeToFit>
              {label}
            </ThemeAppText>
            <ThemeAppText bold tone="accent" numberOfLines={1} adjustsFontSizeToFit>
              {value}
            </ThemeAppText>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The `paddingRight` of 56 in `name` keeps a long nickname clear of the counter, which is
 * positioned absolutely in the same corner.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', padding: 16, borderRadius: 16, backgroundColor: '#0000005A' },
  place: {
    position: 'absolute',
    top: 12,
    right: 12,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: COLORS.raised,
  },
  member: { gap: 8 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 56 },
  shrinks: { flexShrink: 1 },
  figures: { flexDirection: 'row', gap: 6 },
  figure: {
    flex: 1,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 4,
    borderRadius: 8,
    backgroundColor: COLORS.raised,
  },
});
