/*
 * Shows RequestView for several outcomes of a request, one box each. Reader passes a call from
 * ANSWERS to useRequest and gives the resulting request to RequestView, together with a function
 * that renders the names.
 */
import { View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import type { ApiResult } from '@/core/request/result';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

type Answer = ApiResult<string[]>;

/**
 * Each answer is an [error, data] pair, with null as the error on success. As module constants the
 * calls keep their identity between renders.
 */
const ANSWERS: Readonly<Record<string, () => Promise<Answer>>> = {
  // Never settles, so the request stays pending for good.
  loading: () => new Promise(() => {}),
  failed: async () => [{ code: 500, msg: '服务器错误，请稍后重试' }, undefined],
  'failed without a message': async () => [{}, undefined],
  empty: async () => [null, []],
  content: async () => [null, ['QEL', 'PoW']],
};

export function Requests() {
  return Object.entries(ANSWERS).map(([name, answer]) => (
    <View key={name} style={{ height: 240, borderWidth: 1, borderColor: COLORS.raised }}>
      <Reader call={answer} />
    </View>
  ));
}

function Reader({ call }: { call: () => Promise<Answer> }) {
  const request = useRequest(call);
  return (
    <RequestView request={request}>
      {names => <ThemeAppText>{names.join(', ')}</ThemeAppText>}
    </RequestView>
  );
}
