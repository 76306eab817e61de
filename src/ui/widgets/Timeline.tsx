import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';

export type TimelineItem = {
  /** Replaces the round marker. */
  icon?: ReactNode;
  title?: string;
  /** Shown next to the title. */
  desc?: string;
  content?: ReactNode;
};

type Props = {
  /** Index of the last step that has been reached. */
  index?: number;
  items: readonly TimelineItem[];
  size?: number;
  activeColor?: string;
  inactiveColor?: string;
};

const FADED = 'rgba(196, 164, 255, 0.1)';

/** Vertical list of steps, connected by a line. */
export function Timeline(props: Props) {
  const { primary } = useTheme();
  const { index, items, size = 16, activeColor = primary, inactiveColor = '#d8d8d8' } = props;
  const isReached = (place: number) => index !== undefined && place <= index;
  return items.map(({ icon, title, desc, content }, place) => {
    const color = isReached(place) ? activeColor : inactiveColor;
    const lineColor = index && place < index ? activeColor : COLORS.textTertiary;
    return (
      <View key={place} style={styles.row}>
        <View style={styles.markers}>
          {icon ?? (
            <View style={[styles.marker, circle(size), { backgroundColor: `${color}6A` }]}>
              <View style={[circle(size / 2), { backgroundColor: color }]} />
            </View>
          )}
          {place < items.length - 1 && (
            <LinearGradient
              colors={[lineColor, lineColor, FADED, 'transparent']}
              locations={[0, 0.7, 0.99, 1]}
              style={styles.line}
            />
          )}
        </View>
        <View style={styles.texts}>
          <View style={styles.header}>
            {title && (
              <ThemeAppText bold fontSize={16} lineHeight={22} style={styles.title}>
                {title}
              </ThemeAppText>
            )}
            {desc && (
              <ThemeAppText tone="secondary" lineHeight={20}>
                {desc}
              </ThemeAppText>
            )}
          </View>
          {content !== undefined && (
            <View style={styles.content}>
              {typeof content === 'string' ? (
                <ThemeAppText lineHeight={20}>{content}</ThemeAppText>
              ) : (
                content
              )}
            </View>
          )}
        </View>
      </View>
    );
  });
}

const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  markers: { alignItems: 'center' },
  marker: { alignItems: 'center', justifyContent: 'center' },
  // browsers don't draw lines thinner than a pixel
  line: { flex: 1, width: Math.max(0.6, StyleSheet.hairlineWidth) },
  texts: { flex: 1 },
  header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: 6 },
  title: { flexShrink: 1 },
  content: { minHeight: 60, paddingVertical: 12 },
});
