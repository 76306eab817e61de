import { Keyboard } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = { title: string; onPress: () => void; fontSize?: number; lineHeight: number };

/** The name of an agreement in the middle of a text. A press opens the agreement. */
export function AgreementLink({ title, onPress, ...size }: Props) {
  const { secondary } = useTheme();
  const open = () => {
    Keyboard.dismiss();
    onPress();
  };
  return (
    <ThemeAppText {...size} accessibilityRole="link" color={secondary} onPress={open}>
      {`《${title}》`}
    </ThemeAppText>
  );
}
