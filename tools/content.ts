// Builds the pictures, characters, sounds, tables and layouts that the client loads.
import { buildContent } from '../content/build';

const startTime = performance.now();
const builtParts = await buildContent();
const seconds = ((performance.now() - startTime) / 1000).toFixed(1);
console.log(builtParts.length ? `Made ${builtParts.join(', ')} in ${seconds} s.` : 'The content is up to date.');
