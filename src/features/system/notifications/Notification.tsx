import { View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { SettingItem } from '@/features/account/shared/SettingItem';
import { SettingsWrapper } from '@/features/account/shared/SettingsWrapper';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine } from '@/ui/RequestView';
import { getWechatServiceAccountStatus, wechatServiceAccountUnbind } from '../api';
import { QrcodeModal } from './QrcodeModal';
import { useBinding } from './use-binding';

const ON = 1;
const OFF = 0;

/** Setting for WeChat notifications. */
export function Notification() {
  const binding = useBinding();
  // reloads whenever the QR code closes, as it may have been scanned right before
  const status = useRequest(() => getWechatServiceAccountStatus(), [binding.code?.sceneId]);
  const { ToastSuccess, showLoading, hideLoading } = useToast();
  /** Undefined while unknown. */
  const current = status.loading || status.error ? undefined : (status.data ?? OFF);

  const unbind = async () => {
    const confirmed = await ask('提示', '是否确认关闭微信服务号通知？', {
      cancel: '取消',
      confirm: '关闭',
    });
    if (!confirmed) return;
    showLoading('处理中...');
    const [error] = await carryOut(wechatServiceAccountUnbind, async quiet => {
      const [failure, state] = await getWechatServiceAccountStatus(quiet);
      return !failure && state !== ON;
    });
    hideLoading();
    if (!error) ToastSuccess('已关闭');
    void status.reload();
  };
  const change = useAction(async () => {
    if (current === ON) await unbind();
    else if (current === OFF) await binding.start();
  });

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: '消息与通知' }}>
      <View style={{ padding: 16 }}>
        <SettingsWrapper>
          <SettingItem
            title="微信服务号通知"
            content={current === undefined ? '-' : current === ON ? '已开启' : '已关闭'}
            onPress={change.run}
          />
        </SettingsWrapper>
        <ReloadLine requests={[status]} />
      </View>
      <QrcodeModal code={binding.code} onClose={binding.stop} />
    </SafeAreaViewPage>
  );
}
