/** Texts of keys that screens use and no table holds. Once a table holds the key, its text shows. */
export const defaultTexts = {
  'common:actions.more': { zh: '更多', en: 'More' },
  'common:actions.replace': { zh: '更换', en: 'Replace' },
  'common:actions.retry': { zh: '重试', en: 'Retry' },
  'common:loading.deleting': { zh: '删除中...', en: 'Deleting...' },
  'common:loading.processing': { zh: '处理中...', en: 'Processing...' },
  'common:media.openDocument': { zh: '查看PDF文件', en: 'View PDF document' },
  'common:media.openPicture': { zh: '查看图片', en: 'View picture' },
  'common:media.openVideo': { zh: '播放视频', en: 'Play video' },
  'message:messageCenter.dialog.rejectOrgTransfer.title': {
    zh: '拒绝机构流转',
    en: 'Reject Institutional Transfer',
  },
  'message:messageCenter.dialog.acceptWholesaler.title': {
    zh: '确定要同意此批发商收账吗？',
    en: 'Are you sure you want to agree to this wholesaler collection?',
  },
  'message:messageCenter.dialog.acceptWholesaler.content': {
    zh: '同意后，该订单将无法再拒绝。',
    en: 'Once agreed to, this order can no longer be rejected.',
  },
  'message:messageCenter.dialog.acceptWholesaler.success': {
    zh: '已同意批发商流转',
    en: 'Wholesaler transfer agreed',
  },
  'user:startingAuth.attachment.shoot': { zh: '拍摄', en: 'Take photo' },
  'game:unityWebGL.openExternalBrowser': { zh: '打开外部浏览器', en: 'Open External Browser' },
  'game:unityWebGL.openExternalBrowserContent': {
    zh: '即将离开应用，在外部浏览器中打开 {{host}}，是否继续？',
    en: '{{host}} will open in an external browser outside the app. Continue?',
  },
} as const;

export type DefaultKey = keyof typeof defaultTexts;

export const hasDefaultText = (key: string): key is DefaultKey => Object.hasOwn(defaultTexts, key);
