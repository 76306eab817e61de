import { useId } from 'react';
import Svg, { Defs, Ellipse, RadialGradient } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

const LIGHTS = [
  { cx: 70, cy: 10, rx: 280, ry: 230, color: '#885BFF', opacity: 0.6 },
  { cx: 430, cy: 60, rx: 250, ry: 220, color: '#4A6BFF', opacity: 0.5 },
  { cx: 260, cy: 170, rx: 230, ry: 150, color: '#7A5BFF', opacity: 0.25 },
];

/** Opacities from the centre of a light to its edge, in hexadecimal. */
const FADING = ['FF', 'B8', '66', '26', '08', '00'];

/** Soft lights in the background of the login pages. */
export function LoginLights() {
  const id = useId();
  return (
    <Svg width="100%" height="100%" viewBox="0 0 472 480" preserveAspectRatio="none">
      <Defs>
        {LIGHTS.map(({ color }, index) => (
          <RadialGradient key={index} id={`${id}${index}`}>
            {gradientStops(FADING.map(opacity => color + opacity))}
          </RadialGradient>
        ))}
      </Defs>
      {LIGHTS.map(({ color: _, ...shape }, index) => (
        <Ellipse key={index} {...shape} fill={`url(#${id}${index})`} />
      ))}
    </Svg>
  );
}
