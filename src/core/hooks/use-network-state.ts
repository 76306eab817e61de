import { useEffect, useState } from 'react';
import { network } from '@/device/network';
import type { NetworkState } from '@/device/types';

/** The connection, as long as the screen is open; nothing until the system has first reported it. */
export function useNetworkState(): Partial<NetworkState> {
  const [state, setState] = useState<Partial<NetworkState>>({});
  useEffect(() => network.subscribe(setState), []);
  return state;
}
