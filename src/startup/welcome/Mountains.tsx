import { useId } from 'react';
import { Circle, Defs, LinearGradient, Path } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

/** Ridges from back to front. `mist`: position of the second colour in the gradient, which looks like mist. */
const RIDGES = [
  {
    colors: ['#6E4FD6', '#A68CFFBF'],
    mist: 0.5,
    line: 'M-10 634C14 622 44 596 74 572C90 560 100 566 114 584C132 606 146 628 170 618C196 607 214 580 240 574C262 569 276 596 296 594C322 591 334 548 356 540C374 534 388 560 400 574V860H-10Z',
  },
  {
    colors: ['#4530A0', '#7B60E6'],
    mist: 0.55,
    line: 'M-10 666C10 670 30 690 58 688C88 686 104 640 132 624C150 614 164 634 184 656C204 678 226 682 252 672C282 660 302 622 328 620C352 618 376 664 400 676V860H-10Z',
  },
  {
    colors: ['#261D5E', '#3D2E8C'],
    mist: 0.7,
    line: 'M-10 724C26 716 44 684 76 682C108 680 124 726 162 734C206 742 228 694 270 690C312 686 350 738 400 726V860H-10Z',
  },
  {
    colors: ['#181833', '#0F1220'],
    mist: 1,
    line: 'M-10 790C50 764 96 766 150 782C206 796 262 764 312 760C350 758 380 772 400 784V860H-10Z',
  },
];

export function Mountains() {
  const id = useId();
  return (
    <>
      <Defs>
        {RIDGES.map(({ colors, mist }, index) => (
          <LinearGradient key={index} id={`${id}${index}`} x1="0" y1="0" x2="0" y2="1">
            {gradientStops(colors, [0, mist])}
          </LinearGradient>
        ))}
      </Defs>
      <Circle cx="232" cy="552" r="58" fill="#F4EEFF" fillOpacity={0.12} />
      <Circle cx="232" cy="552" r="36" fill="#F4EEFF" fillOpacity={0.75} />
      {RIDGES.map(({ line }, index) => (
        <Path key={index} d={line} fill={`url(#${id}${index})`} />
      ))}
    </>
  );
}
