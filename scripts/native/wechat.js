const fs = require('node:fs');
const path = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

const CALL = 'sendBroadcast(intentToBroadcast);';

/**
 * The package passes WeChat's answer on to whichever app listens, and whoever has it can log in as the user.
 * This keeps it within the app. It has to stand before the package's own plug-in, whose file it changes.
 */
module.exports = config =>
  withDangerousMod(config, [
    'android',
    project => {
      const folder = path.join(
        project.modRequest.platformProjectRoot,
        'app/src/main/java',
        ...project.android.package.split('.'),
        'wxapi',
      );
      for (const name of fs.readdirSync(folder)) {
        const file = path.join(folder, name);
        const code = fs.readFileSync(file, 'utf8');
        if (!code.includes(CALL)) throw new Error(`${name} passes nothing on`);
        fs.writeFileSync(
          file,
          code.replace(CALL, `intentToBroadcast.setPackage(getPackageName());\n${CALL}`),
        );
      }
      return project;
    },
  ]);
