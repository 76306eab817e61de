import axios, { type AxiosResponse, type ResponseType } from 'axios';
import { API_URL_PREFIX } from '@/core/constants';
import { BASE_URL } from '@/core/environments';
import { log } from '@/core/log';
import { navigationRef, resetToSimple, toRoute } from '@/core/navigation/ref';
import { closeOverlays } from '@/core/overlays/close-all';
import { MyAlert } from '@/core/overlays/alert';
import { Toast, type ToastHandle } from '@/core/overlays/toast';
import { Totp } from '@/core/overlays/totp';
import { i18n } from '@/localisation/i18n';
import { REFUSED_PATH } from './path';
import {
  CANCELLED,
  isUnanswered,
  LOGIN_ENDED,
  type ApiResponse,
  type RequestFailure,
} from './result';
import { getDefaultErrorMessage, getErrorMessage } from './status-texts';
import { bringsTotpCode, injectTotpBatchCode, withTotpCode } from './totp-batch';

export type RequestOptions = {
  /** Shows no error toast; the call still fails the same way. */
  ignoreError?: boolean;
  /** Sends the path without the prefix "/admin". */
  notPrefix?: boolean;
  /** Replaces the prefix for this call. */
  API_URL_PREFIX_FIELD?: string;
  headers?: Record<string, string>;
  /** Milliseconds; 15000 by default. */
  timeout?: number;
  responseType?: ResponseType;
  signal?: AbortSignal;
  showLoading?: boolean;
  /** Validates `data`; `Boolean` requires any. A successful response with other data counts as a failure. */
  expects?: (data: unknown) => boolean;
  /** An expired login only fails this call, with the code `LOGIN_ENDED`, and does not log the user out. */
  ignoreExpiry?: boolean;
  /**
   * The call changes something, and without an answer its caller looks up the outcome. Until then it is not
   * repeated with another TOTP code, and the user is told that it may have gone through.
   */
  sendOnce?: boolean;
  /** The call can simply be tried again, as a login can: the user has no records to check. */
  isRepeatable?: boolean;
};

type Query = Record<string, unknown>;

/** Fields of a record, or a multipart form. */
type Body = object;

type Call = {
  method: 'GET' | 'POST' | 'PUT';
  path: string;
  body?: Body;
  query?: Query;
  options: RequestOptions;
  /** Set on the repetition of a call with a TOTP code. */
  replay?: Replay;
};

type Replay = {
  /** No further code can help, since the login has ended or the user must verify again. */
  over?: boolean;
  /** What the user was told of a failure. */
  told?: string;
};

type SessionAccess = { token: () => string; logout: () => Promise<unknown> };

let session: SessionAccess = { token: () => '', logout: async () => {} };

/** The session store offers itself here: it calls the server too, so this file cannot import it. */
export const connectSession = (access: SessionAccess) => {
  session = access;
};

const SUCCESS = 200;
const UNAUTHORIZED = 401;
const TOTP_REQUIRED = 3500;
const VERIFY_AGAIN = 5144;

const asksForTotp = (call: Call, code: number | undefined) =>
  code === TOTP_REQUIRED && (call.replay !== undefined || !bringsTotpCode(call));

/** The answer is a session token, which must not reach the log. */
const SECRET_ANSWER_PATH = '/game/session/valid/pwd';

/** Answers of these paths reach the caller untouched. */
const RAW_RESPONSE_PATHS = ['/system/file/stream', '/user/recharge/order/pay', '/airdrop/'];

/** Further expired answers end no second login from the start of a logout until this time after its end. */
const EXPIRY_PAUSE_MS = 2000;

/** An empty list in place of a record is how some answers say "nothing"; it suits who asks for a list. */
const isDue = (data: unknown, expects: NonNullable<RequestOptions['expects']>) =>
  expects(data) && !(expects === Boolean && Array.isArray(data) && data.length === 0);

const currentToken = () => {
  try {
    return session.token();
  } catch {
    return '';
  }
};

