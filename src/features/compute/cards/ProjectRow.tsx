import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MinioImage } from '@/media/images/MinioImage';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';

type Props = {
  name: string;
  /** Shown below the name. */
  note?: string;
  picture?: ReactNode;
  onPress: () => void;
};

/** Project in which a quota can be used. */
export function ProjectRow({ name, note, picture, onPress }: Props) {
  return (
    <Touchable onPress={onPress} style={styles.row}>
      {picture}
      <View style={styles.words}>
        <ThemeAppText bold fontSize={13} lineHeight={18} numberOfLines={2}>
          {name}
        </ThemeAppText>
        {note && (
          <ThemeAppText fontSize={11} lineHeight={16} color="#8E95A6">
            {note}
          </ThemeAppText>
        )}
      </View>
      <SvgIcon name="right-arrow" width={6} height={11} color="#A9ADBA" />
    </Touchable>
  );
}

/** Placeholder for a missing project icon. */
export function QelTile({ children }: { children?: ReactNode }) {
  return (
    <LinearGradient
      colors={['#875CFF', '#45309E']}
      start={{ x: 0, y: 0 }}
      end={children ? { x: 0, y: 1 } : { x: 1, y: 0 }}
      style={[styles.tile, !children && styles.plain]}
    >
      {children && (
        <ThemeAppText bold fontSize={10} lineHeight={14} tone="inverse">
          {children}
        </ThemeAppText>
      )}
    </LinearGradient>
  );
}

export function ProjectPicture({ icon }: { icon?: string }) {
  if (!icon) return <QelTile />;
  return (
    <MinioImage
      uri={icon}
      width={40}
      height={40}
      containerStyle={[styles.plain, styles.picture]}
      errorFallback={<QelTile />}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.05)',
  },
  words: { flex: 1, gap: 2 },
  tile: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
  },
  picture: { flexShrink: 0 },
  plain: { borderRadius: 8, overflow: 'hidden' },
});
