import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { MyAlert } from '@/core/overlays/alert';
import { EXPIRY_TIME } from '@/core/storage';
import { persisted, restore } from '@/core/stores/persistence';

type Stored = {
  /** The user has accepted the user agreement and the privacy policy. */
  isAgree: boolean;
  /** Time of the consent, in milliseconds since 1970. */
  agreeTime: number | null;
};

type LoginAgreement = Stored & {
  setIsAgree: (isAgree: boolean) => void;
  /** Returns whether the consent is still valid, and deletes an expired one. */
  checkAgreementValid: () => boolean;
};

const NONE: Stored = { isAgree: false, agreeTime: null };

/** Consent to the agreements, which is valid for a week. */
export const useLoginAgreementStore = create<LoginAgreement>()(
  persist(
    (set, get) => ({
      ...NONE,
      setIsAgree: isAgree => set(isAgree ? { isAgree, agreeTime: Date.now() } : NONE),
      checkAgreementValid: () => {
        const { isAgree, agreeTime } = get();
        if (!isAgree || !agreeTime) return false;
        if (Date.now() - agreeTime <= EXPIRY_TIME.WEEK) return true;
        set(NONE);
        return false;
      },
    }),
    {
      name: 'login-agreement-storage',
      skipHydration: true,
      storage: persisted<Stored>(),
      partialize: ({ isAgree, agreeTime }) => ({ isAgree, agreeTime }),
    },
  ),
);

restore(useLoginAgreementStore);

/** Time for the alert to close before the action starts. */
const ALERT_CLOSE_MS = 350;

/** Runs a login action. Without consent to the agreements, asks for it first. */
export const checkAgreement = (action: () => unknown) => {
  const { isAgree, setIsAgree } = useLoginAgreementStore.getState();
  if (isAgree) {
    action();
    return;
  }
  MyAlert.alert('common:title.tips', 'login:validation.agreeProtocolRequired', [
    { text: 'common:actions.close' },
    {
      text: 'common:actions.agree',
      isLinearGradient: true,
      onPress: () => {
        setIsAgree(true);
        setTimeout(action, ALERT_CLOSE_MS);
      },
    },
  ]);
};