/** A body that is no record, such as the page of a proxy, says nothing to the caller. */
const asEnvelope = (body: unknown): Partial<ApiResponse> => {
  if (body === null || typeof body !== 'object') return {};
  const { msg, ...rest } = body as Partial<ApiResponse>;
  // it is shown: what is no text would end the app
  return typeof msg === 'string' ? { ...rest, msg } : rest;
};

const logStep = (title: string, { method, path }: Call, details: object) =>
  log(title, { method, url: BASE_URL + path, time: new Date().toISOString(), ...details });

export class Request {
  private isRedirecting = false;
  /** Milliseconds by which the server's clock is ahead of the phone's. */
  private clockOffset = 0;
  /** What the user would have been told of a failure that its caller keeps quiet about. */
  private readonly untold = new WeakMap<RequestFailure, string>();
  private loadingRef: ToastHandle | undefined;

  get<Data, Answer = ApiResponse<Data>>(path: string, query?: Query, options: RequestOptions = {}) {
    return this.send<Answer>({ method: 'GET', path, query, options });
  }

  post<Data, Answer = ApiResponse<Data>>(path: string, body?: Body, options: RequestOptions = {}) {
    return this.send<Answer>({ method: 'POST', path, body, options });
  }

  put<Data, Answer = ApiResponse<Data>>(path: string, body?: Body, options: RequestOptions = {}) {
    return this.send<Answer>({ method: 'PUT', path, body, options });
  }

  /** Posts a multipart form with one part named "file". */
  upload<Data, Answer = ApiResponse<Data>>(path: string, file: Blob, options: RequestOptions = {}) {
    const form = new FormData();
    form.append('file', file);
    return this.post<Data, Answer>(path, form, options);
  }

  showLoading() {
    this.loadingRef ??= Toast.show({ kind: 'loading', message: 'loading...', duration: 0 });
  }

  hideLoading() {
    if (this.loadingRef !== undefined) Toast.remove(this.loadingRef);
    this.loadingRef = undefined;
  }

  showError(message: string, duration = 2) {
    Toast.show({ kind: 'offline', message, duration, centred: true });
  }

  /** Tells the user of a failure after all, whose call ignored errors. */
  tellFailure(failure: RequestFailure) {
    const message = this.untold.get(failure);
    if (message) this.showError(message, isUnanswered(failure) ? 4 : 2);
  }

  /** Server time in milliseconds; the phone's clock may be wrong. */
  now() {
    return Date.now() + this.clockOffset;
  }

