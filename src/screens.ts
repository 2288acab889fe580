// All screens that open from the home screen, except those in `onDemand` folders.
import.meta.glob(['./module/**/*.ts', '!**/onDemand/**', '!**/*.layout.ts', '!**/*.test.ts'], { eager: true });

export {};
