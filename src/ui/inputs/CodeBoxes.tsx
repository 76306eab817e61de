import { StyleSheet, View } from 'react-native';
import { CODE_LENGTH } from '@/ui/keypad/code-keys';
import { SecretView } from '@/ui/SecretView';
import { ThemeAppText } from '@/ui/theme/components';

type Props = {
  code: string;
  /** Width and height of a box. Boxes shrink if there is not enough room. */
  size?: number;
  /** Shows dots instead of digits. */
  secret?: boolean;
};

/** Read-only boxes for the digits typed on a keypad. */
export function CodeBoxes({ code, size = 50, secret }: Props) {
  return (
    <SecretView>
      <View style={styles.row} accessible accessibilityLabel={`${code.length}/${CODE_LENGTH}`}>
        {Array.from({ length: CODE_LENGTH }, (_, place) => (
          <View key={place} style={[styles.box, { width: size }]}>
            {place < code.length &&
              (secret ? (
                <View style={styles.dot} />
              ) : (
                <ThemeAppText fontSize={20} bold color="#FFFFFF">
                  {code[place]}
                </ThemeAppText>
              ))}
          </View>
        ))}
      </View>
    </SecretView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingHorizontal: 16 },
  box: {
    flexShrink: 1,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: '#FFFFFF' },
});
