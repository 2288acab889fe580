// Runs tools/<name>.ts: installs missing packages first, so that a fresh clone needs no set-up step.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
process.chdir(root);

const wanted = readFileSync('package-lock.json', 'utf8');
const stamp = 'node_modules/.installed';
if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== wanted) {
  console.log('Installing packages …');
  const npm = spawnSync('npm', ['ci', '--no-audit', '--no-fund'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (npm.status !== 0) process.exit(npm.status ?? 1);
  writeFileSync(stamp, wanted);
}

const name = process.argv[2];
const file = join(root, `node_modules/.cache/tools/${name}.mjs`);
const { build } = await import('rolldown');
const { viteImportGlobPlugin } = await import('rolldown/experimental');
await build({
  input: `tools/${name}.ts`,
  platform: 'node',
  plugins: [viteImportGlobPlugin()],
  // The helpers that decorators compile to are no package: the bundler brings them along.
  external: /^(node:|@?(?!oxc-project\/)[a-z])/,
  logLevel: 'warn',
  output: { file, format: 'esm', keepNames: true, codeSplitting: false },
});
// A bundle loads its packages before its own code, which gives PixiJS the navigator that Node 20 lacks.
globalThis.navigator ??= { userAgent: '' };
await import(pathToFileURL(file).href);
