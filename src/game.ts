import './lazyClasses';

// Code of the home screen and its fights, and the state of all features. It loads while the login screen is shown.
import.meta.glob(
  [
    './module/{app,battle,common/field,hangUp,main}/**/*.ts',
    './module/**/{*Module,*Mgr,*Proxy,ActConfig*,homeButtons}.ts',
    './module/**/atHome/*.ts',
    './rules/**/nodes/*.ts',
    // Leaves out views that open after a tap, and the code for the map of the guild war. They are loaded later.
    '!./module/hangUp/{pot,torch}/*View.ts',
    '!./module/social/guild/war/entity/*.ts',
    '!**/onDemand/**',
    '!**/*.layout.ts',
    '!**/*.test.ts',
  ],
  { eager: true },
);

export { PowerSavePanel } from '#module/app/powerSave/PowerSavePanel';
export { CommonModule } from '#module/common/CommonModule';
export { loadStageBackground } from '#module/hangUp/home/loadStageBackground';
export { preloadScreens } from '#module/hangUp/home/preloadScreens';
export { MainView } from '#module/main/MainView';
export { PlayerModule } from '#module/player/PlayerModule';
export { PlayerModuleEventType } from '#module/player/PlayerModuleEventType';
export { enterGame } from './enterGame';
export { ProxyLauncher } from './ProxyLauncher';
