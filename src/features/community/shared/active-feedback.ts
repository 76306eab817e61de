import { create } from 'zustand';

type ActiveFeedback = {
  /** The card that shows its overlay: one in the whole app, and two cards may have the same article. */
  activeId: string | undefined;
  setActiveId: (id: string | undefined) => void;
};

export const useActiveFeedbackStore = create<ActiveFeedback>()(set => ({
  activeId: undefined,
  setActiveId: activeId => set({ activeId }),
}));
