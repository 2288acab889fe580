import type { BundleIndex } from '#engine/assets/BundleIndex';
import { writeVersionMap } from '#engine/assets/versionMap';
import type { Output } from './Output';
import type { StepResult } from './StepResult';

const EMPTY_INDEX: BundleIndex = { pages: [], pictures: {}, files: {}, layouts: '' };

/** Writes the index file of each bundle, from the results of all steps. */
export function writeIndexes(results: readonly StepResult[], output: Output): void {
  const indexes: Record<string, BundleIndex> = {};
  for (const [bundle, part] of results.flatMap(({ bundles }) => Object.entries(bundles))) {
    const index = indexes[bundle] ?? EMPTY_INDEX;
    indexes[bundle] = { ...index, ...part, files: { ...index.files, ...part.files } };
  }
  for (const [bundle, index] of Object.entries(indexes)) {
    if (bundle === 'ext-res') output.write('ext-res/version.json', JSON.stringify(writeVersionMap(index)));
    else output.write(`${bundle}/index.json`, JSON.stringify(index));
  }
}
