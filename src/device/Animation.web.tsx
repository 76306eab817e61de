import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { AnimationProps } from './types/rendering';

export function Animation({ animation, width, height, loop = true, style }: AnimationProps) {
  const frame = useRef<View>(null);

  useEffect(() => {
    let shown = true;
    let end = () => {};
    // loaded lazily, as the player is half the size of the rest of the first screen
    import('lottie-web/build/player/lottie_light').then(
      ({ default: player }) => {
        const container = frame.current;
        if (!shown || !(container instanceof Element)) return;
        const playing = player.loadAnimation({ container, animationData: animation, loop });
        end = () => playing.destroy();
      },
      () => {
        // without a network, the place of the animation stays empty
      },
    );
    return () => {
      shown = false;
      end();
    };
  }, [animation, loop]);

  return <View ref={frame} style={[{ width, height }, style]} />;
}
