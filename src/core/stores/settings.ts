import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { getOrderPreference, getUserTotpInfo, type TradePreferences } from '@/core/api/user';
import { isRestoreOver, persisted, restore } from './persistence';

export type AppPreference = 'product' | 'game' | 'all';

export type SecuritySettings = {
  /** Whether an authenticator app is linked to the account. */
  totpEnabled: boolean;
  loginTotpEnabled: boolean;
  payTotpEnabled: boolean;
  enableTotp?: boolean;
};

type Stored = {
  isAgreePrivacy: boolean;
  appPreference: AppPreference | null;
  tradeSettings: TradePreferences;
  securitySettings: SecuritySettings;
};

type Settings = Stored & {
  _hasHydrated: boolean;
  setHasHydrated: (restored: boolean) => void;
  setIsAgreePrivacy: (agreed: boolean, then?: () => void) => void;
  setAppPreference: (preference: AppPreference | null, then?: () => void) => void;
  /** Resolves to whether the request succeeded. */
  loadTradeSettings: () => Promise<boolean>;
  loadSecuritySettings: () => SecuritySettings;
  updateTradeSettings: (settings: TradePreferences) => void;
  /** Resolves to whether the request succeeded. */
  checkTotpEnabledStatus: () => Promise<boolean>;
  setTotpEnableStatus: (settings: SecuritySettings) => void;
  updateSecuritySettings: (settings: SecuritySettings) => void;
  resetSettings: () => void;
};

const tradeDefaults = (): TradePreferences => ({
  orderType: 1,
  priceLimitStart: 1,
  orderTimeout: 1,
  limitPrompt: 1,
  marketPrompt: 1,
  cancelAllPrompt: 1,
  indicatorColor: 0,
  matchTone: 0,
  matchPrompt: 0,
});

const switchesOff = () => ({ totpEnabled: false, loginTotpEnabled: false, payTotpEnabled: false });

/** Merges the known fields of a response into the current settings. */
const readTradeSettings = (sent: Partial<TradePreferences>, kept: TradePreferences) => {
  const read = { ...kept };
  for (const name of Object.keys(tradeDefaults()) as (keyof TradePreferences)[]) {
    read[name] = sent[name] ?? kept[name];
  }
  return read;
};

/** User settings. Consent and `appPreference` are kept after a logout, trade and security settings are reset. */
export const useUserSettings = create<Settings>()(
  persist(
    (set, get) => ({
      isAgreePrivacy: false,
      appPreference: null,
      tradeSettings: tradeDefaults(),
      securitySettings: { ...switchesOff(), enableTotp: false },
      _hasHydrated: false,
      setHasHydrated: restored => set({ _hasHydrated: restored }),
      setIsAgreePrivacy: (isAgreePrivacy, then) => {
        set({ isAgreePrivacy });
        then?.();
      },
      setAppPreference: (appPreference, then) => {
        set({ appPreference });
        then?.();
      },
      loadTradeSettings: async () => {
        const known = get().tradeSettings;
        const [error, sent] = await getOrderPreference();
        // settings that were changed, or reset by a logout, during the request are kept
        if (sent && get().tradeSettings === known) {
          set({ tradeSettings: readTradeSettings(sent, known) });
        }
        return !error;
      },
      loadSecuritySettings: () => get().securitySettings,
      updateTradeSettings: tradeSettings => set({ tradeSettings }),
      checkTotpEnabledStatus: async () => {
        const known = get().securitySettings;
        const [error, switches] = await getUserTotpInfo();
        if (switches && get().securitySettings === known) {
          const { totpEnabled, loginTotpEnabled, payTotpEnabled } = switches;
          set({
            securitySettings: {
              totpEnabled: Boolean(totpEnabled),
              loginTotpEnabled: Boolean(loginTotpEnabled),
              payTotpEnabled: Boolean(payTotpEnabled),
            },
          });
        }
        return !error;
      },
      setTotpEnableStatus: securitySettings => set({ securitySettings }),
      updateSecuritySettings: securitySettings => set({ securitySettings }),
      resetSettings: () => set({ tradeSettings: tradeDefaults(), securitySettings: switchesOff() }),
    }),
    {
      skipHydration: true,
      name: 'user-settings-storage',
      storage: persisted<Stored>(),
      partialize: ({ isAgreePrivacy, appPreference, tradeSettings, securitySettings }) => ({
        isAgreePrivacy,
        appPreference,
        tradeSettings,
        securitySettings,
      }),
      merge: (stored, present) => {
        const restored = (stored ?? {}) as Partial<Stored>;
        return {
          ...present,
          ...restored,
          // keep consent that was given before the stored state was read
          isAgreePrivacy: present.isAgreePrivacy || (restored.isAgreePrivacy ?? false),
        };
      },
      onRehydrateStorage: initial => (_, error) => {
        if (isRestoreOver(error)) initial.setHasHydrated(true);
      },
    },
  ),
);

restore(useUserSettings);
