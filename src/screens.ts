// All screens that players open from the home screen, but for those below a folder "onDemand".
import.meta.glob(['./module/**/*.ts', '!**/onDemand/**', '!**/*.layout.ts', '!**/*.test.ts'], { eager: true });

export {};
