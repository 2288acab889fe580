import { retry } from '#engine/assets/retry';
import { ClassUtils } from '#engine/base/ClassUtils';

// All of them load with the first that somebody asks for. Other files bring no class.
const screens = Object.keys(
  import.meta.glob(['./module/**/{[A-Z]*,*View}.ts', '!**/onDemand/**', '!**/*.layout.ts', '!**/*.test.ts']),
);
for (const file of screens) ClassUtils.announce(file, () => retry(() => import('./screens')));

// Here each folder does.
const onDemand = import.meta.glob(['./module/**/onDemand/**/*.ts', '!**/*.layout.ts', '!**/*.test.ts'], {
  query: '?folder',
});
for (const [file, load] of Object.entries(onDemand)) ClassUtils.announce(file, () => retry(load));
