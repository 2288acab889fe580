// Runs tools/<name>.ts: installs missing packages first, so that a fresh clone needs no set-up step.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
process.chdir(root);

if (!hasPackages()) {
  console.log('Installing packages …');
  // The tools need all of them, also where the environment asks for a slim installation.
  const install = 'ci --include=dev --include=optional --prefer-offline --no-audit --no-fund';
  const npm = spawnSync('npm', install.split(' '), { stdio: 'inherit', shell: process.platform === 'win32' });
  if (npm.status !== 0) process.exit(npm.status ?? 1);
}

const name = process.argv[2];
const file = join(root, `node_modules/.cache/tools/${name}.mjs`);
const { bundle } = await import('./bundle.mjs');
await bundle(`tools/${name}.ts`, file);
// A bundle loads its packages before its own code, which gives PixiJS the navigator that Node 20 lacks.
globalThis.navigator ??= { userAgent: '' };
await import(pathToFileURL(file).href);

/** npm writes down what it has installed. Some packages are only for other machines. */
function hasPackages() {
  const list = 'node_modules/.package-lock.json';
  if (!existsSync(list)) return false;
  const [wanted, installed] = ['package-lock.json', list].map(
    (file) => JSON.parse(readFileSync(file, 'utf8')).packages,
  );
  return Object.entries(wanted).every(
    ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
  );
}
