import { useRequest } from '@/core/hooks/use-request';
import type { SimpleRouteName } from '@/core/navigation/routes';
import { getUserLoginAccount, type LoginAccount } from '@/features/login/api';
import { useTranslation } from '@/localisation/i18n';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { BindChannel } from './BindChannel';
import { ChangeChannel } from './ChangeChannel';
import { CHANNELS, type Channel } from './channels';

type Props = { channel: Channel; redirectTo?: SimpleRouteName };

/** Binds or changes a login phone or e-mail address, depending on what the server allows. */
export function LoginChannel({ channel, redirectTo }: Props) {
  const { t } = useTranslation('user');
  const account = useRequest(getUserLoginAccount);
  const entryOf = (data: Partial<LoginAccount> | undefined) => data?.[channel];
  const { canBind, canChange } = entryOf(account.data) ?? {};

  const title = () => {
    if (canBind) return t(`login.${channel}.pageTitle1`);
    if (canChange) return t(`login.${channel}.pageTitle2`);
    return account.loading ? t('login.loading') : '';
  };
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: title() }}>
      <RequestView
        request={account}
        isEmpty={() => !canBind && !canChange}
        emptyText={t(`login.${channel}.emptyTips`)}
      >
        {data => {
          if (canBind) return <BindChannel channel={channel} redirectTo={redirectTo} />;
          const { other } = CHANNELS[channel];
          const addresses: Readonly<Record<Channel, string | undefined>> = {
            phone: data.phone?.phone,
            email: data.email?.email,
          };
          return (
            <ChangeChannel
              channel={channel}
              current={addresses[channel] ?? ''}
              verifyTypes={(entryOf(data)?.availableVerifyTypes ?? []).map(Number)}
              proof={addresses[other] ?? ''}
            />
          );
        }}
      </RequestView>
    </SafeAreaViewPage>
  );
}
