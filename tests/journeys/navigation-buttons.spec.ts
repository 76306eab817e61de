import type { Page } from '@playwright/test';
import type { RouteName } from '@/core/navigation/routes';
import { expect, test } from '../journey';
import { openings, PlatformClient } from '../openings';

/* Android draws the app behind its three navigation buttons: nothing that can be pressed may end there. */

const SCREEN = { width: 360, height: 640 };
const BUTTONS = 48;

/** Scrolls to the end, and returns the names of what can be pressed behind the navigation buttons. */
const findCovered = (page: Page) =>
  page.evaluate(
    ({ width, height, top }) => {
      if (document.querySelector('[aria-label="沃岚"], [role=progressbar]:not([aria-valuenow])')) {
        return ['The screen is still loading.'];
      }
      for (const element of document.querySelectorAll('*')) {
        const { overflowY } = getComputedStyle(element);
        if (/auto|scroll/.test(overflowY)) element.scrollTop = element.scrollHeight;
      }
      const covered = new Set<string>();
      for (let y = top; y < height; y += 8) {
        for (let x = 8; x < width; x += 16) {
          const found = document
            .elementFromPoint(x, y)
            ?.closest('button, a, input, textarea, [role=button], [tabindex="0"]');
          // without the invisible margin of small buttons
          if (found && found.getBoundingClientRect().bottom > top + 4) {
            covered.add(found.getAttribute('aria-label') ?? found.textContent ?? '');
          }
        }
      }
      return [...covered];
    },
    { ...SCREEN, top: SCREEN.height - BUTTONS },
  );

/** Without buttons, for iPhones only, or loading from hosts that tests can't reach. */
const LEFT_OUT: readonly RouteName[] = ['Welcome', 'RechargeIAP', 'LibreChat', 'VideoPlay'];

const screens = openings.filter(({ name }) => !LEFT_OUT.includes(name));
const GROUP = 10;

test.use({ viewport: SCREEN });
for (let start = 0; start < screens.length; start += GROUP) {
  const group = screens.slice(start, start + GROUP);
  test(`nothing ends behind the navigation buttons, from ${group[0]?.title}`, async ({
    app,
    page,
    platform,
  }) => {
    const client = new PlatformClient(platform.address);
    await app.addNotch({ top: 24, bottom: BUTTONS });
    await app.logIn();
    for (const { name, title, paramsFrom } of group) {
      await app.open(name, { params: await paramsFrom(client) });
      await expect.poll(() => findCovered(page), title).toEqual([]);
    }
  });
}
