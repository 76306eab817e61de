const fs = require('node:fs');
const path = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const NAME = 'no_data_extraction';

const DOMAINS = [
  'root',
  'file',
  'database',
  'sharedpref',
  'external',
  'device_root',
  'device_file',
  'device_database',
  'device_sharedpref',
];

const excludeAll = element => `  <${element}>
${DOMAINS.map(domain => `    <exclude domain="${domain}" path="."/>\n`).join('')}  </${element}>
`;

const RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
${excludeAll('cloud-backup')}${excludeAll('device-transfer')}</data-extraction-rules>
`;

/**
 * Excludes all data from transfers to a new phone, which `allowBackup` no longer prevents since
 * Android 12. The encrypted storage would arrive without its key, which never leaves the old phone.
 */
module.exports = config => {
  const withRules = withAndroidManifest(config, manifest => {
    const app = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    app.$['android:dataExtractionRules'] = `@xml/${NAME}`;
    return manifest;
  });
  return withDangerousMod(withRules, [
    'android',
    project => {
      const folder = path.join(project.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      fs.mkdirSync(folder, { recursive: true });
      fs.writeFileSync(path.join(folder, `${NAME}.xml`), RULES);
      return project;
    },
  ]);
};
