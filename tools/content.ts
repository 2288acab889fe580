// Builds the pictures, characters, sounds, tables and layouts that the client loads.
import { buildContent } from '../content/build';

const start = performance.now();
const made = await buildContent();
const seconds = ((performance.now() - start) / 1000).toFixed(1);
console.log(made.length ? `Made ${made.join(', ')} in ${seconds} s.` : 'The content is up to date.');
