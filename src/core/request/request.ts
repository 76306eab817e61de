import axios, { type AxiosResponse, type ResponseType } from 'axios';
import { API_URL_PREFIX } from '@/core/constants';
import { BASE_URL } from '@/core/environments';
import { log } from '@/core/log';
import { navigationRef, resetToSimple, toRoute } from '@/core/navigation/ref';
import { closeOverlays } from '@/core/overlays/close-all';
import { MyAlert } from '@/core/overlays/alert';
import { Toast, type ToastHandle } from '@/core/overlays/toast';
import { Totp } from '@/core/overlays/totp';
import { network } from '@/device/network';
import { i18n } from '@/localisation/i18n';
import { REFUSED_PATH } from './path';
import {
  CANCELLED,
  isUnanswered,
  LOGIN_ENDED,
  mayHaveSucceeded,
  SUCCESS,
  type ApiResponse,
  type RequestFailure,
} from './result';
import { getDefaultErrorMessage, getErrorMessage } from './status-texts';
import { hasTotpCode, injectTotpBatchCode, withTotpCode } from './totp-batch';

export type RequestOptions = {
  /** Doesn't show the error message. The caller can show it later with `showFailure`. */
  ignoreError?: boolean;
  /** Sends the path without the prefix "/admin". */
  notPrefix?: boolean;
  /** Replaces the prefix "/admin". */
  API_URL_PREFIX_FIELD?: string;
  headers?: Record<string, string>;
  /** In milliseconds. Default: 15000. */
  timeout?: number;
  responseType?: ResponseType;
  signal?: AbortSignal;
  /** Shows a loading toast during the request. */
  showLoading?: boolean;
  /** Validates `data` of a successful response: if it returns false, the request fails. */
  expects?: (data: unknown) => boolean;
  /** Doesn't log the user out if the login has expired. The request fails with the code `LOGIN_ENDED`. */
  ignoreExpiry?: boolean;
  /**
   * For requests that change something and may have succeeded although the response was lost. They are never
   * repeated with another TOTP code. With "checkRecords", the error message also tells the user to check before
   * trying again. Use "awaitReview" for new records that are invisible until they are reviewed, and "tryAgain" if a
   * repetition does no harm, as for a login.
   */
  ifUnanswered?: 'checkRecords' | 'awaitReview' | 'tryAgain';
  /** Returns false once the user has cancelled or left. Then no TOTP code is asked for or sent. */
  isWanted?: () => boolean;
  /** Called with true while the user is asked for a TOTP code, since nothing has been changed until it is sent. */
  onHold?: (isOnHold: boolean) => void;
};

type Query = Record<string, unknown>;

/** JSON object or multipart form. */
type Body = object;

type Call = {
  method: 'GET' | 'POST' | 'PUT';
  path: string;
  body?: Body;
  query?: Query;
  options: RequestOptions;
  /** Set if the request is a repetition with a TOTP code. */
  replay?: Replay;
};

type Replay = {
  /** Set if another code can't help, because the login has expired or the user must verify their identity again. */
  isFinal?: boolean;
  /** Error message shown to the user. */
  message?: string;
};

type SessionAccess = { token: () => string; logout: () => Promise<unknown> };

let session: SessionAccess = { token: () => '', logout: async () => {} };

/** Called by the session store. Importing the store here would be circular, since it sends requests itself. */
export const connectSession = (access: SessionAccess) => {
  session = access;
};

const UNAUTHORIZED = 401;
const TOTP_REQUIRED = 3500;
const VERIFY_AGAIN = 5144;

const asksForTotp = (call: Call, code: number | undefined) =>
  code === TOTP_REQUIRED && (call.replay !== undefined || !hasTotpCode(call));

/** The response is a session token, which must not be logged. */
const SECRET_RESPONSE_PATH = '/game/session/valid/pwd';

/** Responses of these paths are returned without any checks. */
const RAW_RESPONSE_PATHS = ['/system/file/stream', '/user/recharge/order/pay'];

/** Shown if the request may have succeeded, after the server's own message. */
const ADVICE = {
  checkRecords: 'common:error.mayHaveSucceeded',
  awaitReview: 'common:error.mayAwaitReview',
  tryAgain: undefined,
} as const;

