import type { ScreenEntry } from '@/core/navigation/screens';

export const systemScreens: readonly ScreenEntry[] = [
  { name: 'Feedback', getComponent: () => require('./feedback/Feedback').Feedback },
  {
    name: 'FeedbackResult',
    getComponent: () => require('./feedback/FeedbackResult').FeedbackResult,
  },
  {
    name: 'FeedbackHistory',
    getComponent: () => require('./feedback/FeedbackHistory').FeedbackHistory,
  },
  {
    name: 'FeedbackDetail',
    getComponent: () => require('./feedback/FeedbackDetail').FeedbackDetail,
  },
];
