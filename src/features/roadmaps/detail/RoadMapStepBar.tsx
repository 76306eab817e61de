import { LinearGradient } from 'expo-linear-gradient';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

type Props = {
  steps: readonly { title: string; subTitle: string }[];
  /** Index of the last step that has been reached; -1 for none. */
  currentIndex?: number;
  activeColor?: string;
  dotSize?: number;
  lineHeight?: number;
  /** Marks the second step, the fundraising, as failed. */
  isRaiseFailed?: boolean;
};

/** Row with the stages of a roadmap and the end date of each. */
export function RoadMapStepBar(props: Props) {
  const { steps, currentIndex = 0, activeColor = '#916BFF', isRaiseFailed } = props;
  const { dotSize = 12, lineHeight = 2 } = props;
  const last = steps.length - 1;
  const dot = { width: dotSize, height: dotSize, borderRadius: dotSize / 2 };
  return (
    <View style={styles.bar}>
      <View style={styles.row}>
        {steps.map(({ title }, place) => {
          const color = place <= currentIndex ? activeColor : `${activeColor}4A`;
          return (
            <Fragment key={title}>
              <View style={[dot, { backgroundColor: color }]} />
              {place < last && (
                <LinearGradient
                  colors={[color, `${activeColor}1A`, 'transparent']}
                  locations={[0, 0.99, 1]}
                  start={{ x: 0, y: 0 }}
                  end={{ x: 1, y: 0 }}
                  style={[styles.line, { height: lineHeight }]}
                />
              )}
            </Fragment>
          );
        })}
      </View>
      <View style={styles.row}>
        {steps.map(({ title, subTitle }, place) => {
          const tone = place <= currentIndex ? 'primary' : 'tertiary';
          return (
            <View key={title} style={place < last ? styles.label : styles.lastLabel}>
              <ThemeAppText bold tone={tone}>
                {title}
              </ThemeAppText>
              <ThemeAppText fontSize={12} tone={tone}>
                {subTitle}
              </ThemeAppText>
              {isRaiseFailed && place === 1 && (
                <ThemeAppText fontSize={12} color={COLORS.red}>
                  募集失败
                </ThemeAppText>
              )}
            </View>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  line: { flex: 1 },
  label: { flex: 1, gap: 4, alignSelf: 'flex-start' },
  lastLabel: { gap: 4, alignSelf: 'flex-start', alignItems: 'flex-end' },
});
