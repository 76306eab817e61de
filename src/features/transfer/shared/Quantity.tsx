import { orDash, type Amount } from '@/core/formats/numbers';
import { ThemeAppText } from '@/ui/theme/components';

/** Characters of an amount that needs smaller figures on a small phone. */
const LONG = 12;

/** Never cut: what is left would read as another amount. */
export const figureSize = (text: string, fontSize: number) =>
  text.length > LONG ? Math.min(fontSize, 20) : fontSize;

type Props = { amount: Amount; fontSize?: number };

/** How much it is about, in large figures. */
export function Quantity({ amount, fontSize = 30 }: Props) {
  const figure = orDash(amount);
  return (
    <ThemeAppText
      fontSize={figureSize(figure, fontSize)}
      bold
      lineHeight={fontSize + 8}
      numberOfLines={1}
      adjustsFontSizeToFit
      style={{ textAlign: 'center' }}
    >
      {figure}{' '}
      <ThemeAppText fontSize={16} bold>
        QEL
      </ThemeAppText>
    </ThemeAppText>
  );
}
