import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import type { RoadmapListItem } from '../shared/records';
import { BAR_HEIGHT, getStageLayout, STAGE_COLORS, type StageLayout } from './stages';
import type { Timeline } from './timeline';

const ROW_HEIGHT = 66;

/**
 * iOS renders a gradient into a bitmap of its size. A bar can be 40,000 points long, which is too large for a bitmap, so
 * a short gradient is stretched to the length of the bar.
 */
const GRADIENT_WIDTH = 100;

type Props = { item: RoadmapListItem; timeline: Timeline; onPress: () => void };

/** Row with the name of a roadmap and its stages on the timeline. */
export function GanttRoadMapItem({ item, timeline, onPress }: Props) {
  const stages = getStageLayout(item, timeline);
  const left = stages[0]?.left ?? timeline.today * timeline.cellWidth;
  return (
    <View style={styles.row}>
      <AppText numberOfLines={1} style={[styles.name, { left }]}>
        {item.roadmapName}
      </AppText>
      {stages.map(stage => (
        <Touchable
          key={stage.stage}
          accessibilityLabel={`${item.roadmapName} ${stage.label}`}
          onPress={onPress}
          style={[
            styles.stage,
            { left: stage.left, width: stage.width, backgroundColor: backgroundOf(stage) },
          ]}
        >
          <Stage {...stage} />
        </Touchable>
      ))}
    </View>
  );
}

const backgroundOf = ({ stage, isSmall, isReached }: StageLayout) =>
  isSmall && isReached ? STAGE_COLORS[stage][0] : `${STAGE_COLORS[stage][0]}7A`;

function Stage({ stage, isSmall, isReached, percent, label, width }: StageLayout) {
  const isFigure = isSmall || width < 80;
  const done = Math.max(5, (width * percent) / 100);
  return (
    <>
      {!isSmall && isReached && percent > 0 && (
        <View style={[styles.done, { width: done }]}>
          <LinearGradient
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            colors={STAGE_COLORS[stage]}
            style={[styles.gradient, { transform: [{ scaleX: done / GRADIENT_WIDTH }] }]}
          />
        </View>
      )}
      <AppText
        numberOfLines={1}
        style={[styles.label, isFigure && styles.figure, isSmall && styles.centred]}
      >
        {label}
      </AppText>
    </>
  );
}

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT },
  name: { position: 'absolute', top: 0, fontSize: 12, lineHeight: 16, color: '#FFFFFF' },
  stage: {
    position: 'absolute',
    top: (ROW_HEIGHT - BAR_HEIGHT) / 2,
    height: BAR_HEIGHT,
    borderRadius: BAR_HEIGHT / 2,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  done: {
    position: 'absolute',
    left: 0,
    top: 0,
    bottom: 0,
    overflow: 'hidden',
    borderRadius: BAR_HEIGHT / 2,
  },
  gradient: { width: GRADIENT_WIDTH, height: BAR_HEIGHT, transformOrigin: 'left' },
  label: {
    paddingHorizontal: 10,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: 'bold',
    color: '#FFFFFF',
  },
  figure: { fontSize: 8, lineHeight: 12 },
  centred: { paddingHorizontal: 0, textAlign: 'center' },
});
