import { writeFile } from 'node:fs/promises';
import {
  expect,
  test as base,
  type Page,
  type Response,
  type Route,
  type TestInfo,
} from '@playwright/test';
import type { EnvironmentName } from '@/core/environments';
import type { RouteName, RouteParams } from '@/core/navigation/routes';
import type { SystemName } from '@/device/types';
import type { AppLanguage } from '@/localisation/i18n';
import { storedLogin } from '../platform/control/stored-login';
import { startPlatform, type Platform } from '../platform/server';
import { Finger } from './finger';
import { keepShownTexts, takeShownText } from './shown-texts';

export { expect };

type Opening<Name extends RouteName> = {
  params?: RouteParams[Name];
  /** Default: Android. */
  os?: SystemName;
  /** Default: the local environment, in Chinese. */
  env?: EnvironmentName;
  language?: AppLanguage;
  /** A link that starts the app. */
  link?: string;
  /** Outcomes of simulated outside services, by service name. */
  simulate?: Readonly<Record<string, string>>;
  /** Further start settings: brand, model, version. */
  settings?: Readonly<Record<string, string>>;
};

/** The clock stops a little later than now: a busy page is late to hear of it. */
const AHEAD_MS = 10_000;

/** The app on a phone of its own, with empty storage. */
export class App {
  readonly finger: Finger;

  constructor(
    private readonly page: Page,
    private readonly platform: Platform,
  ) {
    this.finger = new Finger(page);
  }

