import { create } from 'zustand';
import { fetchStaticFile } from '@/core/static-files';
import { isObject } from '@/core/type-guards';

type FeaturePage = { visible?: boolean; features?: Readonly<Record<string, boolean | null>> };

/** Remote config that shows or hides pages and features without a new build. */
export type FeatureConfig = { pages: Readonly<Record<string, FeaturePage>> };

export const isFeatureConfig = (value: unknown): value is FeatureConfig =>
  isObject(value) && 'pages' in value && isObject(value.pages) && !Array.isArray(value.pages);

type FeatureStore = {
  /** Last valid config, kept if a later request fails. */
  config: FeatureConfig | undefined;
  loading: boolean;
  /** Whether the last request succeeded. */
  isFetched: boolean;
  error: string | undefined;
  fetchConfig: () => Promise<void>;
};

const DOCUMENT = '/app-permissions/1.0.32-20261014.json';

/** Request in flight, shared by parallel calls. */
let running: Promise<void> | undefined;

export const useFeatureStore = create<FeatureStore>()(set => {
  const load = async () => {
    set({ loading: true, error: undefined });
    try {
      const config = await fetchStaticFile(DOCUMENT);
      if (!isFeatureConfig(config)) throw new Error('Invalid feature config');
      set({ config, loading: false, isFetched: true });
    } catch (failure) {
      const error = failure instanceof Error ? failure.message : String(failure);
      set({ error, loading: false, isFetched: false });
    } finally {
      running = undefined;
    }
  };
  return {
    config: undefined,
    loading: false,
    isFetched: false,
    error: undefined,
    fetchConfig: () => (running ??= load()),
  };
});

type Feature = { visible: boolean; features?: FeaturePage['features'] };

/** Everything is hidden until the config is loaded. After that, anything it doesn't list is visible. */
const find = (config: FeatureConfig | undefined, page: string, feature?: string): Feature => {
  if (!config) return { visible: false };
  const found = config.pages[page];
  if (feature) return { visible: found?.features?.[feature] ?? true };
  return { visible: found?.visible ?? true, features: found?.features };
};

/** Whether a page such as "markets" or a feature such as "login.certificationVisible" is visible. */
export const useFeatures = (key: string, feature?: string) => {
  const config = useFeatureStore(store => store.config);
  const isFetched = useFeatureStore(store => store.isFetched);
  const [page = '', name] = feature === undefined ? key.split('.') : [key, feature];
  return { ...find(config, page, name), isFetched };
};
