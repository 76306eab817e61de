import { useEffect, useEffectEvent, useId, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Path } from 'react-native-svg';
import { useStack } from '@/core/navigation/navigation';
import type { PellorunTrainingStatus } from '@/features/game/api';
import { Button } from '@/ui/buttons/Button';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { gradientStops } from '@/ui/decorations/gradient';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { useSize } from '@/ui/use-size';
import { Dog } from '@/features/game/shared/GameFigures';
import { Landscape } from '@/features/game/shared/Landscape';
import { pointOn, spriteOn, stepOf, TRACK_RISE, type Size } from './training';

const TEN_MINUTES_MS = 600_000;
const MILESTONES = [0.2, 0.5, 0.8];
/** Windows narrower than this have a smaller status text, so that it fits on one line. */
const NARROW = 360;
const TRACK_HEIGHT = 80;
const SPRITE = 68;

/** These texts exist only in Chinese; the rest of the section is translated. */
const TEXTS = {
  done: '已完成训练，可前往游戏查看最新状态',
  before: '训练散步中，将于',
  after: '后结束',
  more: '查看详情',
} as const;

type Props = {
  trainData: PellorunTrainingStatus;
  /** Called once when the training has finished, even if it had before. */
  onComplete: () => void;
  duration?: number;
};

/** Countdown of a training, with a dog walking along a track. */
export function GameProgressSection({ trainData, onComplete, duration = TEN_MINUTES_MS }: Props) {
  const { push } = useStack();
  const fontSize = useWindowDimensions().width < NARROW ? 11 : 12;
  const { primary } = useTheme();
  const start = Number(trainData.startTime) || 0;
  const [{ progress, countdown }, setStep] = useState({ progress: 0, countdown: '00:00:00' });

  const complete = useEffectEvent(() => onComplete());
  useEffect(() => {
    if (!start) return undefined;
    let timer: ReturnType<typeof setInterval> | undefined;
    const update = () => {
      const step = stepOf(start, duration, Date.now());
      setStep(step);
      if (step.progress < 1) return false;
      clearInterval(timer);
      complete();
      return true;
    };
    if (!update()) timer = setInterval(update, 1000);
    return () => clearInterval(timer);
  }, [start, duration]);

  return (
    <RadialGradientCard containerStyle={styles.card}>
      <View style={styles.head}>
        <View style={styles.face}>
          <Landscape name="violet" />
          <View>
            <Dog width={46} height={55} />
          </View>
        </View>
        <View style={styles.words}>
          <View style={styles.line}>
            <ThemeAppText fontSize={16} bold numberOfLines={1} style={styles.name}>
              {trainData.projectName}
            </ThemeAppText>
            <Button
              onPress={() => push('UnityWebGL')}
              type="primary"
              style={[styles.more, { backgroundColor: primary }]}
              textStyle={{ fontSize: 12 }}
            >
              {TEXTS.more}
            </Button>
          </View>
          <ThemeAppText fontSize={fontSize} tone="secondary" numberOfLines={2}>
            {progress >= 1 ? (
              TEXTS.done
            ) : (
              <>
                {TEXTS.before}{' '}
                <ThemeAppText fontSize={fontSize} bold>
                  {countdown}
                </ThemeAppText>{' '}
                {TEXTS.after}
              </>
            )}
          </ThemeAppText>
        </View>
      </View>
      <Track progress={progress} />
    </RadialGradientCard>
  );
}

/** Curved track with milestones. */
function Track({ progress }: { progress: number }) {
  const id = useId();
  const [size, measure] = useSize();
  const { width, height } = size;
  const end = height + TRACK_RISE;
  const trackPath = `M-10 ${end}Q${width / 2} 60 ${width + 10} ${end}`;
  const sprite = spriteOn(size, progress);
  const runs = progress >= 0.2 && progress <= 0.82;

  return (
    <View onLayout={measure}>
      <View style={styles.track}>
        <Landscape name="night" />
      </View>
      {width > 0 && (
        <View style={[styles.canvas, { height: end }]}>
          <Svg width={width} height={end}>
            <Defs>
              <LinearGradient
                id={`${id}a`}
                x1="0"
                y1={40}
                x2="0"
                y2={end}
                gradientUnits="userSpaceOnUse"
              >
                {gradientStops(['#606266FF', '#6E788000'])}
              </LinearGradient>
              <LinearGradient
                id={`${id}b`}
                x1="0"
                y1={40}
                x2="0"
                y2={end}
                gradientUnits="userSpaceOnUse"
              >
                {gradientStops(['#3D84FFFF', '#3D84FFFF', '#3D84FF00'])}
              </LinearGradient>
            </Defs>
            <Path
              d={trackPath}
              stroke={`url(#${id}a)`}
              strokeWidth={8}
              strokeLinecap="round"
              fill="none"
            />
            {progress > 0 && (
              <Path
                d={completedPath(size, progress)}
                stroke={`url(#${id}b)`}
                strokeWidth={8}
                strokeLinecap="round"
                fill="none"
              />
            )}
            {MILESTONES.map(place => {
              const { x, y } = pointOn(size, place);
              const reached = progress >= place;
              return [
                <Circle
                  key={`${place}a`}
                  cx={x}
                  cy={y}
                  r={10}
                  fill={reached ? 'rgba(61, 132, 255, 0.3)' : 'rgba(255, 255, 255, 0.2)'}
                />,
                <Circle
                  key={`${place}b`}
                  cx={x}
                  cy={y}
                  r={5}
                  fill={reached ? '#3D84FF' : '#DCDFE6'}
                />,
              ];
            })}
          </Svg>
          <View style={[styles.sprite, { left: sprite.left, top: sprite.top }]}>
            <Dog width={SPRITE * 0.83} height={SPRITE} runs={runs} />
          </View>
        </View>
      )}
    </View>
  );
}

/** SVG path of the completed part of the track. */
const completedPath = (size: Size, progress: number) =>
  Array.from({ length: 41 }, (_, step) => pointOn(size, (step / 40) * Math.min(progress, 1)))
    .map(({ x, y }, step) => `${step ? 'L' : 'M'}${x.toFixed(1)} ${y.toFixed(1)}`)
    .join('');

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 16, overflow: 'hidden' },
  head: { flexDirection: 'row', marginBottom: 16 },
  face: {
    width: 58,
    height: 58,
    marginRight: 16,
    borderRadius: 29,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  words: { flex: 1, minHeight: 46, justifyContent: 'space-between' },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  name: { flexShrink: 1 },
  more: { width: 86, height: 26, borderRadius: 16 },
  track: { height: TRACK_HEIGHT, borderRadius: 16, overflow: 'hidden' },
  canvas: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  sprite: { position: 'absolute', width: SPRITE, height: SPRITE, alignItems: 'center' },
});
