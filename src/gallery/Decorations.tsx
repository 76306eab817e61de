import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Arrow } from '@/ui/decorations/Arrow';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { LinearGradientDivider } from '@/ui/decorations/LinearGradientDivider';
import { RadialGradientCanvas } from '@/ui/decorations/RadialGradientCanvas';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { LinearGradientBackground } from '@/ui/LinearGradientBackground';
import { Loading } from '@/ui/Loading';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

const DIRECTIONS = ['left', 'right', 'up', 'down'] as const;

export function Decorations() {
  const [tall, setTall] = useState(false);
  return (
    <>
      <Pressable accessibilityRole="button" onPress={() => setTall(!tall)}>
        <RadialGradientCanvas containerStyle={{ height: tall ? 220 : 110 }}>
          <ThemeAppText>RadialGradientCanvas: press to change its height</ThemeAppText>
        </RadialGradientCanvas>
      </Pressable>
      <RadialGradientCanvas
        colors={['rgba(253, 87, 73, 0.5)', 'rgba(0, 0, 0, 0)']}
        positions={[0, 0.5]}
      >
        <ThemeAppText>RadialGradientCanvas in custom colours</ThemeAppText>
      </RadialGradientCanvas>
      <RadialGradientCard color={COLORS.raised}>
        <ThemeAppText>RadialGradientCard on the third background</ThemeAppText>
      </RadialGradientCard>
      <LinearGradientDivider />
      <LinearGradientDivider direction="vertical" length={40} thickness={2} />
      <View style={styles.row}>
        {DIRECTIONS.map(direction => (
          <Arrow key={direction} direction={direction} />
        ))}
        <Arrow direction="right" size={22} strokeWidth={2} color={COLORS.primary} />
        {DIRECTIONS.map(direction => (
          <FillArrow key={direction} direction={direction} size={12} />
        ))}
      </View>
      <View style={styles.glow}>
        <LinearGradientBackground layout={{ width: 300, height: 200 }} />
      </View>
      <View style={styles.row}>
        <Loading />
        <Loading text="加载中..." />
        <Loading size={48} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  glow: { width: 300, height: 200 },
});
