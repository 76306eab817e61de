import { useId } from 'react';
import Svg, { Defs, LinearGradient, Path, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

/** Outlines in a view box of 22 × 22. */
const PATHS = {
  /** An hourglass. */
  held: 'M7.5 5.5H14.5M7.5 16.5H14.5M8.5 5.5V7.6C8.5 9 11 9.8 11 11S8.5 13 8.5 14.4V16.5M13.5 5.5V7.6C13.5 9 11 9.8 11 11S13.5 13 13.5 14.4V16.5',
  /** An arrow into a tray. */
  recharged:
    'M11 5V12M8 9.4L11 12.4L14 9.4M6 13.5V15.5A1.2 1.2 0 0 0 7.2 16.7H14.8A1.2 1.2 0 0 0 16 15.5V13.5',
  /** A receipt with a tick. */
  writtenOff: 'M7 5.3H15V16.8L13 15.4L11 16.8L9 15.4L7 16.8ZM9 10.2L10.5 11.7L13.1 8.7',
  /** A gauge. */
  threshold: 'M5.6 14.4A5.9 5.9 0 1 1 16.4 14.4M11 12.4L13.4 9M5.6 16.8H16.4',
  /** A cube. */
  project: 'M11 5L16.2 8V14L11 17L5.8 14V8ZM5.8 8L11 11L16.2 8M11 11V17',
  /** A document. */
  paper: 'M7 5H12.6L15.2 7.6V17H7ZM9.3 10H12.9M9.3 13H12.9',
  /** A pointer. */
  experience: 'M7 6L16 9.6L12.2 11.3L10.5 15.2ZM12.4 12L16 15.8',
  team: 'M11 10.6A2.5 2.5 0 1 0 11 5.6A2.5 2.5 0 1 0 11 10.6ZM6.2 16.4C6.2 14 8.2 12.8 11 12.8S15.8 14 15.8 16.4',
} as const;

export type ProjectPictureName = keyof typeof PATHS;

/** Icon beside an amount or a section heading of a project. */
export function ProjectPicture({ name, size = 22 }: { name: ProjectPictureName; size?: number }) {
  const id = useId();
  return (
    <Svg width={size} height={size} viewBox="0 0 22 22" aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#885BFF8C', '#885BFF33'])}
        </LinearGradient>
      </Defs>
      <Rect width={22} height={22} rx={7} fill={`url(#${id})`} />
      <Path
        d={PATHS[name]}
        fill="none"
        stroke="#DCC8FF"
        strokeWidth={1.3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
