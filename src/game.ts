// Features register their views and rows, trees their nodes, when their files load. The login screen doesn't wait for these.
import.meta.glob(['./module/**/*.ts', './rules/**/nodes/*.ts', '!**/*.layout.ts', '!**/*.test.ts'], { eager: true });

export { PowerSavePanel } from '#module/app/powerSave/PowerSavePanel';
export { CommonModule } from '#module/common/CommonModule';
export { MainView } from '#module/main/MainView';
export { PlayerModule } from '#module/player/PlayerModule';
export { PlayerModuleEventType } from '#module/player/PlayerModuleEventType';
export { enterGame } from './enterGame';
export { ProxyLauncher } from './ProxyLauncher';
