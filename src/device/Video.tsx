import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent } from 'react';
import type { VideoProps } from './types';

/** Plays with the system's own controls, also while the phone is silent. */
export function Video({ address, onError, style }: VideoProps) {
  const player = useVideoPlayer(address, opened => {
    opened.audioMixingMode = 'doNotMix';
  });
  // a browser plays only what is on the page by then
  useEffect(() => player.play(), [player]);
  const fail = useEffectEvent((message: string) => onError?.(message));
  useEffect(() => {
    const subscription = player.addListener('statusChange', ({ status, error }) => {
      if (status === 'error') fail(error?.message ?? '');
    });
    return () => subscription.remove();
  }, [player]);
  return <VideoView player={player} nativeControls contentFit="contain" style={style} />;
}
