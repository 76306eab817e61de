import { useState } from 'react';
import { BASE_WEBVIEW_URL } from '@/core/environments';
import { useLatest } from '@/core/hooks/use-latest';
import { useStack } from '@/core/navigation/navigation';
import { useUserInfo } from '@/core/stores/session';
import type { UserCertificateForm } from '../api';
import { FaceSheet } from './FaceSheet';
import { readFaceMessage, type FaceResult } from './messages';

type Props = {
  user: UserCertificateForm;
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /** Judges what the page saw; true when the face is that of the person. */
  onCertifyResult: (result: FaceResult) => Promise<boolean>;
  /** Hands the record in. */
  handleSubmit: () => Promise<unknown>;
};

/** The platform's page that looks at the user's face, in a sheet. */
export function AliyunCertifyWebview(props: Props) {
  const { user, visible, setVisible, onCertifyResult, handleSubmit } = props;
  const { pop, replace } = useStack();
  const token = useUserInfo(session => session.token);
  const [round, setRound] = useState(0);

  const query = [
    `token=${encodeURIComponent(token)}`,
    `userName=${encodeURIComponent(user.name)}`,
    `idCardNumber=${encodeURIComponent(user.idCardNumber)}`,
  ].join('&');

  // whoever closes the sheet or leaves while a result is judged does not hand the record in
  const latest = useLatest();
  const close = () => {
    latest.drop();
    setVisible(false);
  };
  const finish = (result: FaceResult, submits: boolean) =>
    latest.run(
      () => onCertifyResult(result),
      isPassed => {
        setVisible(false);
        if (isPassed && submits) void handleSubmit();
      },
    );

  const hear = (data: string) => {
    const message = readFaceMessage(data);
    if (message.act === 'goback') pop(2);
    if (message.act === 'feedback') replace('Feedback');
    if (message.act === 'retry') setRound(count => count + 1);
    if (message.act === 'result') void finish(message.result, message.submits);
  };

  return (
    <FaceSheet
      visible={visible}
      onClose={close}
      address={`${BASE_WEBVIEW_URL}/#/auth?${query}`}
      round={round}
      onMessage={hear}
    />
  );
}
