import Svg, { Path } from 'react-native-svg';

/** Paths on a 10 × 10 grid, drawn dark on the colour of the status. */
const PATHS = {
  wait: 'M5 2.2V5.2L7 6.4',
  success: 'M2.2 5.2L4.3 7.2L7.8 3',
  fail: 'M2.8 2.8L7.2 7.2M7.2 2.8L2.8 7.2',
  partly: 'M2.6 5H7.4',
  warning: 'M5 2V5.6M5 7.9V8',
  submitted: 'M5 8.4V1.6M2.4 4.2L5 1.6L7.6 4.2',
  revoked: 'M3.9 2L2 3.9L3.9 5.8M2.2 3.9H5.9A1.9 1.9 0 0 1 5.9 7.7H3.6',
} as const;

export type StatusPictureName = keyof typeof PATHS;

export function StatusPicture({ name, size = 10 }: { name: StatusPictureName; size?: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 10 10" aria-hidden>
      <Path
        d={PATHS[name]}
        fill="none"
        stroke="#141826"
        strokeWidth={1.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
