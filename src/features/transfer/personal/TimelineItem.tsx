import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

const REACHED = COLORS.green;
const NOT_REACHED = '#D8D8D8';
const ICON_COLOR = COLORS.page;

type Props = {
  icon: ReactNode;
  title: string;
  desc: string;
  /** Text of a badge after the title. */
  status?: string;
  /** The step is reached. */
  active?: boolean;
  isLast?: boolean;
  /** Draws the line below as reached, even if the step itself is not. */
  lineActive?: boolean;
};

/** Step of a transfer, connected to the next one by a line. */
export function TimelineItem({ icon, title, desc, status, active, isLast, lineActive }: Props) {
  return (
    <View style={styles.row}>
      <View style={styles.column}>
        <View style={[styles.circle, { backgroundColor: active ? REACHED : NOT_REACHED }]}>
          {icon}
        </View>
        {!isLast && (
          <View
            style={[styles.line, { backgroundColor: active || lineActive ? REACHED : NOT_REACHED }]}
          />
        )}
      </View>
      <View style={[styles.content, !isLast && styles.apart]}>
        <View style={styles.title}>
          <ThemeAppText bold>{title}</ThemeAppText>
          {status && (
            <View style={styles.badge}>
              <ThemeAppText fontSize={11} color="#2EBD85">
                {status}
              </ThemeAppText>
            </View>
          )}
        </View>
        <ThemeAppText fontSize={13} tone="secondary">
          {desc}
        </ThemeAppText>
      </View>
    </View>
  );
}

export const PersonIcon = () => (
  <Svg width={12} height={13} viewBox="0 0 12 13" aria-hidden>
    <Path d="M6 6A3 3 0 1 0 6 0A3 3 0 0 0 6 6ZM0 13A6 5.5 0 0 1 12 13Z" fill={ICON_COLOR} />
  </Svg>
);

export const DocumentIcon = () => (
  <Svg width={14} height={11} viewBox="0 0 14 11" aria-hidden>
    <Path
      d="M1 0H13V11H1ZM3.5 3V4.4H10.5V3ZM3.5 6.2V7.6H8V6.2Z"
      fillRule="evenodd"
      fill={ICON_COLOR}
    />
  </Svg>
);

export const CheckIcon = () => (
  <Svg width={12} height={8} viewBox="0 0 12 8" aria-hidden>
    <Path
      d="M1 4L4.5 7L11 1"
      stroke={ICON_COLOR}
      strokeWidth="1.8"
      strokeLinecap="round"
      fill="none"
    />
  </Svg>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  column: { alignItems: 'center' },
  circle: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  line: { flex: 1, width: 1, marginVertical: 4 },
  content: { flex: 1, gap: 4 },
  apart: { paddingBottom: 24 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  badge: {
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: 4,
    backgroundColor: 'rgba(46, 189, 133, 0.2)',
  },
});
