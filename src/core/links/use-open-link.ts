import { useStack } from '@/core/navigation/navigation';
import { links } from '@/device/links';
import { canShowPage } from './can-show-page';
import { isForSystem } from './for-system';

/** Opens a link of a text or a record: a web page within the app where that may be, anything else in the system. */
export const useOpenLink = () => {
  const { push } = useStack();
  return (uri: string, title?: string) => {
    if (canShowPage(uri)) push('Webview', { uri, title });
    else if (isForSystem(uri)) void links.open(uri);
  };
};
