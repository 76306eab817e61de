import type { Context } from 'hono';
import type { Account } from '../accounts/accounts';
import type { World } from '../base/world';
import { startLogin } from '../accounts/user-record';
import { refuse, refuseLogin } from './refusal';

export type Fields = Readonly<Record<string, unknown>>;

/** API request with its fields and its sender. */
export class Call {
  constructor(
    readonly world: World,
    readonly context: Context,
    /** Fields of the JSON body and the query string. */
    readonly fields: Fields,
  ) {}

  /** Access token of the request; empty without a login. */
  get token() {
    return this.header('Authorization').replace(/^Bearer /, '');
  }

  /** Account that sent the request. Without a login, the request ends with HTTP 401. */
  get account(): Account {
    const session = this.world.sessions.find(this.token);
    return (session && this.world.accounts.byId(session.accountId)) ?? refuseLogin();
  }

  /** Logs an account in and returns the common response of all login endpoints. */
  logIn(account: Account) {
    return startLogin(this.world, account);
  }

  /** File requests lack the app's X-Lang header. */
  get isEnglish() {
    return (this.header('X-Lang') || this.header('Accept-Language')).startsWith('en');
  }

  header(name: string) {
    return this.context.req.header(name) ?? '';
  }

  /** Path parameter. */
  param(name: string) {
    return this.context.req.param(name) ?? '';
  }

  /** String field. Numbers are rejected, as ids would have lost digits. */
  text(name: string): string {
    const value = this.fields[name];
    return typeof value === 'string' ? value : refuse('badRequest', name);
  }

  /** New login password. */
  password(name: string): string {
    const password = this.text(name);
    return password.length >= 6 && password.length <= 20 ? password : refuse('weakPassword');
  }

  /** Number field, also accepted as a string. */
  number(name: string): number {
    const value = this.fields[name];
    const number = typeof value === 'string' && value.trim() ? Number(value) : value;
    return typeof number === 'number' && Number.isFinite(number)
      ? number
      : refuse('badRequest', name);
  }
}
