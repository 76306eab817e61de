import { ASSET_CODE_QEL } from '@/core/constants';
import { orDash } from '@/core/formats/numbers';
import { ThemeAppText } from '@/ui/theme/components';

const LARGE_FONT_MAX_LENGTH = 11;

/** Price of an order, in large digits. */
export function Amount({ value, fontSize }: { value: number; fontSize: number }) {
  const text = orDash(value);
  const size = text.length > LARGE_FONT_MAX_LENGTH ? 22 : fontSize;
  return (
    <ThemeAppText fontSize={size} bold lineHeight={fontSize * 1.2} numberOfLines={1}>
      {text} <ThemeAppText fontSize={16}>{ASSET_CODE_QEL}</ThemeAppText>
    </ThemeAppText>
  );
}
