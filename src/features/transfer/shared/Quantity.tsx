import { ThemeAppText } from '@/ui/theme/components';

type Props = { amount: string | number; fontSize?: number };

/** How much it is about, in large figures. */
export function Quantity({ amount, fontSize = 30 }: Props) {
  return (
    <ThemeAppText
      fontSize={fontSize}
      bold
      lineHeight={fontSize + 8}
      style={{ textAlign: 'center' }}
    >
      {amount}{' '}
      <ThemeAppText fontSize={16} bold>
        QEL
      </ThemeAppText>
    </ThemeAppText>
  );
}
