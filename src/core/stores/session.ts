import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { getUserEmail, getUserPhoneNumber, type UserRecord } from '@/core/api/user';
import { connectSession } from '@/core/request/request';
import { forgetSharedRequests } from '@/core/request/shared-requests';
import type { ApiResult } from '@/core/request/result';
import { PostHog } from '@/core/services/analytics';
import { JPushService } from '@/core/services/push';
import { secureStorage } from '@/device/secure-storage';
import { isRestoreOver, persisted, restore } from './persistence';
import { useUserSettings } from './settings';

/** Removes document and account numbers, which must not be stored on the device. */
const withoutDocuments = ({ idCardNumber, bankAccountNumber, ...user }: UserRecord): UserRecord =>
  user;

type Stored = {
  user: UserRecord | null;
  phone: string;
  email: string;
  permissions: unknown[];
  isFirstRegister: boolean;
  /** Whether the identity is verified, by documents or by network identity. */
  isVerified: boolean;
};

type Credentials = {
  /** Bearer token; empty if logged out. */
  token: string;
  /** Stored, but never sent: there is no refresh, an expired login ends with HTTP status 401. */
  refreshToken: string;
};

type Session = Stored &
  Credentials & {
    /** True once the stored state has been restored, or restoring failed. */
    _hasHydrated: boolean;
    setHasHydrated: (restored: boolean) => void;
    updateToken: (token: string, refreshToken: string) => void;
    getUser: () => UserRecord | null;
    updateUser: (user: UserRecord) => void;
    updatePhone: (phone: string) => void;
    updateEmail: (email: string) => void;
    updateFirstRegister: (isFirstRegister: boolean) => void;
    fetchUserEmail: () => Promise<string>;
    fetchUserPhoneNumber: () => Promise<string>;
    getToken: () => string;
    getRefreshToken: () => string;
    logout: () => Promise<true>;
  };

const loggedOut: Stored & Credentials = {
  token: '',
  refreshToken: '',
  user: null,
  phone: '',
  email: '',
  permissions: [],
  isFirstRegister: false,
  isVerified: false,
};

const CREDENTIALS = { token: 'access-token', refreshToken: 'refresh-token' } as const;

const readCredentials = (): Credentials => ({
  token: secureStorage.getItem(CREDENTIALS.token) ?? '',
  refreshToken: secureStorage.getItem(CREDENTIALS.refreshToken) ?? '',
});

const writeCredentials = (credentials: Credentials) => {
  try {
    for (const field of ['token', 'refreshToken'] as const) {
      if (credentials[field]) secureStorage.setItem(CREDENTIALS[field], credentials[field]);
      else secureStorage.removeItem(CREDENTIALS[field]);
    }
  } catch (error) {
    console.warn('Failed to store the login:', error);
  }
};

/** Login and profile of the current user. */
export const useUserInfo = create<Session>()(
  persist(
    (set, get) => {
      /** Loads the phone number or e-mail address into the store, unless the login has changed during the request. */
      const fetchAccount = async (
        field: 'phone' | 'email',
        call: () => Promise<ApiResult<string>>,
      ) => {
        const { token } = get();
        const [, account] = await call();
        if (!account || get().token !== token) return '';
        set({ [field]: account });
        return account;
      };

      return {
        ...loggedOut,
        _hasHydrated: false,
        setHasHydrated: restored => set({ _hasHydrated: restored }),
        updateToken: (token, refreshToken) => {
          forgetSharedRequests();
          set({ token, refreshToken });
          writeCredentials({ token, refreshToken });
        },
        getUser: () => get().user,
        updateUser: user =>
          set({ user, isVerified: user.isCertified === 1 || user.isNetCardCertified === 1 }),
        updatePhone: phone => set({ phone }),
        updateEmail: email => set({ email }),
        updateFirstRegister: isFirstRegister => set({ isFirstRegister }),
        fetchUserEmail: () => fetchAccount('email', getUserEmail),
        fetchUserPhoneNumber: () => fetchAccount('phone', getUserPhoneNumber),
        getToken: () => get().token,
        getRefreshToken: () => get().refreshToken,
        logout: async () => {
          JPushService.deleteAlias();
          forgetSharedRequests();
          set(loggedOut);
          writeCredentials(loggedOut);
          useUserSettings.getState().resetSettings();
          PostHog.reset();
          return true;
        },
      };
    },
    {
      skipHydration: true,
      name: 'user-storage',
      storage: persisted<Stored>(),
      partialize: ({ user, phone, email, permissions, isFirstRegister, isVerified }) => ({
        user: user && withoutDocuments(user),
        phone,
        email,
        permissions,
        isFirstRegister,
        isVerified,
      }),
      merge: (stored, initial) => {
        // keep a login that happened before the stored state was read
        if (initial.token) return initial;
        const restored = { ...initial, ...(stored as Stored | undefined) };
        // iOS keeps the credentials of a deleted app: ignore them if there is no stored user
        return restored.user ? { ...restored, ...readCredentials() } : restored;
      },
      onRehydrateStorage: initial => (_, error) => {
        if (error) console.warn('UserInfo hydration failed:', error);
        if (isRestoreOver(error)) initial.setHasHydrated(true);
      },
    },
  ),
);

restore(useUserInfo);

/** Returns a function that checks whether the login is still the same, for use after a request. */
export const createLoginCheck = () => {
  const { token } = useUserInfo.getState();
  return () => useUserInfo.getState().token === token;
};

connectSession({
  token: () => useUserInfo.getState().token,
  logout: () => useUserInfo.getState().logout(),
});