  /**
   * Starts the app: `open()`, `open({ os: 'ios' })`, `open('Gallery', { params: … })`. Opening it again
   * keeps what it stored.
   */
  async open<Name extends RouteName>(
    route?: Name | Opening<Name>,
    opening: Opening<Name> = {},
  ): Promise<void> {
    if (typeof route === 'object') return this.open(undefined, route);
    const { params, os, env, language, link, simulate = {}, settings = {} } = opening;
    // an address that differs behind "#" only would not start the app again, and an open page learns late of
    // what was stored beside it
    if (this.page.url() !== 'about:blank') await this.page.goto('about:blank');
    if (language) await this.store({ '@app_language': language });
    const query = new URLSearchParams({
      ...(os && { os }),
      ...(env && { env }),
      ...(link && { link }),
      ...settings,
      ...Object.fromEntries(
        Object.entries(simulate).map(([name, value]) => [`simulate.${name}`, value]),
      ),
    });
    const given = params ? `?${encodeURI(JSON.stringify(params))}` : '';
    await this.page.goto(`${this.platform.address}/?${query}${route ? `#/${route}${given}` : ''}`);
  }

  /** Makes it a phone that keeps some points at its upper and lower edge to itself; before the app opens. */
  async addNotch({ top = 47, bottom = 34 } = {}) {
    const session = await this.page.context().newCDPSession(this.page);
    await session.send('Emulation.setSafeAreaInsetsOverride', { insets: { top, bottom } });
  }

  /** Makes the phone that of somebody who has accepted the privacy notice. */
  async agree() {
    const stored = { state: { isAgreePrivacy: true }, version: 0 };
    await this.store({ 'user-settings-storage': JSON.stringify(stored) });
  }

  /** Makes the phone that of somebody who is logged in and has given consent. */
  async logIn(account?: string) {
    await this.store(storedLogin(this.platform.control.logIn(account)));
  }

  /** Puts values into the phone's storage while the app is closed. */
  async store(values: Readonly<Record<string, string>>) {
    const context = this.page.context();
    const origin = this.platform.address;
    const { cookies, origins } = await context.storageState();
    const kept = origins.find(entry => entry.origin === origin)?.localStorage ?? [];
    const localStorage = [
      ...kept.filter(({ name }) => !(name in values)),
      ...Object.entries(values).map(([name, value]) => ({ name, value })),
    ];
    await context.setStorageState({ cookies, origins: [{ origin, localStorage }] });
  }

  /** Sets the phone's clock and the platform's: "2026-05-01 23:30:00" (UTC+8). Both run on from there. */
  async setTime(time: string) {
    this.platform.control.setTime(time);
    await this.page.clock.setSystemTime(new Date(`${time.replace(' ', 'T')}+08:00`));
  }

  /**
   * Waits until the app has shown a text that soon goes again, such as a toast; it may be gone by now. Texts
   * are asked for in their order.
   */
  async tells(text: string) {
    await base.step(
      `The app tells “${text}”`,
      () => expect.poll(() => takeShownText(this.page, text), { intervals: [100] }).toBe(true),
      { box: true },
    );
  }

  /**
   * Stops the phone's clock, for a look at what moves. From now on it runs with the finger, and by
   * `page.clock.runFor`. The page needs `page.clock.install()` before the app opens.
   */
  async stopTime() {
    await this.page.clock.pauseAt((await this.page.evaluate(() => Date.now())) + AHEAD_MS);
    this.finger.pass = milliseconds => this.page.clock.runFor(milliseconds);
  }

  /** Presses the keys of one of the app's own keypads, one after the other. */
  async press(keys: string) {
    for (const key of keys) await this.page.getByRole('button', { name: key, exact: true }).tap();
  }

  /**
   * The next call of a path reaches the platform, which acts on it, but its answer is lost on the way: the
   * connection breaks, or a gateway answers with an HTTP status such as 504 instead.
   */
  async loseAnswer(path: string, status?: number) {
    const losing = async (route: Route) => {
      await route.fetch();
      await (status ? route.fulfill({ status, body: 'gateway error' }) : route.abort());
    };
    await this.page.route(address => address.pathname.endsWith(path), losing, { times: 1 });
  }

  /** The next call of a path never reaches the platform. */
  async loseRequest(path: string) {
    const losing = (route: Route) => route.abort();
    await this.page.route(address => address.pathname.endsWith(path), losing, { times: 1 });
  }

  /** Loses the next answer, and then there is no network until the test says so. */
  async loseNetwork(path: string) {
    const losing = async (route: Route) => {
      await route.fetch();
      await this.page.context().setOffline(true);
      await route.abort();
    };
    await this.page.route(address => address.pathname.endsWith(path), losing, { times: 1 });
  }

  /** The phone's back button. */
  async back() {
    await this.page.keyboard.press('Escape');
  }

  /** A link from outside that reaches the running app. */
  async follow(link: string) {
    await this.page.evaluate(
      detail => window.dispatchEvent(new CustomEvent('app-link', { detail })),
      link,
    );
  }
}

/** What was asked of the platform, and what it answered. */
const describe = async (response: Response) => {
  const request = response.request();
  const answer = await response.text().catch(() => '(no longer known)');
  return [
    `${request.method()} ${request.url()} → ${response.status()}`,
    `  sent: ${request.postData() ?? ''}`,
    `  answer: ${answer.slice(0, 2000)}`,
  ].join('\n');
};

/** Leaves a text beside the picture of a failed journey. */
const keep = async (info: TestInfo, name: string, lines: readonly string[]) => {
  const path = info.outputPath(name);
  await writeFile(path, lines.join('\n'));
  info.attachments.push({ name, path, contentType: 'text/plain' });
};

/** How many times slower than this machine the phone is. */
const SLOWDOWN = Number(process.env.SLOWDOWN ?? 1);

type Fixtures = { platform: Platform; app: App };

export const test = base.extend<Fixtures>({
  platform: async ({}, use) => {
    const platform = await startPlatform({ port: 0, web: process.env.WEB_BUILD });
    await use(platform);
    await platform.close();
  },

  page: async ({ page }, use, info) => {
    const lines: string[] = [];
    const crashes: string[] = [];
    const responses: Response[] = [];
    page.on('console', message => lines.push(`[${message.type()}] ${message.text()}`));
    page.on('pageerror', error => crashes.push(error.stack ?? error.message));
    page.on('response', response => {
      if (['fetch', 'xhr'].includes(response.request().resourceType())) responses.push(response);
    });
    await keepShownTexts(page);
    if (SLOWDOWN > 1) {
      const session = await page.context().newCDPSession(page);
      await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    }
    await use(page);
    if (info.status !== info.expectedStatus || crashes.length) {
      await keep(info, 'console.txt', lines);
      await keep(info, 'requests.txt', await Promise.all(responses.map(describe)));
    }
    if (crashes.length) throw new Error(`The app threw:\n${crashes.join('\n')}`);
  },

  app: async ({ page, platform }, use) => {
    await use(new App(page, platform));
  },
});
