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
import type { SystemName } from '@/device/types/system';
import type { AppLanguage } from '@/localisation/i18n';
import { storedLogin } from '../platform/control/stored-login';
import { startPlatform, type Platform } from '../platform/server';
import { Finger } from './finger';
import { recordShownTexts, takeShownText } from './shown-texts';

export { expect };

type Opening<Name extends RouteName> = {
  params?: RouteParams[Name];
  /** Android by default. */
  os?: SystemName;
  /** The local environment by default. */
  env?: EnvironmentName;
  language?: AppLanguage;
  /** Link that starts the app. */
  link?: string;
  /** Outcomes of simulated services, by service name. */
  simulate?: Readonly<Record<string, string>>;
  /** More start settings, such as brand, model or version. */
  settings?: Readonly<Record<string, string>>;
};

/** Margin for stopping the page's clock, as a busy page receives the command late. */
const CLOCK_MARGIN_MS = 10_000;

/** The app on a simulated phone, initially with empty storage. */
export class App {
  readonly finger: Finger;

  constructor(
    private readonly page: Page,
    private readonly platform: Platform,
  ) {
    this.finger = new Finger(page);
  }

  /**
   * Starts or restarts the app: `open()`, `open({ os: 'ios' })`, `open('Gallery', { params: … })`.
   * The storage is kept.
   */
  async open<Name extends RouteName>(
    route?: Name | Opening<Name>,
    opening: Opening<Name> = {},
  ): Promise<void> {
    if (typeof route === 'object') return this.open(undefined, route);
    const { params, os, env, language, link, simulate = {}, settings = {} } = opening;
    // leave the page first: a change of the hash alone would not restart the app, and an open page
    // notices changes of its storage too late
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

  /** Simulates safe areas at the top and bottom of the screen. Call it before the app opens. */
  async addNotch({ top = 47, bottom = 34 } = {}) {
    const session = await this.page.context().newCDPSession(this.page);
    await session.send('Emulation.setSafeAreaInsetsOverride', { insets: { top, bottom } });
  }

  /** Stores that the privacy policy has been accepted. */
  async agree() {
    const stored = { state: { isAgreePrivacy: true }, version: 0 };
    await this.store({ 'user-settings-storage': JSON.stringify(stored) });
  }

  /** Stores a login, with the privacy policy accepted. */
  async logIn(account?: string) {
    await this.store(storedLogin(this.platform.control.logIn(account)));
  }

  /** Writes values to the phone's storage while the app is closed. */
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

  /**
   * Sets the clocks of the phone and the platform: "2026-05-01 23:30:00" (UTC+8). Both continue
   * from there.
   */
  async setTime(time: string) {
    this.platform.control.setTime(time);
    await this.page.clock.setSystemTime(new Date(`${time.replace(' ', 'T')}+08:00`));
  }

  /**
   * Waits until a text has appeared, even if it has disappeared again, such as a toast. Several
   * texts must be awaited in the order of their appearance.
   */
  async shows(text: string) {
    await base.step(
      `The app shows “${text}”`,
      () => expect.poll(() => takeShownText(this.page, text), { intervals: [100] }).toBe(true),
      { box: true },
    );
  }

  /**
   * Stops the page's clock to check animations. It then only advances with finger gestures and
   * `page.clock.runFor`. Requires `page.clock.install()` before the app opens.
   */
  async stopTime() {
    await this.page.clock.pauseAt((await this.page.evaluate(() => Date.now())) + CLOCK_MARGIN_MS);
    this.finger.pass = milliseconds => this.page.clock.runFor(milliseconds);
  }

  /** Presses keys of the app's own keypads, one after the other. */
  async press(keys: string) {
    for (const key of keys) await this.page.getByRole('button', { name: key, exact: true }).tap();
  }

  /**
   * Loses the response to the next request of a path: the platform handles the request, but then
   * the connection breaks, or a gateway responds with an HTTP status such as 504.
   */
  async loseAnswer(path: string, status?: number) {
    const handler = async (route: Route) => {
      await route.fetch();
      await (status ? route.fulfill({ status, body: 'gateway error' }) : route.abort());
    };
    await this.page.route(address => address.pathname.endsWith(path), handler, { times: 1 });
  }

  /** Aborts the next request of a path before it reaches the platform. */
  async loseRequest(path: string) {
    const handler = (route: Route) => route.abort();
    await this.page.route(address => address.pathname.endsWith(path), handler, { times: 1 });
  }

  /**
   * Loses the next response of a path and goes offline until the test calls `setOffline(false)`.
   */
  async loseNetwork(path: string) {
    const handler = async (route: Route) => {
      await route.fetch();
      await this.page.context().setOffline(true);
      await route.abort();
    };
    await this.page.route(address => address.pathname.endsWith(path), handler, { times: 1 });
  }

  /** Presses the phone's back button. */
  async back() {
    await this.page.keyboard.press('Escape');
  }

  /** Opens a link while the app is running. */
  async follow(link: string) {
    await this.page.evaluate(
      detail => window.dispatchEvent(new CustomEvent('app-link', { detail })),
      link,
    );
  }
}

/** Formats a request and its response for the log. */
const describe = async (response: Response) => {
  const request = response.request();
  const body = await response.text().catch(() => '(no longer available)');
  return [
    `${request.method()} ${request.url()} → ${response.status()}`,
    `  sent: ${request.postData() ?? ''}`,
    `  received: ${body.slice(0, 2000)}`,
  ].join('\n');
};

/** Saves a text file beside the screenshot of a failed journey. */
const attach = async (info: TestInfo, name: string, lines: readonly string[]) => {
  const path = info.outputPath(name);
  await writeFile(path, lines.join('\n'));
  info.attachments.push({ name, path, contentType: 'text/plain' });
};

/** Factor by which the simulated phone is slower than this machine. */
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
    await recordShownTexts(page);
    // on a busy machine, the app's requests would time out before a test releases the response
    await page.addInitScript(() => {
      Object.defineProperty(XMLHttpRequest.prototype, 'timeout', { set: () => {} });
    });
    if (SLOWDOWN > 1) {
      const session = await page.context().newCDPSession(page);
      await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    }
    await use(page);
    if (info.status !== info.expectedStatus || crashes.length) {
      await attach(info, 'console.txt', lines);
      await attach(info, 'requests.txt', await Promise.all(responses.map(describe)));
    }
    if (crashes.length) throw new Error(`The app threw:\n${crashes.join('\n')}`);
  },

  app: async ({ page, platform }, use) => {
    await use(new App(page, platform));
  },
});
