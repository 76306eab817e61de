import { useId } from 'react';
import Svg, { Defs, LinearGradient, Path, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

/** Quotation mark behind the text of articles without pictures. */
export function QuoteMark({ color }: { color: string }) {
  const id = useId();
  return (
    <Svg width={48} height={39} viewBox="0 0 48 39" aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          {gradientStops([`${color}B0`, `${color}10`])}
        </LinearGradient>
      </Defs>
      <Path
        d="M18 2C8 6 2 14 2 25A9 9 0 1 0 11 17C11 12 14 9 20 6ZM43 2C33 6 27 14 27 25A9 9 0 1 0 36 17C36 12 39 9 45 6Z"
        fill={`url(#${id})`}
      />
    </Svg>
  );
}

/** Play symbol on cards of articles with a video. */
export function VideoMark() {
  return (
    <Svg width={32} height={22} viewBox="0 0 32 22" aria-hidden>
      <Rect width={32} height={22} rx={6} fill="#141826" fillOpacity={0.5} />
      <Path
        d="M13 6.6A.8.8 0 0 1 14.2 5.9L20.6 10.3A.8.8 0 0 1 20.6 11.7L14.2 16.1A.8.8 0 0 1 13 15.4Z"
        fill="#FFFFFF"
      />
    </Svg>
  );
}
