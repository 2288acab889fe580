import { build } from 'vite';
import { buildContent } from '../content/build';

/** `npm run build`: the release page with the content, in "dist", to be served from any folder. */
await build({ base: './', logLevel: 'warn', build: { outDir: 'dist', emptyOutDir: true } });
await buildContent('dist/content', { release: true });
console.log('The release page is in "dist".');
