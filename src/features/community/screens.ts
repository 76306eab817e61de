import type { ScreenEntry } from '@/core/navigation/screens';

export const communityScreens: readonly ScreenEntry[] = [
  { name: 'CommunityList', getComponent: () => require('./feed/CommunityList').CommunityList },
  { name: 'History', getComponent: () => require('./feed/History').History },
  {
    name: 'CommunityDetail',
    getComponent: () => require('./article/CommunityDetail').CommunityDetail,
  },
  { name: 'CommunityPublish', getComponent: () => require('./writing/Publish').Publish },
  { name: 'CommentList', getComponent: () => require('./comments/CommentList').ComponentList },
  {
    name: 'PublishComment',
    getComponent: () => require('./comments/PublishComment').PublishComment,
  },
  { name: 'HomePage', getComponent: () => require('./home-pages/HomePage').HomePage },
  {
    name: 'OtherPeoplesHomepage',
    getComponent: () => require('./home-pages/OtherPeoplesHomepage').OtherPeoplesHomepage,
  },
  { name: 'Search', getComponent: () => require('./search/Search').Search },
];
