import { useId } from 'react';
import Svg, { Defs, Ellipse, RadialGradient } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

const LIGHTS = [
  { cx: 70, cy: 10, rx: 280, ry: 230, colors: ['#885BFF99', '#885BFF4D', '#885BFF00'] },
  { cx: 430, cy: 60, rx: 250, ry: 220, colors: ['#4A6BFF80', '#4A6BFF38', '#4A6BFF00'] },
  { cx: 260, cy: 170, rx: 230, ry: 150, colors: ['#7A5BFF40', '#7A5BFF1C', '#7A5BFF00'] },
];

/** Soft lights on the ground of the login pages, drawn for a width of 472 and a height of 480. */
export function LoginLights() {
  const id = useId();
  return (
    <Svg width="100%" height="100%" viewBox="0 0 472 480" preserveAspectRatio="none">
      <Defs>
        {LIGHTS.map(({ colors }, index) => (
          <RadialGradient key={index} id={`${id}${index}`}>
            {gradientStops(colors, [0, 0.45, 1])}
          </RadialGradient>
        ))}
      </Defs>
      {LIGHTS.map(({ colors: _, ...shape }, index) => (
        <Ellipse key={index} {...shape} fill={`url(#${id}${index})`} />
      ))}
    </Svg>
  );
}
