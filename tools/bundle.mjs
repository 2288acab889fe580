import { build } from 'rolldown';
import { viteImportGlobPlugin } from 'rolldown/experimental';

export const bundle = (input, file) =>
  build({
    input,
    platform: 'node',
    plugins: [viteImportGlobPlugin()],
    // The helpers that decorators compile to are no package: the bundler brings them along.
    external: /^(node:|@?(?!oxc-project\/)[a-z])/,
    logLevel: 'warn',
    output: { file, format: 'esm', keepNames: true, codeSplitting: false },
  });
