import { retry } from '#engine/assets/retry';
import { ClassUtils } from '#engine/base/ClassUtils';

// Files of the screens that are loaded together as soon as one of them is needed. Files that define no classes are left
// out.
const screenFiles = Object.keys(
  import.meta.glob(['./module/**/{[A-Z]*,*View}.ts', '!**/onDemand/**', '!**/*.layout.ts', '!**/*.test.ts']),
);
for (const file of screenFiles) ClassUtils.registerLazy(file, () => retry(() => import('./screens')));

// Functions that load the files in `onDemand` folders. Each folder is loaded separately.
const onDemandLoaders = import.meta.glob(['./module/**/onDemand/**/*.ts', '!**/*.layout.ts', '!**/*.test.ts'], {
  query: '?folder',
});
for (const [file, load] of Object.entries(onDemandLoaders)) ClassUtils.registerLazy(file, () => retry(load));
