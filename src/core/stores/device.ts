import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { persisted, restore } from './persistence';

/** Compression formats that the device's web view supports. */
export type CompressionSupport = { gzip: boolean; brotli: boolean };

type Stored = {
  /** `null` until it is detected. */
  compressionSupport: CompressionSupport | null;
};

type DeviceStore = Stored & {
  _hasHydrated: boolean;
  setHasHydrated: (restored: boolean) => void;
  setCompressionSupport: (support: CompressionSupport | null) => void;
};

/** Detected capabilities of this device. */
export const useDeviceStore = create<DeviceStore>()(
  persist(
    set => ({
      compressionSupport: null,
      _hasHydrated: false,
      setHasHydrated: restored => set({ _hasHydrated: restored }),
      setCompressionSupport: compressionSupport => set({ compressionSupport }),
    }),
    {
      name: 'device-storage',
      skipHydration: true,
      storage: persisted<Stored>(),
      partialize: ({ compressionSupport }) => ({ compressionSupport }),
      onRehydrateStorage: initial => () => initial.setHasHydrated(true),
    },
  ),
);

restore(useDeviceStore);
