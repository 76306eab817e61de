type Page = { visible: boolean; features: Record<string, boolean> };

/** Visibility of pages and features. The app shows everything that is not listed. */
export type Features = { pages: Record<string, Page> };

const PAGES = {
  login: [
    'thirdPartyLoginService',
    'certificationVisible',
    'liteLLMVisible',
    'huaweiLiteLLMVisible',
  ],
  home: ['game', 'authUnlockItem'],
  markets: [],
  community: [],
  account: ['qelcard'],
  personalCenter: [],
} as const satisfies Record<string, readonly string[]>;

type PageName = keyof typeof PAGES;

/** Page such as "markets", or feature of a page such as "home.game". */
export type FeatureKey = {
  [Name in PageName]: Name | `${Name}.${(typeof PAGES)[Name][number]}`;
}[PageName];

export const allFeatures = (): Features => ({
  pages: Object.fromEntries(
    Object.entries(PAGES).map(([name, features]) => [
      name,
      { visible: true, features: Object.fromEntries(features.map(feature => [feature, true])) },
    ]),
  ),
});

export const showFeature = ({ pages }: Features, key: FeatureKey, visible: boolean) => {
  const [name = '', feature] = key.split('.');
  const page = pages[name];
  if (!page) throw new Error(`There is no page ${name}.`);
  if (feature) page.features[feature] = visible;
  else page.visible = visible;
};
