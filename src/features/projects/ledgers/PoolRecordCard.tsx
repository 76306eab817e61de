import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { orDash, type Amount } from '@/core/formats/numbers';
import { browserStyle } from '@/device/browser-style';
import { fittingSize } from '@/ui/fitting-size';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { ProjectPicture } from '../ProjectPicture';

const MAX_VALUE_LENGTH = 30;

/** Width taken by the margins and the unit. */
const RESERVED_WIDTH = 110;

type InfoColProps = {
  label: string;
  value: string | number | null | undefined;
  /** Fills only the left half of the card, unless the value needs more. */
  half?: boolean;
};

/** Line with a label and its value. */
export function InfoCol({ label, value, half }: InfoColProps) {
  const text = value === null || value === undefined || value === '' ? '-' : String(value);
  return (
    <View style={[styles.row, half && styles.half]}>
      <ThemeAppText fontSize={12} lineHeight={18} style={styles.label}>
        {label}
      </ThemeAppText>
      <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" style={styles.value}>
        {text.length > MAX_VALUE_LENGTH ? `${text.slice(0, MAX_VALUE_LENGTH)}...` : text}
      </ThemeAppText>
    </View>
  );
}

type Props = {
  name: string | null | undefined;
  userId: string;
  hasPicture?: boolean;
  /** Type or status of the record: right after the name, or at the end of the line if there is a picture. */
  mark?: ReactNode;
  sign?: '+' | '-';
  amount: Amount;
  /** Lines above the divider. */
  children: ReactNode;
  /** Lines below the divider. */
  footer: ReactNode;
};

/** Card of a pool record with its user, amount and details. */
export function PoolRecordCard(props: Props) {
  const { name, userId, hasPicture, mark, sign = '', amount, children, footer } = props;
  const { bg } = useTheme();
  const { width } = useWindowDimensions();
  const exact = orDash(amount);
  const figure = exact === '-' ? exact : sign + exact;
  return (
    <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <View style={styles.head}>
        {hasPicture && <ProjectPicture name="recharged" size={14} />}
        <ThemeAppText
          bold
          lineHeight={20}
          numberOfLines={1}
          style={hasPicture ? styles.fill : styles.name}
        >
          {`${name || '--'}(${userId})`}
        </ThemeAppText>
        {mark}
      </View>
      <ThemeAppText bold fontSize={fittingSize(figure, width - RESERVED_WIDTH, 22)} lineHeight={30}>
        {figure}
        <ThemeAppText bold>{` ${ASSET_CODE_QEL}`}</ThemeAppText>
      </ThemeAppText>
      <View style={styles.rows}>{children}</View>
      <View style={[styles.divider, { backgroundColor: bg.bgColorTertiary }]} />
      <View style={styles.rows}>{footer}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, padding: 16, borderRadius: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  name: { flexShrink: 1 },
  rows: { gap: 6 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  half: { minWidth: '50%', alignSelf: 'flex-start' },
  label: { flexShrink: 0 },
  value: { flexShrink: 1, textAlign: 'right', ...browserStyle({ wordBreak: 'break-all' }) },
  divider: { height: StyleSheet.hairlineWidth },
});
