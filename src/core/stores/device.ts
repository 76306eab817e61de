import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { persisted, restore } from './persistence';

/** Which compressed builds of a page the device's web view can load. */
export type CompressionSupport = { gzip: boolean; brotli: boolean };

type Stored = {
  /** None while it is not known. */
  compressionSupport: CompressionSupport | null;
};

type DeviceStore = Stored & {
  _hasHydrated: boolean;
  setHasHydrated: (restored: boolean) => void;
  setCompressionSupport: (support: CompressionSupport | null) => void;
};

/** What the app has found out about this device. */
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
