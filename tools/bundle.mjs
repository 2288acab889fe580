import { renameSync } from 'node:fs';
import { build } from 'rolldown';
import { viteImportGlobPlugin } from 'rolldown/experimental';

export async function bundle(input, file) {
  // Temporary path of the new bundle. The complete file replaces the previous bundle in one step, because another
  // process may be loading that one.
  const draft = `${file}.${process.pid}`;
  await build({
    input,
    platform: 'node',
    plugins: [viteImportGlobPlugin()],
    // The helper functions for compiled decorators aren't an installed package, so they go into the bundle.
    external: /^(node:|@?(?!oxc-project\/)[a-z])/,
    logLevel: 'warn',
    output: { file: draft, format: 'esm', keepNames: true, codeSplitting: false },
  });
  renameSync(draft, file);
}
