import { insist } from '#engine/assets/insist';
import { ClassUtils } from '#engine/base/ClassUtils';

/** Loads the screens, if they aren't there yet. */
export const loadScreens = (): Promise<unknown> => insist(() => import('./screens'));

ClassUtils.announce(
  Object.keys(import.meta.glob(['./module/**/*.ts', '!**/onDemand/**', '!**/*.layout.ts', '!**/*.test.ts'])),
  loadScreens,
);

const onDemand = import.meta.glob(['./module/**/onDemand/**/*.ts', '!**/*.layout.ts', '!**/*.test.ts'], {
  query: '?folder',
});
for (const [file, load] of Object.entries(onDemand)) ClassUtils.announce([file], () => insist(load));