/** Long enough to read the advice. */
const ADVICE_S = 6;

/** Time after a logout in which further responses about an expired login are ignored. */
const EXPIRY_PAUSE_MS = 2000;

/** Validates response data. For `Boolean`, an empty array also counts as missing: some endpoints send it for no data. */
const isExpected = (data: unknown, expects: NonNullable<RequestOptions['expects']>) =>
  expects(data) && !(expects === Boolean && Array.isArray(data) && data.length === 0);

const currentToken = () => {
  try {
    return session.token();
  } catch {
    return '';
  }
};

/** Whether the phone has no network at all, so that no request can leave it. */
const isOffline = async () => {
  try {
    return (await network.current()).type === 'none';
  } catch {
    return false;
  }
};

/** Response body as an object. Other bodies, such as a proxy's error page, give an empty one. */
const asEnvelope = (body: unknown): Partial<ApiResponse> => {
  if (body === null || typeof body !== 'object') return {};
  const { msg, ...rest } = body as Partial<ApiResponse>;
  // `msg` is rendered, so any other type would crash the app
  return typeof msg === 'string' ? { ...rest, msg } : rest;
};

const logStep = (title: string, { method, path }: Call, details: object) =>
  log(title, { method, url: BASE_URL + path, time: new Date().toISOString(), ...details });

export class Request {
  private isRedirecting = false;
  /** Difference between the server's clock and the phone's, in milliseconds. Unknown until the first response. */
  private clockOffset: number | undefined;
  /** Error messages that were not shown because of `ignoreError`. */
  private readonly hiddenMessages = new WeakMap<RequestFailure, string>();
  private loadingRef: ToastHandle | undefined;
  private errorRef: ToastHandle | undefined;
  /** Time at which the last advice disappears. */
  private adviceEnd = 0;

  get<Data, Response = ApiResponse<Data>>(
    path: string,
    query?: Query,
    options: RequestOptions = {},
  ) {
    return this.send<Response>({ method: 'GET', path, query, options });
  }

  post<Data, Response = ApiResponse<Data>>(
    path: string,
    body?: Body,
    options: RequestOptions = {},
  ) {
    return this.send<Response>({ method: 'POST', path, body, options });
  }

  put<Data, Response = ApiResponse<Data>>(path: string, body?: Body, options: RequestOptions = {}) {
    return this.send<Response>({ method: 'PUT', path, body, options });
  }

  /** Posts a file as the part "file" of a multipart form. */
  upload<Data, Response = ApiResponse<Data>>(
    path: string,
    file: Blob,
    options: RequestOptions = {},
  ) {
    const form = new FormData();
    form.append('file', file);
    return this.post<Data, Response>(path, form, options);
  }

  showLoading() {
    this.loadingRef ??= Toast.show({ kind: 'loading', message: 'loading...', duration: 0 });
  }

  hideLoading() {
    if (this.loadingRef !== undefined) Toast.remove(this.loadingRef);
    this.loadingRef = undefined;
  }

  showError(message: string, isAdvice = false) {
    const duration = isAdvice ? ADVICE_S : 2;
    if (isAdvice) this.adviceEnd = Date.now() + duration * 1000;
    this.errorRef = Toast.show({ kind: 'offline', message, duration, centred: true });
  }

  /** Removes the last error message, which would cover a question in the centre of the screen. */
  hideError() {
    if (this.errorRef !== undefined) Toast.remove(this.errorRef);
    this.errorRef = undefined;
  }

  /** Shows the error message of a request that was sent with `ignoreError`. */
  showFailure(failure: RequestFailure) {
    const message = this.hiddenMessages.get(failure);
    if (message) this.showError(message, mayHaveSucceeded(failure));
  }

  /** Server time in milliseconds, since the phone's clock may be wrong. */
  now() {
    return Date.now() + (this.clockOffset ?? 0);
  }

  /** Logs the user out after the login has expired. */
  async redirectToLogin() {
    if (this.isRedirecting) return;
    this.isRedirecting = true;
    closeOverlays();
    await session.logout();
    resetToSimple('CodeLogin');
    setTimeout(() => {
      this.isRedirecting = false;
    }, EXPIRY_PAUSE_MS);
  }

