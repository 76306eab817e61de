import { StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { RadialGradientCanvas } from '@/ui/decorations/RadialGradientCanvas';
import { ThemeAppText } from '@/ui/theme/components';

const SELECTED = {
  colors: ['rgba(82, 55, 153, 1)', 'rgba(136, 91, 255, 1)'],
  positions: [0, 0.34],
};

type Props = {
  title: string;
  description: string;
  selected: boolean;
  disabled: boolean;
  onPress: () => void;
};

export function ChoiceCard({ title, description, selected, disabled, onPress }: Props) {
  return (
    <Touchable
      aria-selected={selected}
      disabled={disabled}
      onPress={onPress}
      style={[styles.container, disabled && styles.waiting]}
    >
      <RadialGradientCanvas containerStyle={styles.card} {...(selected && SELECTED)}>
        <ThemeAppText bold fontSize={16} lineHeight={22}>
          {title}
        </ThemeAppText>
        <ThemeAppText fontSize={12} lineHeight={18} tone={selected ? 'primary' : 'secondary'}>
          {description}
        </ThemeAppText>
      </RadialGradientCanvas>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  container: { width: '100%', marginBottom: 16 },
  waiting: { opacity: 0.45 },
  card: { gap: 4, paddingVertical: 20, paddingHorizontal: 20 },
});
