type Page = { visible: boolean; features: Record<string, boolean> };

/** What the app may show. The app takes a missing entry for a visible one. */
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

/** "markets" names a page, "home.game" a feature of one. */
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
