import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { MyAlert } from '@/core/overlays/alert';
import { EXPIRY_TIME } from '@/core/storage';
import { persisted, restore } from '@/core/stores/persistence';

type Stored = {
  /** The user has accepted the user agreement and the privacy policy. */
  isAgree: boolean;
  /** When, in epoch milliseconds. */
  agreeTime: number | null;
};

type LoginAgreement = Stored & {
  setIsAgree: (isAgree: boolean) => void;
  /** Forgets consent that was given too long ago. */
  checkAgreementValid: () => boolean;
};

const NONE: Stored = { isAgree: false, agreeTime: null };

/** Consent to the agreements, which holds for a week. */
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

/** Milliseconds in which the alert closes, with time to spare. */
const ALERT_CLOSE_MS = 350;

/** Nobody logs in without consent: whoever has not given it is asked, and then goes on. */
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
