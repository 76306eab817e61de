import { useEffect } from 'react';
import { useStack } from '@/core/navigation/navigation';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Badge } from '@/ui/widgets/Badge';
import { countUnread, useUnreadCount } from './unread';

/** Leads to the messages, with a dot while some are unread. It asks whenever its screen gains focus. */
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
        // the dot says nothing to those who use a screen reader
        label={unread > 0 ? `${title} ${unread}` : title}
        onPress={() => push('MessageCenter')}
      />
    </Badge>
  );
}
