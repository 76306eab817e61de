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
  /** Evaluates the result of the page. Resolves to true if the face matches. */
  onCertifyResult: (result: FaceResult) => Promise<boolean>;
  /** Submits the identity record. */
  handleSubmit: () => Promise<unknown>;
};

/** Sheet with the platform's web page for face verification on the mainland. */
export function AliyunCertifyWebview(props: Props) {
  const { user, visible, setVisible, onCertifyResult, handleSubmit } = props;
  const { pop, replace } = useStack();
  const token = useUserInfo(session => session.token);
  const [retryKey, setRetryKey] = useState(0);

  const query = [
    `token=${encodeURIComponent(token)}`,
    `userName=${encodeURIComponent(user.name)}`,
    `idCardNumber=${encodeURIComponent(user.idCardNumber)}`,
  ].join('&');

  // nothing is submitted if the user closes the sheet or leaves while a result is evaluated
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

  const handleMessage = (data: string) => {
    const message = readFaceMessage(data);
    if (message.action === 'goback') pop(2);
    if (message.action === 'feedback') replace('Feedback');
    if (message.action === 'retry') setRetryKey(count => count + 1);
    if (message.action === 'result') void finish(message.result, message.submits);
  };

  return (
    <FaceSheet
      visible={visible}
      onClose={close}
      address={`${BASE_WEBVIEW_URL}/#/auth?${query}`}
      retryKey={retryKey}
      onMessage={handleMessage}
    />
  );
}
