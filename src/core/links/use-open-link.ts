import { useStack } from '@/core/navigation/navigation';
import { links } from '@/device/links';
import { canShowPage } from './can-show-page';
import { isForSystem } from './for-system';

/** Returns a function that opens a link from server content: web pages in the app if allowed, others in the system. */
export const useOpenLink = () => {
  const { push } = useStack();
  return (uri: string, title?: string) => {
    if (canShowPage(uri)) push('Webview', { uri, title });
    else if (isForSystem(uri)) void links.open(uri);
  };
};
