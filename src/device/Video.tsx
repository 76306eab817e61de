import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent } from 'react';
import type { VideoProps } from './types/rendering';

/** Video with the system's controls. It has sound even when the phone is muted. */
export function Video({ address, onError, style }: VideoProps) {
  const player = useVideoPlayer(address, opened => {
    opened.audioMixingMode = 'doNotMix';
  });
  // started in an effect, as browsers only play videos that are in the document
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
