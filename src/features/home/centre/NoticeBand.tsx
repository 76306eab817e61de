import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

type Props = {
  title: string;
  text: string;
  button: string;
  onPress: () => void;
  /** Shown next to the title. */
  status?: ReactNode;
};

/** Urgent notice with a button, across the full width. */
export function NoticeBand({ title, text, button, onPress, status }: Props) {
  return (
    <View style={styles.ground}>
      <View style={styles.band}>
        <View style={styles.badge}>
          <SvgIcon name="report" size={14} color="#FFE77E" />
        </View>
        <View style={styles.words}>
          <View style={styles.title}>
            <ThemeAppText bold>{title}</ThemeAppText>
            {status}
          </View>
          <ThemeAppText fontSize={12}>{text}</ThemeAppText>
        </View>
        <Touchable onPress={onPress} style={styles.button}>
          {/* white text is hardly readable on this yellow */}
          <ThemeAppText fontSize={12} color={COLORS.page}>
            {button}
          </ThemeAppText>
        </Touchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { marginBottom: 16, backgroundColor: COLORS.box },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: '#FFE77E',
    backgroundColor: 'rgba(255, 231, 126, 0.2)',
  },
  badge: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFE77E30',
  },
  words: { flex: 1, gap: 4 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  button: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 14,
    backgroundColor: '#ECB34D',
  },
});
