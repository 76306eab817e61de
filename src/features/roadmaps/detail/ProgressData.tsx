import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { ClipPath, Defs, Path } from 'react-native-svg';
import { fittingSize } from '@/ui/fitting-size';
import { ThemeAppText } from '@/ui/theme/components';
import { useSize } from '@/ui/use-size';
import type { RoadmapStatus } from '../shared/model';
import { filledPath, GRID, gridPath } from './progress-grid';

type Props = {
  title: string;
  /** Percent; undefined if it is unknown. */
  progress: number | undefined;
  color: string;
  status: RoadmapStatus;
};

/** Progress of the current stage, as a percentage and as a grid of icons that fills up. */
export function ProgressData({ title, progress, color, status }: Props) {
  const id = useId();
  const percent = Math.min(100, Math.max(0, progress ?? 0));
  const figure = progress === undefined ? '-' : `${percent}%`;
  const [{ width }, measure] = useSize();
  const path = gridPath(status);
  return (
    <View style={styles.row}>
      <View style={styles.figure} onLayout={measure}>
        <ThemeAppText bold>{title}</ThemeAppText>
        <ThemeAppText
          bold
          fontSize={width ? fittingSize(figure, width, 28) : 28}
          lineHeight={34}
          color={color}
          numberOfLines={1}
        >
          {figure}
        </ThemeAppText>
      </View>
      <View style={styles.grid}>
        <Svg
          width="100%"
          height={GRID.height}
          viewBox={`0 0 ${GRID.width} ${GRID.height}`}
          preserveAspectRatio="xMaxYMax meet"
          aria-hidden
        >
          <Defs>
            <ClipPath id={id}>
              <Path d={filledPath(status, percent)} />
            </ClipPath>
          </Defs>
          <Path d={path} fill={color} fillRule="evenodd" fillOpacity={0.2} />
          {percent > 0 && (
            <Path d={path} fill={color} fillRule="evenodd" clipPath={`url(#${id})`} />
          )}
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  figure: { flex: 3.5, gap: 6, marginRight: 8 },
  grid: { flex: 6.5, maxWidth: GRID.width, marginLeft: 'auto' },
});
