import { ASSET_CODE_QEL } from '@/core/constants';
import { orDash } from '@/core/formats/numbers';
import { ThemeAppText } from '@/ui/theme/components';

/** Characters of an amount that needs smaller figures on a small phone. */
const LONG = 11;

/** What an order costs, in large figures. */
export function Amount({ value, fontSize }: { value: number; fontSize: number }) {
  const text = orDash(value);
  const size = text.length > LONG ? 22 : fontSize;
  return (
    <ThemeAppText fontSize={size} bold lineHeight={fontSize * 1.2} numberOfLines={1}>
      {text} <ThemeAppText fontSize={16}>{ASSET_CODE_QEL}</ThemeAppText>
    </ThemeAppText>
  );
}
