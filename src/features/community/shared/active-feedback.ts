import { create } from 'zustand';

type ActiveFeedback = {
  /** Card with an open feedback menu, of which there is one at most. Not an article: two cards may show the same. */
  activeId: string | undefined;
  setActiveId: (id: string | undefined) => void;
};

export const useActiveFeedbackStore = create<ActiveFeedback>()(set => ({
  activeId: undefined,
  setActiveId: activeId => set({ activeId }),
}));
