import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { pause } from '@/core/pause';
import { useTranslation } from '@/localisation/i18n';
import { PageSlider } from '@/ui/page/PageSlider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { AccountVerification } from './AccountVerification';
import { DeleteAccountAbandonModal } from './DeleteAccountAbandonModal';
import { DeleteAccountConfirm } from './DeleteAccountConfirm';
import { DeleteAccountFailed } from './DeleteAccountFailed';
import { DeleteAccountSuccessModal } from './DeleteAccountSuccessModal';
import { findChannels } from '../find-channels';
import { PhoneVerifyCode } from './PhoneVerifyCode';
import { useDeletion } from './use-deletion';

/** Additional loading time, so that the first page doesn't flash up after a quick response. */
const OPENING_DELAY_MS = 500;

const loadAccount = async () => {
  const account = await findChannels();
  await pause(OPENING_DELAY_MS);
  return account;
};

type Page = 'password' | 'code' | 'conditions' | 'rejected';

/** Deletion of the account in steps: password, code, conditions, and what must be settled first. */
export function DeleteAccount() {
  const { t } = useTranslation('system');
  const { goBack } = useStack();
  const account = useRequest(loadAccount);
  const [page, setPage] = useState<Page>('password');
  const [unresolved, setUnresolved] = useState(0);
  const deletion = useDeletion();

  const hasCode = Boolean(account.data?.phone || account.data?.email);
  const pages: Page[] = [
    'password',
    ...(hasCode ? (['code'] as const) : []),
    'conditions',
    'rejected',
  ];
  const open = (next: Page) => {
    Keyboard.dismiss();
    setPage(next);
  };

  const leave = () => {
    if (page === 'password') return goBack();
    MyAlert.alert(t('deleteAccount.main.backAlertTitle'), t('deleteAccount.main.backAlertMsg'), [
      { text: t('deleteAccount.main.backAlertCancel') },
      {
        text: t('deleteAccount.main.backAlertConfirm'),
        isLinearGradient: true,
        onPress: goBack,
      },
    ]);
  };
  const askForConfirmation = () =>
    MyAlert.alert(t('deleteAccount.main.backAlertTitle'), t('deleteAccount.main.confirmAlertMsg'), [
      { text: t('deleteAccount.main.backAlertCancel') },
      {
        text: t('deleteAccount.main.confirmAlertConfirm'),
        isLinearGradient: true,
        onPress: () => void deletion.logoff(),
      },
    ]);

  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{ title: t('deleteAccount.main.title'), onGoBack: leave }}
    >
      <RequestView request={account} loadingText={t('deleteAccount.main.loadingInfo')}>
        {channels => (
          <PageSlider currentIndex={pages.indexOf(page)}>
            <AccountVerification onNext={() => open(hasCode ? 'code' : 'conditions')} />
            {hasCode && (
              <PhoneVerifyCode
                {...channels}
                onNext={obstacles => {
                  setUnresolved(obstacles?.length ?? 0);
                  open('conditions');
                }}
              />
            )}
            <DeleteAccountConfirm
              busy={deletion.busy}
              onConfirm={() => (unresolved > 0 ? open('rejected') : void deletion.logoff())}
            />
            <DeleteAccountFailed busy={deletion.busy} onApply={askForConfirmation} />
          </PageSlider>
        )}
      </RequestView>
      <View style={styles.none}>
        <DeleteAccountSuccessModal {...deletion.success} />
        <DeleteAccountAbandonModal {...deletion.abandoning} />
      </View>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({ none: { position: 'absolute' } });
