import { useId } from 'react';
import Svg, { ClipPath, Defs, Path, Rect } from 'react-native-svg';
import { pictureAt, type StagePicture } from '../parts/stage-pictures';

/** Gap between two blocks, relative to the size of a block. */
const GAP = 0.3;

type Props = {
  picture: StagePicture;
  /** Size of a block. The blocks shrink if the row is too narrow for them. */
  size: number;
  color: string;
  whole: number;
  /** Filled fraction of the next block. */
  rest: number;
};

/** Progress bar of ten icons, filled from the left. */
export function ProgressBlocks({ picture, size, color, whole, rest }: Props) {
  const id = useId();
  const step = picture.size * (1 + GAP);
  const width = 10 * step - GAP * picture.size;
  const path = Array.from({ length: 10 }, (_, block) => pictureAt(picture, block * step, 0)).join(
    '',
  );
  return (
    <Svg
      width="100%"
      height={size}
      viewBox={`0 0 ${width} ${picture.size}`}
      preserveAspectRatio="xMinYMid meet"
      aria-hidden
    >
      <Defs>
        <ClipPath id={id}>
          <Rect width={whole * step + rest * picture.size} height={picture.size} />
        </ClipPath>
      </Defs>
      <Path d={path} fill={color} fillRule="evenodd" fillOpacity={0.2} />
      {whole + rest > 0 && (
        <Path d={path} fill={color} fillRule="evenodd" clipPath={`url(#${id})`} />
      )}
    </Svg>
  );
}
