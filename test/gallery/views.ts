import '#component/register';
import { ClassUtils, type Concrete } from '#engine/base/ClassUtils';
import { View } from '#extension/view/View';
import { offerSampleEntities } from './entities';

/** Data for the views of a feature, by the names of their classes. A function makes it anew at each opening. */
export type Samples = Readonly<Record<string, unknown>>;

import.meta.glob(['/src/module/**/*.ts', './examples/*.ts', '!**/*.test.ts', '!**/*.layout.ts'], { eager: true });
const samples = import.meta.glob<Samples>('./samples/*.ts', { eager: true, import: 'default' });
const data: Samples = Object.assign({}, ...Object.values(samples));

export interface Shown {
  name: string;
  type: Concrete<View>;
  /** What it is opened with. */
  makeData: () => unknown;
}

/** Every view that has a layout, in the order of their names. */
export function findViews(): Shown[] {
  offerSampleEntities();
  const shown: Shown[] = [];
  for (const name of ClassUtils.names.sort()) {
    const type = ClassUtils.getClass<View>(name);
    if (!(type?.prototype instanceof View) || !new type().skinName) continue;
    const sample = data[name];
    shown.push({ name, type, makeData: () => (typeof sample === 'function' ? sample() : sample) });
  }
  return shown;
}
