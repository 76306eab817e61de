import { useState } from 'react';
import { View } from 'react-native';
import { getLatestUserInfo } from '@/core/api/user';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { pause } from '@/core/pause';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { Choice } from './Choice';

const LONG =
  'Authentication info mismatch. Please re-verify. Some features (withdrawal, circulation) will be unavailable until verified. ';

export function Alerts() {
  const { ToastSuccess, showLoading, hideLoading } = useToast();
  const [runs, setRuns] = useState(0);
  const [leaves, setLeaves] = useState(0);
  return (
    <>
      <Choice
        name="Notice"
        onPress={() => MyAlert.alert('common:title.tips', '请先完成身份认证')}
      />
      <Choice
        name="Question"
        onPress={() =>
          MyAlert.alert('common:title.tips', '确定要退出登录吗？', () => ToastSuccess('已退出'))
        }
      />
      <Choice
        name="Gradient button"
        onPress={() =>
          MyAlert.alert('common:error.reVerify', 'common:error.reVerifyNotice', [
            { text: 'common:actions.cancel' },
            {
              text: 'common:actions.verify',
              isLinearGradient: true,
              onPressAfterClose: () => ToastSuccess('After the alert'),
            },
          ])
        }
      />
      <Choice
        name="Elements"
        onPress={() =>
          MyAlert.alert(
            <View style={{ flexDirection: 'row', gap: 8, marginBottom: 10 }}>
              <SvgIcon name="warn" size={24} />
              <ThemeAppText color="#000000" fontSize={20} bold>
                注意
              </ThemeAppText>
            </View>,
            LONG.repeat(12),
            [{ text: 'I understand and accept the risks' }, { text: 'Not now, ask me later' }],
          )
        }
      />
      <Choice
        name={`A slow action, run ${runs} times`}
        onPress={() =>
          MyAlert.alert('提现', '确认提现 1,000.00 QEL？', async () => {
            setRuns(count => count + 1);
            await pause(1000);
          })
        }
      />
      <Choice
        name="An action that calls the server"
        onPress={() =>
          MyAlert.alert('读取资料', '确定后会请求服务器。', async () => {
            showLoading('加载中...');
            const [error] = await getLatestUserInfo();
            hideLoading();
            if (!error) ToastSuccess('已更新');
          })
        }
      />
      <Choice
        name={`Left without an answer ${leaves} times`}
        onPress={() =>
          MyAlert.alert('相机权限', '需要相机权限', [{ text: '去设置' }], () =>
            setLeaves(count => count + 1),
          )
        }
      />
    </>
  );
}
