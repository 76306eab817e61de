/*
 * Shows the payment password popup, the bare password input and the prompt for one-time codes,
 * with checks that are simulated by a pause and a comparison. The popup gets its loading and error
 * state through props, while the prompt learns of a failure from a rejected promise. Lines of text
 * record what was sent and how each prompt ended.
 */
import { useState } from 'react';
import { Totp } from '@/core/overlays/totp';
import { useToast } from '@/core/overlays/use-toast';
import { pause } from '@/core/pause';
import { PayPasswordPopup } from '@/ui/overlays/PayPasswordPopup';
import { PaymentPassword } from '@/ui/inputs/PaymentPassword';
import { ThemeAppText } from '@/ui/theme/components';
import { Choice } from './Choice';

const CORRECT_CODE = '123456';
const LONG = 'Wrong transfer password. After 4 more wrong attempts it will be locked for 24 hours.';

/** Accepts only 123456, like a server that checks the password. */
function Payment() {
  const { ToastSuccess } = useToast();
  const [visible, setVisible] = useState(false);
  const [loading, setLoading] = useState(false);
  const [errorText, setErrorText] = useState('');
  const [paid, setPaid] = useState<string[]>([]);

  // Loading ends before the code is compared, so it stops after a wrong code too. Only a correct
  // code closes the popup; a wrong one leaves it open with the error.
  const pay = async (code: string) => {
    setPaid([...paid, code]);
    setLoading(true);
    await pause(800);
    setLoading(false);
    // `paid` is still the list from before this attempt. It is empty the first time, which gives
    // the short message; later failures give the long one.
    if (code !== CORRECT_CODE)
      return setErrorText(paid.length ? LONG : '流转密码错误，还可尝试4次');
    setVisible(false);
    ToastSuccess('流转成功');
  };

  return (
    <>
      <Choice name="Transfer password" onPress={() => setVisible(true)} />
      <ThemeAppText>Sent: {paid.join(', ') || 'nothing'}</ThemeAppText>
      <PayPasswordPopup
        visible={visible}
        onClose={() => setVisible(false)}
        onComplete={code => void pay(code)}
        loading={loading}
        errorText={errorText}
        onErrorClear={() => setErrorText('')}
        title="向 沃岚数据科技（上海）有限公司 流转"
        desc="1,234,567.89 QEL"
      />
    </>
  );
}

export function Passwords() {
  const [ends, setEnds] = useState<string[]>([]);
  const ask = (title?: string) =>
    Totp.show({
      title,
      onConfirm: async code => {
        await pause(800);
        // Throwing rejects the promise given to the prompt, and the line below, which records
        // "confirmed", is skipped.
        if (code !== CORRECT_CODE) throw { code: 3500, msg: '验证码错误' };
        setEnds(old => [...old, 'confirmed']);
      },
      // The updater form matters when two prompts come from the same render: with a copied `ends`,
      // the second result would overwrite the first.
      onCancel: () => setEnds(old => [...old, 'cancelled']),
    });
  return (
    <>
      <Payment />
      <PaymentPassword />
      <PaymentPassword value="123" length={4} error errorText="流转密码错误" />
      <Choice name="One-time code" onPress={() => ask()} />
      <Choice
        name="Two callers at once"
        onPress={() => {
          ask('Login');
          ask('Enter TOTP code to enable');
        }}
      />
      <ThemeAppText>Ended: {ends.join(', ') || 'none'}</ThemeAppText>
    </>
  );
}
