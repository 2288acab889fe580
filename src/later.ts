import { insist } from '#engine/assets/insist';
import { ClassUtils } from '#engine/base/ClassUtils';

/** Loads the screens, if they aren't there yet. */
export const loadScreens = (): Promise<unknown> => insist(() => import('./screens'));

const screens = Object.keys(
  import.meta.glob(['./module/**/*.ts', '!**/onDemand/**', '!**/*.layout.ts', '!**/*.test.ts']),
);
for (const file of screens) ClassUtils.announce(file, loadScreens);

const onDemand = import.meta.glob(['./module/**/onDemand/**/*.ts', '!**/*.layout.ts', '!**/*.test.ts'], {
  query: '?folder',
});
for (const [file, load] of Object.entries(onDemand)) ClassUtils.announce(file, () => insist(load));
