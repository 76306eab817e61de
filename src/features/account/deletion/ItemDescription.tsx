import { StyleSheet, View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

export type ItemDescriptionProps = {
  desc: string;
  /** Label of a button to the screen where the user can settle the item. */
  action?: string;
  onPress?: () => void;
};

/** Text of an item that must be settled before the deletion. */
export function ItemDescription({ desc, action, onPress }: ItemDescriptionProps) {
  const { secondary } = useTheme();
  return (
    <View style={styles.column}>
      <ThemeAppText tone="secondary" lineHeight={22}>
        {desc}
      </ThemeAppText>
      {action && (
        <Button
          rounded
          type="default"
          onPress={onPress}
          textStyle={{ fontSize: 12, color: secondary }}
        >
          {action}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 8 } });
