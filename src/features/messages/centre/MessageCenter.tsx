import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefreshReceiver } from '@/core/events';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { useToast } from '@/core/overlays/use-toast';
import { QUIET, type Quiet } from '@/core/request/carry-out';
import type { PageQuery, PageResult } from '@/core/request/pages';
import type { ApiResult } from '@/core/request/result';
import { JPushService } from '@/core/services/push';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList, type PullRefreshListHandle } from '@/media/lists/PullRefreshList';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { TopNavBar } from '@/ui/page/TopNavBar';
import { getAllMessageList, getMessageDetail, type MessageRecord } from '../api';
import { countUnread, useUnreadCount } from '../shared/unread';
import { CARD_MARGIN, MessageCard, type ListedMessage } from './MessageCard';
import { MessageHeader } from './MessageHeader';
import { MessageTabs } from './MessageTabs';
import { OrgTransferContractPopup } from './OrgTransferContractPopup';
import { useDeleteAndMark } from './use-delete-and-mark';
import { useJoining } from './use-joining';
import { useReadMarks, VIEWABILITY } from './use-read-marks';
import { useReply } from './use-reply';

/** The first page may contain new messages, so the unread count is updated with it. */
const getMessages = (query: PageQuery): Promise<ApiResult<PageResult<ListedMessage>>> => {
  if (query.current === 1) void countUnread();
  return getAllMessageList(query);
};

/** List of all messages from the platform. */
export function MessageCenter() {
  const { t } = useTranslation('message');
  const { push, navigate } = useStack();
  const { bottom } = useSafeAreaInsets();
  const { ToastOffline } = useToast();
  const unread = useUnreadCount();
  const list = useRef<PullRefreshListHandle<ListedMessage>>(null);
  const markSeen = useReadMarks();
  const [contractFor, setContractFor] = useState<MessageRecord>();

  useEffect(() => {
    JPushService.clearBadge();
  }, []);

  const refresh = async (id: string, quiet?: Quiet) => {
    const [, message] = await getMessageDetail(id, quiet);
    if (message) list.current?.updateItem(message);
    else {
      list.current?.setData(rows =>
        rows.map(row => (row.id === id ? { ...row, isOutdated: true } : row)),
      );
    }
  };
  useRefreshReceiver('MESSAGE_REFRESH_EVENT', ({ id }) => {
    if (id) void refresh(id);
  });

  /** Message whose button was pressed last. Refreshed on return to this screen, as it may be settled by now. */
  const lastUsedId = useRef<string>(undefined);
  const focused = useScreenFocus();
  const refreshLastUsed = useEffectEvent(() => {
    if (lastUsedId.current) void refresh(lastUsedId.current, QUIET);
    lastUsedId.current = undefined;
  });
  useEffect(() => {
    if (focused) refreshLastUsed();
  }, [focused]);

  const reply = useReply(refresh);
  const joining = useJoining(refresh);

  const { remove, markAllRead } = useDeleteAndMark(id =>
    list.current?.removeItem(message => message.id === id),
  );
  /** Only one action at a time, for all messages together. */
  const { run } = useAction((act: () => unknown) => act());
  const runAbout = ({ id }: MessageRecord, act: () => unknown) => {
    // a payment continues after its popup is closed, and the invitation must not be declined meanwhile
    if (id === joining.payingId) ToastOffline(t('common:loading.processing'));
    else void run(act);
  };

  const actions = { push, navigate, reply, join: joining.join, sign: setContractFor };
  return (
    <SafeAreaViewPage bottomInset={false}>
      <View>
        <MessageHeader />
        <View style={styles.bar}>
          <TopNavBar
            showTopNavBar
            backgroundColor="transparent"
            title={t('messageCenter.pageTitle')}
            renderRight={
              unread > 0 && (
                <SvgIcon
                  name="clean"
                  size={20}
                  label={t('message:messageCenter.actions.markAllRead')}
                  onPress={() => run(markAllRead)}
                />
              )
            }
          />
        </View>
      </View>
      <MessageTabs unreadMsgCount={unread} />
      <PullRefreshList
        ref={list}
        api={getMessages}
        emptyText={t('messageCenter.empty')}
        viewabilityConfig={VIEWABILITY}
        onViewableItemsChanged={markSeen}
        contentContainerStyle={[styles.list, { paddingBottom: bottom + 16 }]}
        renderItem={message => (
          <MessageCard
            message={message}
            onAct={(about, act) =>
              runAbout(about, () => {
                lastUsedId.current = about.id;
                return act(about, actions);
              })
            }
            onDelete={about => runAbout(about, () => remove(about))}
            onReload={({ id }) => void refresh(id)}
          />
        )}
      />
      <OrgTransferContractPopup
        message={contractFor}
        onClose={() => setContractFor(undefined)}
        onSubmitted={refresh}
      />
      {joining.popup}
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  list: { gap: 12, paddingHorizontal: CARD_MARGIN },
});
