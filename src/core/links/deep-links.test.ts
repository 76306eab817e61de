import { linkTarget, parseAppDeepLink } from './deep-links';

jest.mock('@/core/settings', () => ({ settings: require('../../../settings.json') }));

const article = (articleId: number) => ({ screen: 'FaqArticleDetail', params: { articleId } });
const tab = (screen: string) => ({ screen: 'Tabbar', params: { screen } });

test.each([
  ['brellonix://openApp', tab('Home')],
  ['brellonix://openApp/markets', tab('Markets')],
  ['https://admin.varnel.example/openApp/community/', tab('Community')],
  ['rudodedidodiz://openApp/profile?from=mail', tab('PersonalCenter')],
  ['brellonix://openApp?type=faq&id=12', article(12)],
  ['brellonix://openApp/?id=7&id=12&type=%66aq', article(12)],
  ['brellonix://openApp/markets?type=faq&id=12', tab('Markets')],
  ['brellonix://openApp?type=FAQ&id=12', tab('Home')],
  ['brellonix://openApp?type=faq&id=0', tab('Home')],
  ['brellonix://openApp?type=faq&id=1e3', tab('Home')],
  ['brellonix://openapp', undefined],
  ['brellonix://Settings', undefined],
  ['brellonix://constructor', undefined],
  ['https://admin.varnel.example.evil.example/openApp', undefined],
  ['https://elsewhere.example/openApp', undefined],
])('%s', (address, target) => {
  expect(linkTarget(address)).toEqual(target);
});

test('malformed query parameters are ignored', () => {
  expect(parseAppDeepLink('openApp?%E0%A4%A=1&=2&type=faq=x&id=12?more')).toEqual(article(12));
});
