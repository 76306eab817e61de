import { useState } from 'react';
import { View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { SettingItem } from '@/features/account/shared/SettingItem';
import { SettingsWrapper } from '@/features/account/shared/SettingsWrapper';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { getWechatServiceAccountStatus, wechatServiceAccountUnbind } from '../api';
import { QrcodeModal } from './QrcodeModal';
import { useBinding } from './use-binding';

const ON = 1;

/** Setting for WeChat notifications. */
export function Notification() {
  const binding = useBinding();
  const [unbound, setUnbound] = useState(0);
  // reloads whenever the QR code closes, as it may have been scanned right before
  const status = useRequest(getWechatServiceAccountStatus, [binding.code?.sceneId, unbound]);
  const { ToastSuccess, showLoading, hideLoading } = useToast();
  const current = status.data ?? 0;

  const unbind = async () => {
    const confirmed = await ask('提示', '是否确认关闭微信服务号通知？', {
      cancel: '取消',
      confirm: '关闭',
    });
    if (!confirmed) return undefined;
    showLoading('处理中...');
    const [error] = await wechatServiceAccountUnbind();
    hideLoading();
    // the request may have succeeded with only its response lost
    if (error) return status.reload();
    ToastSuccess('已关闭');
    return setUnbound(unbound + 1);
  };
  const change = useAction(async () => {
    if (current === ON) await unbind();
    else if (current === 0) await binding.start();
  });

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: '消息与通知' }}>
      <View style={{ padding: 16 }}>
        <SettingsWrapper>
          <SettingItem
            title="微信服务号通知"
            content={current === ON ? '已开启' : '已关闭'}
            onPress={change.run}
          />
        </SettingsWrapper>
      </View>
      <QrcodeModal code={binding.code} onClose={binding.stop} />
    </SafeAreaViewPage>
  );
}
