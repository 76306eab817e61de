import type { Context } from 'hono';
import type { Account } from '../accounts/accounts';
import type { World } from '../base/world';
import { startLogin } from '../accounts/user-record';
import { refuse, refuseLogin } from './refusal';

export type Fields = Readonly<Record<string, unknown>>;

/** One request to the API, with what it sent and who sent it. */
export class Call {
  constructor(
    readonly world: World,
    readonly context: Context,
    /** The JSON body and the query, together. */
    readonly fields: Fields,
  ) {}

  /** Of the login that the call comes from; empty without one. */
  get token() {
    return this.header('Authorization').replace(/^Bearer /, '');
  }

  /** The logged-in account; without one the call ends with HTTP 401. */
  get account(): Account {
    const session = this.world.sessions.find(this.token);
    return (session && this.world.accounts.byId(session.accountId)) ?? refuseLogin();
  }

  /** Logs an account in and answers as every way of logging in does. */
  logIn(account: Account) {
    return startLogin(this.world, account);
  }

  /** Files are asked for without the app's own header. */
  get isEnglish() {
    return (this.header('X-Lang') || this.header('Accept-Language')).startsWith('en');
  }

  header(name: string) {
    return this.context.req.header(name) ?? '';
  }

  /** A value in the path. */
  param(name: string) {
    return this.context.req.param(name) ?? '';
  }

  /** A field that must be a text. Numbers are refused: as ids they would have lost digits. */
  text(name: string): string {
    const value = this.fields[name];
    return typeof value === 'string' ? value : refuse('badRequest', name);
  }

  /** A field that is to become a login password. */
  password(name: string): string {
    const password = this.text(name);
    return password.length >= 6 && password.length <= 20 ? password : refuse('weakPassword');
  }

  /** A field that must be a number, in digits or as text. */
  number(name: string): number {
    const value = this.fields[name];
    const number = typeof value === 'string' && value.trim() ? Number(value) : value;
    return typeof number === 'number' && Number.isFinite(number)
      ? number
      : refuse('badRequest', name);
  }
}
