import { create } from 'zustand';

type ActiveFeedback = {
  /** Card with an open feedback menu. Not an article id, as two cards may show the same article. */
  activeId: string | undefined;
  setActiveId: (id: string | undefined) => void;
};

export const useActiveFeedbackStore = create<ActiveFeedback>()(set => ({
  activeId: undefined,
  setActiveId: activeId => set({ activeId }),
}));
