import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { MeasuredText } from '@/device/MeasuredText';
import type { MeasureResult } from '@/device/types/rendering';

export type MeasureRequest = {
  /** Key of the size in the results. */
  id: number | string;
  text: string;
  style: Pick<TextStyle, 'fontFamily' | 'fontWeight' | 'letterSpacing'> & {
    fontSize?: number;
    lineHeight?: number;
  };
  width: number;
};

type MeasureResults = Record<string, MeasureResult>;

type Batch = {
  number: number;
  requests: readonly MeasureRequest[];
  report: (id: number | string, size: MeasureResult) => void;
};

/** Timeout of the layout of a text. After it, the text counts as a single line, like an empty text. */
const MEASURE_TIMEOUT_MS = 1000;

/** Creates a measurer, which lays out texts in hidden views, one batch at a time. */
export const createMeasurer = () => {
  const store = createStore<{ batch: Batch | undefined }>(() => ({ batch: undefined }));
  let last: Promise<unknown> = Promise.resolve();
  let batches = 0;

  const measure = (requests: readonly MeasureRequest[]) =>
    new Promise<MeasureResults>(resolve => {
      const distinct = new Map(requests.map(request => [String(request.id), request]));
      const sizes = new Map<string, MeasureResult>();
      const finish = () => {
        store.setState({ batch: undefined });
        resolve(Object.fromEntries(sizes));
      };
      store.setState({
        batch: {
          number: ++batches,
          requests: [...distinct.values()],
          report: (id, size) => {
            if (sizes.has(String(id))) return;
            sizes.set(String(id), size);
            if (sizes.size === distinct.size) requestAnimationFrame(finish);
          },
        },
      });
    });

  return {
    store,
    measureBatch: async (requests?: readonly MeasureRequest[]): Promise<MeasureResults> => {
      if (!requests?.length) return {};
      const mine = last.then(() => measure(requests));
      last = mine;
      return mine;
    },
    /** Renders the hidden texts. It must be mounted for `measureBatch` to resolve. */
    MeasurerComponent: () => {
      const { batch } = useStore(store);
      if (!batch) return null;
      return (
        <View key={batch.number} style={styles.hidden} pointerEvents="none" aria-hidden>
          {batch.requests.map(request => (
            <MeasureText key={request.id} request={request} report={batch.report} />
          ))}
        </View>
      );
    },
  };
};

type MeasureTextProps = { request: MeasureRequest; report: Batch['report'] };

function MeasureText({ request, report }: MeasureTextProps) {
  const { id, text, style, width } = request;
  const { fontSize = 14, lineHeight = fontSize * 1.2 } = style;

  const isEmpty = !text.trim();

  const giveUp = useEffectEvent(() => report(id, { lineCount: 1, height: lineHeight }));
  useEffect(() => {
    const timer = setTimeout(() => giveUp(), isEmpty ? 0 : MEASURE_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [isEmpty]);

  if (isEmpty) return null;
  return (
    <MeasuredText text={text} width={width} style={style} onMeasured={size => report(id, size)} />
  );
}

const styles = StyleSheet.create({
  hidden: { position: 'absolute', top: 0, left: 0, right: 0, opacity: 0, zIndex: -9999 },
});
