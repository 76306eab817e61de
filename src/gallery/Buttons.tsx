import { View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { pause } from '@/core/pause';
import { Button } from '@/ui/buttons/Button';
import { IconButton } from '@/ui/buttons/IconButton';
import { Space } from '@/ui/buttons/Space';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { COLORS } from '@/ui/theme/tokens';

const TYPES = ['linearGradient', 'primary', 'default'] as const;
const SIZES = ['small', 'middle', 'large'] as const;

export function Buttons() {
  const pay = useAction(() => pause(1500));
  return (
    <>
      {TYPES.map(type => (
        <View
          key={type}
          style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 }}
        >
          {SIZES.map(size => (
            <Button key={size} type={type} size={size}>
              确定
            </Button>
          ))}
          <Button type={type} rounded disabled>
            Confirm
          </Button>
          <Button type={type} rounded loading>
            提交
          </Button>
        </View>
      ))}
      <Button size="large" fill rounded loading={pay.busy} onPress={pay.run}>
        Press: busy for a moment
      </Button>
      <Button size="large" fill rounded disabled loading>
        提交
      </Button>
      <Button size="large" type="default">
        <SvgIcon name="copy" size={16} />
        <Space direction="vertical" width={6} />
        {'Copied'} {0}
      </Button>
      <View style={{ flexDirection: 'row', gap: 12 }}>
        <Button size="large" rounded type="default" containerStyle={{ flex: 1 }}>
          取消
        </Button>
        <Button size="large" rounded containerStyle={{ flex: 1 }}>
          I have read the terms and agree to them
        </Button>
      </View>
      <IconButton icon={<SvgIcon name="scanCode2" size={24} />} label="Scan" onPress={() => {}} />
      <View style={{ alignItems: 'center' }}>
        <Button textStyle={{ color: COLORS.secondary }} type="default" loading>
          In the middle
        </Button>
      </View>
    </>
  );
}
