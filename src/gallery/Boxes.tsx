import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { MessageBox } from '@/core/overlays/message-box';
import { useToast } from '@/core/overlays/use-toast';
import { pause } from '@/core/pause';
import { ScalePage } from '@/ui/overlays/ScalePage';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { Choice } from './Choice';

const LONG = 'Your organisation asks you to move all of your data to another organisation. ';

export function Boxes() {
  const { ToastSuccess } = useToast();
  return (
    <>
      <Choice
        name="Notice"
        onPress={() => MessageBox.show({ title: 'common:title.tips', message: '请先完成身份认证' })}
      />
      <Choice
        name="Decision, slow"
        onPress={() =>
          MessageBox.show({
            title: 'Migration of your organisation',
            message: LONG.repeat(3),
            showClose: false,
            buttons: [
              { text: 'common:actions.disagree' },
              {
                text: 'common:actions.agree',
                type: 'primary',
                onPress: () => pause(800),
                onPressAfterClose: () => ToastSuccess('已同意'),
              },
            ],
          })
        }
      />
      <Choice
        name="Element with a link"
        onPress={() =>
          MessageBox.show({
            title: '用户协议',
            message: (
              <Pressable accessibilityRole="link" onPress={() => MessageBox.hide()}>
                <ThemeAppText tone="accent" style={{ textAlign: 'center' }}>
                  《网络身份认证服务协议》
                </ThemeAppText>
              </Pressable>
            ),
            buttons: [{ text: '同意并继续', type: 'primary' }],
          })
        }
      />
      <Page />
    </>
  );
}

function Page() {
  const [raised, setRaised] = useState(false);
  return (
    <View style={{ height: 400 }}>
      <ScalePage
        isScale={raised}
        onClose={() => setRaised(false)}
        renderContent={() => <Choice name="Close the sheet" onPress={() => setRaised(false)} />}
      >
        <View style={{ flex: 1, padding: 16, backgroundColor: COLORS.box }}>
          <Choice name="Open the sheet" onPress={() => setRaised(true)} />
        </View>
      </ScalePage>
    </View>
  );
}
