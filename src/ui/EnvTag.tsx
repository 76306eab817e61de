import { StyleSheet } from 'react-native';
import { clearEnvOverride, setEnvOverride } from '@/core/environment-override';
import { APP_ENV, isProd } from '@/core/environments';
import { MyAlert } from '@/core/overlays/alert';
import { quitApp } from '@/device/quit';
import { Touchable } from './buttons/Touchable';
import { useActionSheet } from './overlays/ActionSheetProvider';
import { ThemeAppText } from './theme/components';
import { useTheme } from './theme/theme';

const OPTIONS = [
  { name: 'QV Dev (qvdev)', key: 'qvdev' },
  { name: 'QV Stage (qvstage)', key: 'qvstage' },
  { name: 'Pre-production (preprod)', key: 'preprod' },
  { name: 'Singapore (singapore)', key: 'singapore' },
  { name: '清除缓存恢复默认环境', key: 'reset' },
] as const;

type Option = (typeof OPTIONS)[number];

const confirm = (title: string, message: string, change: () => Promise<void>) =>
  MyAlert.alert(title, message, [
    { text: '取消' },
    {
      text: '确定',
      isLinearGradient: true,
      onPress: async () => {
        await change();
        quitApp();
      },
    },
  ]);

const choose = ({ name, key }: Option) => {
  if (key === 'reset') {
    confirm(
      '恢复默认环境',
      '确定要恢复默认环境吗？恢复后应用将退出，请手动重新打开。',
      clearEnvOverride,
    );
  } else if (key !== APP_ENV) {
    confirm('环境切换', `确定要切换到 ${name} 环境吗？切换后应用将退出，请手动重新打开。`, () =>
      setEnvOverride(key),
    );
  }
};

/** Shows the current environment and lets testers switch it. Hidden in production. */
export function EnvTag() {
  const { primary } = useTheme();
  const { showSelectSheet } = useActionSheet();
  if (isProd) return null;
  return (
    <Touchable
      touchMargin={12}
      onPress={() =>
        showSelectSheet({
          title: '选择环境',
          current: APP_ENV,
          closeOnClickOverlay: true,
          options: OPTIONS.map(option => ({ ...option, callback: () => choose(option) })),
        })
      }
      style={[styles.tag, { backgroundColor: primary }]}
    >
      <ThemeAppText fontSize={12}>{APP_ENV}</ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    marginBottom: 8,
    paddingHorizontal: 4,
    paddingVertical: 2,
    borderRadius: 4,
  },
});
