import { MyAlert, type AlertButton, type AlertText } from './alert';

type Answers = {
  cancel?: string;
  confirm?: string;
  /** Of the button that confirms; by default it stands out in the brand's gradient. */
  look?: Pick<AlertButton, 'style' | 'textStyle'>;
};

/** Asks a question in an alert. True when the user confirmed; either way the alert has gone by then. */
export const ask = (title: AlertText, message: AlertText, answers: Answers = {}) =>
  new Promise<boolean>(resolve => {
    const { cancel = 'common:actions.cancel', confirm = 'common:actions.confirm', look } = answers;
    MyAlert.alert(
      title,
      message,
      [
        { text: cancel, onPressAfterClose: () => resolve(false) },
        {
          text: confirm,
          ...(look ?? { isLinearGradient: true }),
          onPressAfterClose: () => resolve(true),
        },
      ],
      () => resolve(false),
    );
  });
