import type { Page } from '@playwright/test';
import { ROUTES } from '../../src/core/navigation/route-names';
import type { RouteName } from '../../src/core/navigation/routes';
import { expect, test } from '../journey';

/* Android phones with three navigation buttons: nothing that can be pressed may end behind them. */

const SCREEN = { width: 360, height: 640 };
const BAR = 48;

const MARKET = { projectId: '101', currencyPair: 'ZHIX/QEL' };
const ARTICLE = { articleId: '1', title: 'x', userId: '1' };

const PARAMS: { [Name in RouteName]?: object } = {
  Market: MARKET,
  ProductIntro: MARKET,
  RechargeQueue: MARKET,
  QelPoolDetailList: MARKET,
  QelPoolRechargeList: MARKET,
  WriteOffList: MARKET,
  Withhold: MARKET,
  ProjectInfo: MARKET,
  ProjectDetail: { id: '101' },
  RoadMapGanttChart: MARKET,
  FaqArticleDetail: { articleId: 101 },
  FaqCategoryDetail: { bigTagId: 1, title: 'x' },
  FeedbackResult: { feedbackNo: 'FB1' },
  FeedbackDetail: { id: '7' },
  ReceiveTransfer: { id: '5' },
  Webview: { uri: 'https://varnel.example' },
  ComputeCardActivationSuccess: { amount: 100, quota: 20, purposeId: '1', purposeName: 'Training' },
  ConfirmLogin: { qrCode: 'web-login' },
  CommunityDetail: ARTICLE,
  CommentList: ARTICLE,
  CompleteAccountInfo: { tempToken: 't' },
  EnterCodeLogin: { type: 'phone', account: '13800138000' },
};

/** Scrolls everything down, until no more rows are loaded. */
const scrollToEnd = async (page: Page) => {
  const scroll = () =>
    page.evaluate(() => {
      let moved = false;
      for (const element of document.querySelectorAll('*')) {
        if (!/auto|scroll/.test(getComputedStyle(element).overflowY)) continue;
        const before = element.scrollTop;
        element.scrollTop = element.scrollHeight;
        moved ||= element.scrollTop !== before;
      }
      return moved;
    });
  for (let step = 0; step < 10 && (await scroll()); step += 1) await page.waitForTimeout(300);
};

/** Names of what can be pressed, but lies behind the bar by more than its padding. */
const findCovered = (page: Page) =>
  page.evaluate(
    ([top, height]) =>
      [...document.querySelectorAll('button, a, input, textarea, [role=button], [tabindex="0"]')]
        .filter(element => {
          const box = element.getBoundingClientRect();
          if (box.width < 8 || box.height < 8 || element.closest('[inert], [aria-hidden=true]'))
            return false;
          if (box.bottom <= top! + 6 || box.top >= height! - 4) return false;
          const x = Math.min(Math.max(5, box.x + box.width / 2), innerWidth - 5);
          const hit = document.elementFromPoint(x, Math.min(box.bottom, height!) - 3);
          return hit !== null && (element.contains(hit) || hit.contains(element));
        })
        .map(element =>
          (element.getAttribute('aria-label') ?? element.textContent ?? '').slice(0, 30),
        ),
    [SCREEN.height - BAR, SCREEN.height],
  );

/** Opened on iPhones only, whose home indicator is lower. */
const IPHONE_ONLY: readonly RouteName[] = ['RechargeIAP'];

const names = (Object.values(ROUTES) as RouteName[]).filter(name => !IPHONE_ONLY.includes(name));
const GROUP = 12;

test.use({ viewport: SCREEN });
for (let start = 0; start < names.length; start += GROUP) {
  test(`nothing ends behind the navigation buttons, from ${names[start]}`, async ({
    app,
    page,
  }) => {
    test.setTimeout(120_000);
    await app.addNotch({ top: 24, bottom: BAR });
    await app.logIn();
    for (const name of names.slice(start, start + GROUP)) {
      await app.open(name, { params: PARAMS[name] as never });
      await page.waitForLoadState('networkidle');
      const findAtEnd = async () => {
        await scrollToEnd(page);
        return findCovered(page);
      };
      await expect.poll(findAtEnd, name).toEqual([]);
    }
  });
}