  private complete(call: Call): Call {
    const { notPrefix, API_URL_PREFIX_FIELD } = call.options;
    const prefix = API_URL_PREFIX_FIELD || API_URL_PREFIX;
    const path = notPrefix || call.path.startsWith(prefix) ? call.path : prefix + call.path;
    return injectTotpBatchCode({ ...call, path });
  }

  private async send<Response>(given: Call): Promise<Response> {
    if (given.path.includes(REFUSED_PATH))
      throw new Error('The request path has an invalid value.');
    const call = this.complete(given);
    const { options, body, query } = call;
    const token = currentToken();
    const headers = {
      'Content-Type': body instanceof FormData ? 'multipart/form-data' : 'application/json',
      'X-Lang': i18n.language === 'en' ? 'en-US' : 'zh-CN',
      'X-Platform': 'varnel',
      ...(token ? { Authorization: `Bearer ${token}` } : {}),
      ...options.headers,
    };

    // decides whether a failed request may still have succeeded
    const wasOffline = options.ifUnanswered !== undefined && isOffline();
    if (options.showLoading) this.showLoading();
    logStep('🚀 [发起请求REQUEST]', call, { headers, body, query });

    let response: AxiosResponse<unknown>;
    try {
      response = await axios.request({
        method: call.method,
        baseURL: BASE_URL,
        url: call.path,
        // a path from untrusted input must not send the token to another host
        allowAbsoluteUrls: false,
        data: body,
        params: query,
        timeout: options.timeout ?? 15_000,
        responseType: options.responseType,
        signal: options.signal,
        headers,
      });
    } catch (failure) {
      if (options.showLoading) this.hideLoading();
      // the system may report a new network late, or start a VPN only with the request
      const isUnsent = (await wasOffline) && (await isOffline());
      return this.handleError<Response>(call, token, failure, isUnsent);
    }
    if (options.showLoading) this.hideLoading();
    const offset = Date.parse(String(response.headers.date)) - Date.now();
    // a GET response may come from a cache, with an old date, which must not set the clock back
    const isCurrent = call.method !== 'GET' || offset > (this.clockOffset ?? -Infinity);
    if (isCurrent && !Number.isNaN(offset)) this.clockOffset = offset;
    return this.handleResponse<Response>(call, response);
  }

  private async handleResponse<Response>(
    call: Call,
    response: AxiosResponse<unknown>,
  ): Promise<Response> {
    const body = response.data;
    if (RAW_RESPONSE_PATHS.some(fragment => call.path.includes(fragment))) return body as Response;

    const { code, msg } = asEnvelope(body);
    const mark = code === SUCCESS ? '✅' : '❌';
    const logged = call.path.endsWith(SECRET_RESPONSE_PATH) ? { code, msg } : body;
    logStep(`${mark} [接口响应Res]`, call, { status: response.status, body: logged });

    const { expects, ifUnanswered } = call.options;
    const { data } = asEnvelope(body);
    if (code === SUCCESS && expects && !isExpected(data, expects)) {
      const reason = i18n.text('common:error.requestFailed');
      // `false` means that nothing was changed; with any other unexpected data, the outcome is unknown
      const isUnknown = ifUnanswered && ADVICE[ifUnanswered] && data !== false;
      const failure = isUnknown ? { code, lacksData: true as const } : { code, msg: reason };
      throw this.report(call, failure, reason);
    }
    if (body === true || code === SUCCESS) return body as Response;
    if (asksForTotp(call, code)) return this.handleTotpReplay<Response>(call, body);
    const refusal = asEnvelope(body);
    if (code === VERIFY_AGAIN) this.handleReAuthAlert(call);
    else if (code !== UNAUTHORIZED) this.report(call, refusal, msg || getDefaultErrorMessage());
    throw refusal;
  }