  /** Ends a login that the server no longer accepts. */
  async redirectToLogin() {
    if (this.isRedirecting) return;
    this.isRedirecting = true;
    Totp.cancelAll();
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

  private async send<Answer>(given: Call): Promise<Answer> {
    if (given.path.includes(REFUSED_PATH)) throw new Error('A value of the path is missing.');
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

    if (options.showLoading) this.showLoading();
    logStep('🚀 [发起请求REQUEST]', call, { headers, body, query });

    let response: AxiosResponse<unknown>;
    try {
      response = await axios.request({
        method: call.method,
        baseURL: BASE_URL,
        url: call.path,
        // a path that came from outside must not lead the token to another host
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
      return this.judgeFailure<Answer>(call, token, failure);
    }
    if (options.showLoading) this.hideLoading();
    const serverTime = Date.parse(String(response.headers.date));
    // a GET may be answered from a cache, with an old date
    if (serverTime && call.method !== 'GET') this.clockOffset = serverTime - Date.now();
    return this.judgeAnswer<Answer>(call, response);
  }

  private async judgeAnswer<Answer>(call: Call, response: AxiosResponse<unknown>): Promise<Answer> {
    const body = response.data;
    if (RAW_RESPONSE_PATHS.some(fragment => call.path.includes(fragment))) return body as Answer;

    const { code, msg } = asEnvelope(body);
    const mark = code === SUCCESS ? '✅' : '❌';
    const shown = call.path.endsWith(SECRET_ANSWER_PATH) ? { code, msg } : body;
    logStep(`${mark} [接口响应Res]`, call, { status: response.status, body: shown });

    const { expects } = call.options;
    if (code === SUCCESS && expects && !isDue(asEnvelope(body).data, expects)) {
      const failure: RequestFailure = { code, msg: i18n.text('common:error.requestFailed') };
      throw this.tell(call, failure, failure.msg ?? '');
    }
    if (body === true || code === SUCCESS) return body as Answer;
    if (asksForTotp(call, code)) return this.handleTotpReplay<Answer>(call, body);
    const refusal = asEnvelope(body);
    if (code === VERIFY_AGAIN) this.handleReAuthAlert(call);
    else if (code !== UNAUTHORIZED) this.tell(call, refusal, msg || getDefaultErrorMessage());
    throw refusal;
  }

  private async judgeFailure<Answer>(call: Call, token: string, failure: unknown): Promise<Answer> {
    const response = axios.isAxiosError(failure) ? failure.response : undefined;
    const status = response?.status;
    const body: unknown = response?.data;
    const { code, msg } = asEnvelope(body);
    logStep('💥 [接口请求错误ERROR]', call, { status, body, failure });

    if (asksForTotp(call, code)) return this.handleTotpReplay<Answer>(call, body);
    if (code === VERIFY_AGAIN) {
      this.handleReAuthAlert(call);
      throw asEnvelope(body);
    }
    if (status === UNAUTHORIZED) {
      if (call.replay) call.replay.over = true;
      const isOver = !this.isOfEarlierLogin(token) && !call.options.ignoreExpiry;
      if (isOver) void this.redirectToLogin();
    }
    const error: RequestFailure =
      body !== null && typeof body === 'object'
        ? asEnvelope(body)
        : { message: failure instanceof Error ? failure.message : String(failure) };
    if (status === UNAUTHORIZED) error.code = LOGIN_ENDED;
    // from 500 on the server may have failed after it acted: only lower ones are a refusal
    else if (status !== undefined && status >= 500) delete error.code;
    else error.code ??= status;
    throw this.tell(
      call,
      error,
      status === undefined
        ? getDefaultErrorMessage()
        : (status !== 404 && msg) || getErrorMessage(status) || getDefaultErrorMessage(),
    );
  }

  private tell({ options, replay }: Call, failure: RequestFailure, reason: string) {
    const isUncertain = options.sendOnce && !options.isRepeatable && isUnanswered(failure);
    const message = isUncertain ? `${reason}\n${i18n.text('common:error.unheard')}` : reason;
    if (isUncertain) failure.msg = message;
    if (replay) replay.told = message;
    if (options.ignoreError) this.untold.set(failure, message);
    else this.showError(message);
    return failure;
  }

  /** A stale answer to a token that a newer login has replaced says nothing about that login. */
  private isOfEarlierLogin(token: string) {
    return currentToken() !== token;
  }

  /** Asks for a TOTP code and repeats the call with it; the caller waits for the outcome. */
  private handleTotpReplay<Answer>(call: Call, refusal: unknown): Promise<Answer> {
    // the popup of the first attempt is still open and shows the refusal
    if (call.replay) return Promise.reject(refusal);
    return new Promise<Answer>((resolve, reject) => {
      Totp.show({
        onConfirm: async totpCode => {
          const replay: Replay = {};
          try {
            resolve(await this.send<Answer>({ ...withTotpCode(call, totpCode), replay }));
          } catch (failure) {
            const isOver = call.options.sendOnce && isUnanswered(failure as RequestFailure);
            if (replay.over || isOver) reject(failure);
            else throw replay.told ? { msg: replay.told } : failure;
          }
        },
        onCancel: () => reject(new Error(CANCELLED) satisfies RequestFailure),
      });
    });
  }

  private handleReAuthAlert({ replay }: Call) {
    // the popup would cover the page to which the alert leads
    if (replay) replay.over = true;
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

/** The one way to the platform server. */
export const request = new Request();
