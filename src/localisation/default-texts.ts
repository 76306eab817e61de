/**
 * Texts that are missing in the translation tables: labels for screen readers, and messages that were added later. The
 * wording of the tables is fixed from outside, so new texts belong here. If a table has the same key, its text wins.
 */
export const defaultTexts = {
  'common:actions.collapse': { zh: '收起', en: 'Show less' },
  'common:actions.expand': { zh: '展开', en: 'Show all' },
  'common:actions.favorite': { zh: '收藏', en: 'Favorite' },
  'common:actions.hideText': { zh: '隐藏内容', en: 'Hide text' },
  'common:actions.like': { zh: '点赞', en: 'Like' },
  'common:actions.more': { zh: '更多', en: 'More' },
  'common:actions.replace': { zh: '更换', en: 'Replace' },
  'common:actions.reply': { zh: '回复', en: 'Reply' },
  'common:actions.retry': { zh: '重试', en: 'Retry' },
  'common:actions.reverse': { zh: '切换顺序', en: 'Reverse the order' },
  'common:actions.showText': { zh: '显示内容', en: 'Show text' },
  'common:actions.submitAnyway': { zh: '仍要提交', en: 'Submit anyway' },
  'common:error.earlierMayAwaitReview': {
    zh: '之前的提交可能已成功，正在等待审核。是否仍要提交？',
    en: 'An earlier post may already be waiting for review. Submit this one as well?',
  },
  'common:error.earlierMayHaveSucceeded': {
    zh: '之前的提交可能已成功，请先查看记录',
    en: 'An earlier request may have gone through. Check your records first.',
  },
  'common:error.loadFailed': { zh: '数据加载失败', en: 'Failed to load data' },
  'common:error.notSubmitted': { zh: '本次未提交', en: 'Nothing was submitted' },
  'common:error.mayAwaitReview': {
    zh: '结果未确认\n可能已经提交，正在等待审核',
    en: 'No confirmation received.\nYour post may already be waiting for review.',
  },
  'common:error.mayHaveSucceeded': {
    zh: '结果未确认\n可能已经成功，请先查看记录',
    en: 'No confirmation received.\nIt may have gone through. Please check your records first.',
  },
  'common:loading.deleting': { zh: '删除中...', en: 'Deleting...' },
  'common:loading.processing': { zh: '处理中...', en: 'Processing...' },
  'common:media.openDocument': { zh: '查看PDF文件', en: 'View PDF document' },
  'common:media.openPicture': { zh: '查看图片', en: 'View picture' },
  'common:media.openVideo': { zh: '播放视频', en: 'Play video' },
  'common:terminology.earlierSubmission': { zh: '之前提交：', en: 'Earlier: ' },
  'common:terminology.newSubmission': { zh: '本次提交：', en: 'This one: ' },
  'common:terminology.wrongTransferPassword': {
    zh: '流转密码错误',
    en: 'Incorrect transfer password',
  },
  'community:detail.comments': { zh: '评论', en: 'Comments' },
  'community:detail.toArticle': { zh: '返回正文', en: 'Back to the article' },
  'message:messageCenter.dialog.rejectOrgTransfer.title': {
    zh: '拒绝机构流转',
    en: 'Reject Institutional Transfer',
  },
  'message:messageCenter.dialog.acceptWholesaler.title': {
    zh: '确定要同意此批发商收账吗？',
    en: 'Are you sure you want to agree to this wholesaler collection?',
  },
  'message:messageCenter.dialog.acceptWholesaler.content': {
    zh: '同意后，将立即从您的账户付款，且无法撤销。',
    en: 'The amount is paid from your account at once. This cannot be undone.',
  },
  'message:messageCenter.dialog.acceptWholesaler.success': {
    zh: '已同意批发商流转',
    en: 'Wholesaler transfer agreed',
  },
  'message:messageCenter.actions.markAllRead': { zh: '全部标记为已读', en: 'Mark all as read' },
  'system:scanCode.torchOff': { zh: '关闭手电筒', en: 'Turn the torch off' },
  'system:scanCode.torchOn': { zh: '打开手电筒', en: 'Turn the torch on' },
  'tabbar:account.hideBalance': { zh: '隐藏余额', en: 'Hide balance' },
  'tabbar:account.showBalance': { zh: '显示余额', en: 'Show balance' },
  'user:accountSecurity.turnOff': { zh: '关闭', en: 'disable' },
  'user:accountSecurity.turnOn': { zh: '开启', en: 'enable' },
  'user:startingAuth.attachment.shoot': { zh: '拍摄', en: 'Take photo' },
  'game:unityWebGL.openExternalBrowser': { zh: '打开外部浏览器', en: 'Open External Browser' },
  'game:unityWebGL.openExternalBrowserContent': {
    zh: '即将离开应用，在外部浏览器中打开 {{host}}，是否继续？',
    en: '{{host}} will open in an external browser outside the app. Continue?',
  },
} as const;

export type DefaultKey = keyof typeof defaultTexts;

export const hasDefaultText = (key: string): key is DefaultKey => Object.hasOwn(defaultTexts, key);
