import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isPad } from '@/ui/decorations/isPad';

/** The design is 393 × 766 points. */
const DESIGN = { width: 393, height: 766 };

/** Minimum space above the sheet, where a tap closes it. */
const SPACE_ABOVE = 32;

/** Heights from which a limit order fits with normal spacing, and with dense spacing. */
const NORMAL_HEIGHT = 705;
const DENSE_HEIGHT = 610;

/** Height of the order sheet, and how its content is arranged so that all of it is visible. */
export const useSheetSize = () => {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const sheetHeight = isPad
    ? Math.min(DESIGN.height, height - 160)
    : Math.min((width * DESIGN.height) / DESIGN.width, height - top - SPACE_ABOVE);
  const isDense = sheetHeight - bottom < NORMAL_HEIGHT;
  return {
    sheetHeight,
    paddingBottom: Math.max(isDense ? 16 : 30, bottom + 10),
    isDense,
    /** Repeated and decorative parts are reduced as well. */
    isTiny: sheetHeight - bottom < DENSE_HEIGHT,
  };
};
