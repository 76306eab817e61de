import { MyAlert } from '@/core/overlays/alert';
import { ask } from '@/core/overlays/ask';
import { pause } from '@/core/pause';
import { isHttpUrl, isOtherSchemeUrl } from '@/core/type-guards';
import { links } from '@/device/links';
import { userRegistration } from '@/features/game/api';
import type { ScanContext } from './scan-context';

export type ScanHandler = {
  /** Whether this handler is responsible for the code. */
  match: (context: ScanContext) => boolean;
  handle: (context: ScanContext) => void | Promise<void>;
};

export const COMPUTE_CARD_ACTIVATION_LINK = 'varnel://compute-card/activate';

export const isComputeCardActivationLink = (text: string) =>
  text.trim().replace(/\/$/, '') === COMPUTE_CARD_ACTIVATION_LINK;

/** Time for the user to read the result of a check-in. */
const READING_MS = 1000;

const ComputeCardHandler: ScanHandler = {
  match: ({ content }) => isComputeCardActivationLink(content),
  handle: ({ navigation }) => navigation.replace('ComputeCardActivation'),
};

const paymentOf = ({ query }: ScanContext) => ({
  transactionNo: query.get('transactionNo') ?? '',
  varnelOrderNo: query.get('varnelOrderNo') ?? '',
});

const PaymentHandler: ScanHandler = {
  match: context => Object.values(paymentOf(context)).every(Boolean),
  handle: context => context.navigation.replace('Payment', paymentOf(context)),
};

const SignInHandler: ScanHandler = {
  match: ({ content, query }) =>
    content.includes('/app/user/registration') && Boolean(query.get('activityId')),
  handle: async ({ query, t, toast, rescan, navigation }) => {
    toast?.showLoading(t('scanCodeSignIn.signingIn'));
    const [error, isCheckedIn] = await userRegistration(query.get('activityId') ?? '', false);
    toast?.hideLoading();
    if (!error && isCheckedIn) {
      toast?.ToastSuccess(t('scanCodeSignIn.signInSuccess'));
      await pause(READING_MS);
      return navigation.goBack();
    }
    if (!error) toast?.ToastFail(t('scanCodeSignIn.signInFail'));
    await pause(READING_MS);
    return rescan();
  },
};

const ConfirmLoginHandler: ScanHandler = {
  match: ({ content, query }) =>
    content.includes('/system/auth/validateUser') && Boolean(query.get('code')),
  handle: ({ query, navigation }) =>
    navigation.replace('ConfirmLogin', { qrCode: query.get('code') ?? '' }),
};

/** Shows an error about the code. Scanning continues, however the dialog is closed. */
const showError = (message: string, { rescan }: ScanContext) =>
  MyAlert.alert(
    'system:scanCode.hint',
    message,
    [{ text: 'system:scanCode.reScan', isLinearGradient: true, onPress: rescan }],
    rescan,
  );

/**
 * Opens web pages in the system browser: in the app, they could use the camera permission granted to the
 * scanner.
 */
const HttpUrlHandler: ScanHandler = {
  match: ({ content }) => isHttpUrl(content),
  handle: async context => {
    const { content, t, navigation, rescan } = context;
    const opens = await ask(
      'system:scanCode.openLinkTitle',
      t('scanCode.openLinkMessage', { url: content }),
    );
    if (!opens) rescan();
    else if (await links.open(content)) navigation.goBack();
    else showError('system:scanCode.unsupportedScheme', context);
  },
};

const OtherSchemeHandler: ScanHandler = {
  match: ({ content }) => isOtherSchemeUrl(content),
  handle: context => showError('system:scanCode.unsupportedScheme', context),
};

const FallBackHandler: ScanHandler = {
  match: () => true,
  handle: context => showError('system:scanCode.invalidQRCode', context),
};

/** Handlers in order of priority; the first match is used. */
export const handlerChain: readonly ScanHandler[] = [
  ComputeCardHandler,
  PaymentHandler,
  SignInHandler,
  ConfirmLoginHandler,
  HttpUrlHandler,
  OtherSchemeHandler,
  FallBackHandler,
];

/** Handlers of the check-in scanner. */
export const signInOnlyChain: readonly ScanHandler[] = [SignInHandler, FallBackHandler];
