import { MyAlert, type AlertButton, type AlertText } from './alert';

type Answers = {
  cancel?: string;
  confirm?: string;
  /** Styles of the confirm button. Default: the brand gradient. */
  confirmStyles?: Pick<AlertButton, 'style' | 'textStyle'>;
};

/** Shows a confirmation. Once the alert has closed, resolves to true if the user confirmed. */
export const ask = (title: AlertText, message: AlertText, answers: Answers = {}) =>
  new Promise<boolean>(resolve => {
    const { cancel = 'common:actions.cancel', confirm = 'common:actions.confirm' } = answers;
    MyAlert.alert(
      title,
      message,
      [
        { text: cancel, onPressAfterClose: () => resolve(false) },
        {
          text: confirm,
          ...(answers.confirmStyles ?? { isLinearGradient: true }),
          onPressAfterClose: () => resolve(true),
        },
      ],
      () => resolve(false),
    );
  });
