import { orDash, type Amount } from '@/core/formats/numbers';
import { ThemeAppText } from '@/ui/theme/components';

type Props = { amount: Amount; fontSize?: number };

/** QEL amount in large digits. They shrink to fit, because a truncated amount would look like another one. */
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
