import type { ScreenEntry } from '@/core/navigation/screens';

export const systemScreens: readonly ScreenEntry[] = [
  { name: 'Preference', getComponent: () => require('./preference/Preference').Preference },
  { name: 'PrivacyPolicy', getComponent: () => require('./web-pages/PrivacyPolicy').PrivacyPolicy },
  { name: 'AboutUs', getComponent: () => require('./about/AboutUs').AboutUs },
  { name: 'Webview', getComponent: () => require('./web-pages/Webview').Webview },
  { name: 'LibreChat', getComponent: () => require('./web-pages/LibreChat').LibreChat },
  { name: 'ScanCode', getComponent: () => require('./scan/ScanCode').ScanCode },
  { name: 'ScanCodeSignIn', getComponent: () => require('./scan/ScanCode').ScanCodeSignIn },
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
  { name: 'VideoPlay', getComponent: () => require('./videos/VideoPlay').VideoPlay },
  { name: 'ConfirmLogin', getComponent: () => require('./scan/ConfirmLogin').ConfirmLogin },
  {
    name: 'Notification',
    getComponent: () => require('./notifications/Notification').Notification,
  },
  {
    name: 'FrequentlyAskedQuestions',
    getComponent: () => require('./help/home/FrequentlyAskedQuestions').FrequentlyAskedQuestions,
  },
  {
    name: 'FaqCategoryDetail',
    getComponent: () => require('./help/category/FaqCategoryDetail').FaqCategoryDetail,
  },
  {
    name: 'FaqArticleDetail',
    getComponent: () => require('./help/article/FaqArticleDetail').FaqArticleDetail,
  },
  { name: 'FaqSearch', getComponent: () => require('./help/search/FaqSearch').FaqSearch },
];
