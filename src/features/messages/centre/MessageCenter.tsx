import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefreshReceiver } from '@/core/events';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import type { PageQuery } from '@/core/request/pages';
import { JPushService } from '@/core/services/push';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList, type PullRefreshListHandle } from '@/media/lists/PullRefreshList';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { TopNavBar } from '@/ui/page/TopNavBar';
import {
  deleteMessage,
  getAllMessageList,
  getMessageDetail,
  markMessageAsRead,
  type MessageRecord,
} from '../api';
import { countUnread, useUnreadCount } from '../shared/unread';
import { CARD_MARGIN, MessageCard } from './MessageCard';
import { MessageHeader } from './MessageHeader';
import { MessageTabs } from './MessageTabs';
import { OrgTransferContractPopup } from './OrgTransferContractPopup';
import { useAnswers } from './use-answers';
import { useJoining } from './use-joining';
import { READING, useReadMarks } from './use-read-marks';

/** A first page may bring new messages, so they are counted with it. */
const getMessages = (query: PageQuery) => {
  if (query.current === 1) void countUnread();
  return getAllMessageList(query);
};

/** How the platform answers for a message that is no longer there: with nothing, or that it knows none. */
const GONE: readonly unknown[] = [200, 404];

/** All that the platform has told the user, and what they can do about it. */
export function MessageCenter() {
  const { t } = useTranslation('message');
  const { push, navigate } = useStack();
  const { ToastSuccess, ToastOffline, showLoading, hideLoading } = useToast();
  const unread = useUnreadCount();
  const list = useRef<PullRefreshListHandle<MessageRecord>>(null);
  const markSeen = useReadMarks();
  const [contractFor, setContractFor] = useState<MessageRecord>();

  useEffect(() => {
    JPushService.clearBadge();
  }, []);

  const refresh = async (id: string) => {
    const [, message] = await getMessageDetail(id);
    if (message) list.current?.updateItem(message);
  };
  useRefreshReceiver('MESSAGE_REFRESH_EVENT', ({ id }) => {
    if (id) void refresh(id);
  });

  const left = useRef<string>(undefined);
  const focused = useScreenFocus();
  const comeBack = useEffectEvent(() => {
    if (left.current) void refresh(left.current);
    left.current = undefined;
  });
  useEffect(() => {
    if (focused) comeBack();
  }, [focused]);

  const answer = useAnswers(refresh);
  const joining = useJoining(refresh);

  const remove = async ({ id }: MessageRecord) => {
    const isSure = await ask(
      'message:messageCenter.text.deleteTip',
      'message:messageCenter.text.deleteConfirm',
    );
    if (!isSure) return;
    showLoading(t('common:loading.deleting'));
    const [failure] = await carryOut(
      quiet => deleteMessage([id], quiet),
      async quiet => {
        const [missing] = await getMessageDetail(id, quiet);
        return GONE.includes(missing?.code);
      },
    );
    hideLoading();
    if (failure) return;
    list.current?.removeItem(message => message.id === id);
    ToastSuccess(t('messageCenter.text.deleteSuccess'));
    await countUnread();
  };
  const markAllRead = async () => {
    const [failure] = await markMessageAsRead([], 1);
    if (failure) return;
    await countUnread();
    ToastSuccess(t('messageCenter.text.markAllReadSuccess'));
  };
  /** One at a time, whichever message it is about. */
  const { run } = useAction((act: () => unknown) => act());
  const runAbout = ({ id }: MessageRecord, act: () => unknown) => {
    // a payment goes on when its popup is closed, and its message must not be declined meanwhile
    if (id === joining.paying) ToastOffline(t('common:loading.processing'));
    else void run(act);
  };

  const means = { push, navigate, answer, join: joining.join, sign: setContractFor };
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
                  label={t('messageCenter.actions.markAllRead')}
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
        viewabilityConfig={READING}
        onViewableItemsChanged={markSeen}
        contentContainerStyle={styles.list}
        renderItem={message => (
          <MessageCard
            message={message}
            onAct={(about, act) =>
              runAbout(about, () => {
                // it may lead to where the business is settled
                left.current = about.id;
                return act(about, means);
              })
            }
            onDelete={about => runAbout(about, () => remove(about))}
          />
        )}
      />
      <OrgTransferContractPopup
        message={contractFor}
        onClose={() => setContractFor(undefined)}
        onAnswer={refresh}
      />
      {joining.popup}
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  list: { gap: 12, paddingHorizontal: CARD_MARGIN, paddingBottom: 40 },
});
