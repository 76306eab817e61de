import { orDash, type Amount } from '@/core/formats/numbers';
import { ThemeAppText } from '@/ui/theme/components';

type Props = { amount: Amount; fontSize?: number };

/** How much it is about, in large figures. They are never cut: what is left would read as another amount. */
export function Quantity({ amount, fontSize = 30 }: Props) {
  return (
    <ThemeAppText
      fontSize={fontSize}
      bold
      lineHeight={fontSize + 8}
      numberOfLines={1}
      adjustsFontSizeToFit
      style={{ textAlign: 'center' }}
    >
      {orDash(amount)}{' '}
      <ThemeAppText fontSize={16} bold>
        QEL
      </ThemeAppText>
    </ThemeAppText>
  );
}
