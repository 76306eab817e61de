/*
 * Shows two tooltips with wide gaps around them: one with default settings and a text of two
 * lines, and one that is centred, coloured, placed above its trigger and filled with a long
 * address.
 */
import { View } from 'react-native';
import { Tooltip } from '@/ui/overlays/Tooltip';
import { COLORS } from '@/ui/theme/tokens';

const TEXT = '1.确认13800138000手机号是否填写正确\n2.检查短信是否被安全软件拦截';
const LONG =
  '1. Confirm if the email address a.very.long.name@department.of.a.company.example is correct';

export function Tooltips() {
  return (
    <View style={{ gap: 120, paddingVertical: 120 }}>
      <Tooltip text={TEXT}>收不到验证码？</Tooltip>
      <View style={{ alignItems: 'center' }}>
        <Tooltip text={LONG} placement="above" color={COLORS.secondary}>
          {"Didn't receive code?"}
        </Tooltip>
      </View>
    </View>
  );
}
