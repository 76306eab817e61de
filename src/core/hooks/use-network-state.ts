import { useEffect, useState } from 'react';
import { network } from '@/device/network';
import type { NetworkState } from '@/device/types/system';

/** Current network state. Empty until the system first reports it. */
export function useNetworkState(): Partial<NetworkState> {
  const [state, setState] = useState<Partial<NetworkState>>({});
  useEffect(() => network.subscribe(setState), []);
  return state;
}
