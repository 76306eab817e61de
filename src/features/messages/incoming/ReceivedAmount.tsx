import { inQel } from '@/core/formats/numbers';
import { ThemeAppText } from '@/ui/theme/components';
import type { MessageRecord } from '../api';
import { detailsOf } from '../details';

/** Amount of an incoming transfer in large type, such as "+66QEL". Unknown amounts show as "-". */
export function ReceivedAmount({ message }: { message: MessageRecord }) {
  const { transferAmount } = detailsOf(message);
  return (
    <ThemeAppText
      bold
      fontSize={30}
      lineHeight={38}
      numberOfLines={1}
      adjustsFontSizeToFit
      style={{ textAlign: 'center' }}
    >
      {Number(transferAmount) ? inQel(transferAmount, '+').replace(' ', '') : '-'}
    </ThemeAppText>
  );
}
