import { renameSync } from 'node:fs';
import { build } from 'rolldown';
import { viteImportGlobPlugin } from 'rolldown/experimental';

export async function bundle(input, file) {
  // Another process may be loading the last bundle, so that is replaced as a whole.
  const draft = `${file}.${process.pid}`;
  await build({
    input,
    platform: 'node',
    plugins: [viteImportGlobPlugin()],
    // The helpers that decorators compile to are no package: the bundler brings them along.
    external: /^(node:|@?(?!oxc-project\/)[a-z])/,
    logLevel: 'warn',
    output: { file: draft, format: 'esm', keepNames: true, codeSplitting: false },
  });
  renameSync(draft, file);
}
