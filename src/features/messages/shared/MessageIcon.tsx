import { useEffect } from 'react';
import { useStack } from '@/core/navigation/navigation';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Badge } from '@/ui/widgets/Badge';
import { countUnread, useUnreadCount } from './unread';

/** Opens the messages. A dot marks unread ones, which are counted whenever the screen gains focus. */
export function MessageIcon() {
  const { t } = useTranslation('message');
  const { push } = useStack();
  const unread = useUnreadCount();
  const focused = useScreenFocus();
  useEffect(() => {
    if (focused) void countUnread();
  }, [focused]);

  const title = t('messageCenter.pageTitle');
  return (
    <Badge dot show={unread > 0}>
      <SvgIcon
        name="message"
        width={19}
        height={22}
        // screen readers can't see the dot
        label={unread > 0 ? `${title} ${unread}` : title}
        onPress={() => push('MessageCenter')}
      />
    </Badge>
  );
}
