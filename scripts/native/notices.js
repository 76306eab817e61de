const fs = require('node:fs');
const path = require('node:path');
const { IOSConfig, withDangerousMod, withXcodeProject } = require('expo/config-plugins');

const NAME = 'NOTICES.txt';

const findPackage = (name, from) => {
  for (let folder = from; ; folder = path.dirname(folder)) {
    const found = path.join(folder, 'node_modules', name);
    if (fs.existsSync(path.join(found, 'package.json'))) return fs.realpathSync(found);
    if (folder === path.dirname(folder)) return undefined;
  }
};

/** All packages that the app depends on, directly or indirectly, with their licence texts. */
const collect = root => {
  const found = new Map();
  const visit = folder => {
    const { name, version, license, dependencies = {} } = require(
      path.join(folder, 'package.json'),
    );
    if (found.has(folder)) return;
    const file = fs.readdirSync(folder).find(entry => /^(licen[cs]e|copying)(\.|$)/i.test(entry));
    const text = file ? fs.readFileSync(path.join(folder, file), 'utf8').trim() : '';
    found.set(folder, { title: `${name} ${version}`, text: text || `License: ${license}` });
    for (const dependency of Object.keys(dependencies)) {
      const next = findPackage(dependency, folder);
      if (next) visit(next);
    }
  };
  const { dependencies } = require(path.join(root, 'package.json'));
  for (const name of Object.keys(dependencies)) {
    const folder = findPackage(name, root);
    if (folder) visit(folder);
  }
  return [...found.values()];
};

/** Groups packages with the same licence text. */
const writeNotices = root => {
  const titles = new Map();
  for (const { title, text } of collect(root))
    titles.set(text, [...(titles.get(text) ?? []), title]);
  return [...titles]
    .map(([text, names]) => `${[...new Set(names)].sort().join('\n')}\n\n${text}`)
    .join(`\n\n${'-'.repeat(80)}\n\n`);
};

const write = (folder, root) => {
  fs.mkdirSync(folder, { recursive: true });
  fs.writeFileSync(path.join(folder, NAME), `${writeNotices(root)}\n`);
};

/** Adds the licences of all dependencies to the app, as those licences require. */
module.exports = config => {
  const onAndroid = withDangerousMod(config, [
    'android',
    project => {
      const { platformProjectRoot, projectRoot } = project.modRequest;
      write(path.join(platformProjectRoot, 'app/src/main/assets'), projectRoot);
      return project;
    },
  ]);
  const written = withDangerousMod(onAndroid, [
    'ios',
    project => {
      const { platformProjectRoot, projectRoot, projectName } = project.modRequest;
      write(path.join(platformProjectRoot, projectName), projectRoot);
      return project;
    },
  ]);
  return withXcodeProject(written, project => {
    const { projectName } = project.modRequest;
    project.modResults = IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath: `${projectName}/${NAME}`,
      groupName: projectName,
      isBuildFile: true,
      project: project.modResults,
      verbose: true,
    });
    return project;
  });
};
