// Runs tools/<name>.ts. A fresh clone needs no setup: missing packages are installed first.
// Old versions of Node must be able to read this file and what it imports, so that they can say what is missing.
import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { hasPackages } from './packages.mjs';
import { findMissingRequirement } from './requirements.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
process.chdir(root);
const name = process.argv[2];

const problem = findMissingRequirement(name);
if (problem) {
  console.error(problem);
  process.exit(1);
}
if (!hasPackages()) {
  const { status } = spawnSync(process.execPath, ['tools/installPackages.mjs'], { stdio: 'inherit' });
  if (status !== 0) process.exit(status ?? 1);
}

const file = join(root, `node_modules/.cache/tools/${name}.mjs`);
const { bundle } = await import('./bundle.mjs');
await bundle(`tools/${name}.ts`, file);
// Node 20 has no `navigator`, but PixiJS needs one while it loads. The bundle can't set it, because it loads its
// packages before its own code.
if (!globalThis.navigator) globalThis.navigator = { userAgent: '' };
await import(pathToFileURL(file).href);
