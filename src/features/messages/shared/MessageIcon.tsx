import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Badge } from '@/ui/widgets/Badge';
import { getUnreadMessageCount } from '../api';

/** Leads to the messages, with a dot while some are unread. It asks whenever its screen gains focus. */
export function MessageIcon() {
  const { t } = useTranslation('message');
  const { push } = useStack();
  const { data: counts = [] } = useRequest(getUnreadMessageCount, [], { onFocus: true });
  const unread = counts.reduce((sum, { count }) => sum + count, 0);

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
