import { useEffect, useEffectEvent, useState } from 'react';
import { Image, View } from 'react-native';
import { log } from '@/core/log';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { useTheme } from '@/ui/theme/theme';
import type { ChartRequest } from './chart-cache';
import { defaultImageData } from './default-picture';
import { chartRenderQueue } from './render-queue';

type Props = Omit<ChartRequest, 'backgroundColor'> & { backgroundColor?: string };

/** Small trend chart, displayed as an image that `GlobalChartRenderer` renders. */
export function OptimizedChart({ data, width, height, backgroundColor }: Props) {
  const { theme } = useTheme();
  const points = data.join();
  /** Identifies the chart, so that a recycled list row doesn't flash the chart of its previous record. */
  const name = `${points} ${width} ${height}`;
  const [drawn, setDrawn] = useState<{ name: string; address: string }>();
  const picture = drawn?.name === name ? drawn.address : undefined;

  const draw = useEffectEvent(() =>
    chartRenderQueue.renderChart({
      data,
      width,
      height,
      backgroundColor: backgroundColor ?? theme.backgroundColor2,
    }),
  );
  useEffect(() => {
    let current = true;
    const setPicture = (address: string) => current && setDrawn({ name, address });
    draw().then(setPicture, error => {
      log('Failed to render a chart', error);
      setPicture(defaultImageData);
    });
    return () => {
      current = false;
    };
  }, [name]);

  if (picture) {
    return <Image source={{ uri: picture }} resizeMode="repeat" style={{ width, height }} />;
  }
  const centred = { alignItems: 'center', justifyContent: 'center' } as const;
  return (
    <View style={{ width, height, backgroundColor: theme.backgroundColor2, ...centred }}>
      <WaveLoading size={Math.round(Math.min(width, height) * 0.4)} />
    </View>
  );
}
