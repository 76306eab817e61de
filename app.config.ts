import fs from 'node:fs';
import path from 'node:path';
import type { ExpoConfig } from 'expo/config';

type Json = { [name: string]: Json | string | number | boolean | null };

const read = (file: string): Json => {
  const full = path.join(__dirname, file);
  return fs.existsSync(full) ? JSON.parse(fs.readFileSync(full, 'utf8')) : {};
};

const merge = (base: Json, over: Json): Json => {
  const merged: Json = { ...base };
  for (const [name, value] of Object.entries(over)) {
    const old = merged[name];
    merged[name] =
      old && value && typeof old === 'object' && typeof value === 'object'
        ? merge(old, value)
        : value;
  }
  return merged;
};

/** settings.local.json is yours alone: it is never committed, so keys of outside services go there. */
const settings = merge(read('settings.json'), read('settings.local.json'));

const config: ExpoConfig = {
  name: 'vxAppRn',
  slug: 'vx-app-rn',
  version: '1.0.32',
  scheme: ['brellonix', 'rudodedidodiz'],
  orientation: 'portrait',
  userInterfaceStyle: 'dark',
  ios: { bundleIdentifier: 'com.brellonix.app', supportsTablet: false },
  android: { package: 'com.brellonix.app' },
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
  extra: { environment: process.env.APP_ENV ?? 'prod', settings },
};

export default config;