  private async handleError<Response>(
    call: Call,
    token: string,
    failure: unknown,
    isUnsent: boolean,
  ): Promise<Response> {
    const response = axios.isAxiosError(failure) ? failure.response : undefined;
    const status = response?.status;
    const body: unknown = response?.data;
    const { code, msg } = asEnvelope(body);
    logStep('💥 [接口请求错误ERROR]', call, { status, body, failure });

    if (asksForTotp(call, code)) return this.handleTotpReplay<Response>(call, body);
    if (code === VERIFY_AGAIN) {
      this.handleReAuthAlert(call);
      throw asEnvelope(body);
    }
    if (status === UNAUTHORIZED) {
      if (call.replay) call.replay.isFinal = true;
      const isOver = !this.isOfEarlierLogin(token) && !call.options.ignoreExpiry;
      if (isOver) void this.redirectToLogin();
    }
    const error: RequestFailure =
      body !== null && typeof body === 'object'
        ? asEnvelope(body)
        : { message: failure instanceof Error ? failure.message : String(failure) };
    if (status === UNAUTHORIZED) error.code = LOGIN_ENDED;
    // with a status from 500, the server may have failed after making the change: don't treat it as rejected
    else if (status !== undefined && status >= 500) delete error.code;
    else error.code ??= status;
    if (isUnsent && !response) error.isUnsent = true;
    throw this.report(
      call,
      error,
      status === undefined
        ? getDefaultErrorMessage()
        : (status !== 404 && msg) || getErrorMessage(status) || getDefaultErrorMessage(),
    );
  }

  /** Shows the error message of a failure, or stores it for `showFailure`. */
  private report({ options, replay }: Call, failure: RequestFailure, reason: string) {
    const isUncertain = mayHaveSucceeded(failure);
    const advice = isUncertain && options.ifUnanswered && ADVICE[options.ifUnanswered];
    // without `reason`, since the default messages ask the user to try again
    const message = advice ? [failure.msg, i18n.text(advice)].filter(Boolean).join('\n') : reason;
    if (options.ifUnanswered && (isUncertain || failure.isUnsent)) failure.msg = message;
    if (replay) replay.message = message;
    if (options.ignoreError) this.hiddenMessages.set(failure, message);
    // the screen reloads after an uncertain request: "try again later" would contradict the advice
    else if (options.ifUnanswered || !isUnanswered(failure) || Date.now() > this.adviceEnd) {
      this.showError(message, Boolean(advice));
    }
    return failure;
  }

  /** Whether a request was sent with the token of an earlier login, so that its expiry doesn't affect this one. */
  private isOfEarlierLogin(token: string) {
    return currentToken() !== token;
  }

  /** Asks the user for a TOTP code and repeats the request with it. */
  private handleTotpReplay<Response>(call: Call, refusal: unknown): Promise<Response> {
    // the popup is still open and shows the error
    if (call.replay) return Promise.reject(refusal);
    const { isWanted = () => true, onHold, ifUnanswered } = call.options;
    return new Promise<Response>((resolve, reject) => {
      const cancel = () => reject(new Error(CANCELLED) satisfies RequestFailure);
      if (!isWanted()) return cancel();
      onHold?.(true);
      return Totp.show({
        onConfirm: async totpCode => {
          if (!isWanted()) return cancel();
          onHold?.(false);
          const replay: Replay = {};
          try {
            return resolve(await this.send<Response>({ ...withTotpCode(call, totpCode), replay }));
          } catch (failure) {
            const isUncertain = ifUnanswered && mayHaveSucceeded(failure as RequestFailure);
            if (replay.isFinal || isUncertain) return reject(failure);
            onHold?.(true);
            throw replay.message ? { msg: replay.message } : failure;
          }
        },
        onCancel: cancel,
      });
    });
  }

  private handleReAuthAlert({ replay }: Call) {
    // close the TOTP popup, which would cover the page that the alert opens
    if (replay) replay.isFinal = true;
    MyAlert.alert('common:error.reVerify', 'common:error.reVerifyNotice', [
      { text: 'common:actions.cancel', onPress: () => resetToSimple('Tabbar') },
      {
        text: 'common:actions.verify',
        isLinearGradient: true,
        onPress: () => {
          if (navigationRef.isReady()) navigationRef.dispatch(toRoute('ReAuth'));
        },
      },
    ]);
  }
}

/** Client for the platform server. */
export const request = new Request();
