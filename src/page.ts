import { LoginStageType } from '#core/agent/LoginStageType';
import { LoginMgr } from '#core/login/LoginMgr';
import { GAME_TITLE } from '#define/GameTitle';
import { engine } from '#engine/frame/Engine';
import { openPage } from '#engine/frame/openPage';
import { LogMgr } from '#extension/event/LogMgr';
import { Main } from './Main';

document.title = GAME_TITLE;
await openPage(document.querySelector<HTMLCanvasElement>('#game')!, 'content/');
if (import.meta.env.DEV) void import('./overlay');
const main = engine.root.addComponent(Main);

globalThis.loadMain = (done) => {
  import('./game').then(
    (features) => {
      main.addFeatures(features);
      done();
    },
    (error) => {
      LogMgr.logError('The game can’t be loaded:', error);
      LoginMgr.Ins.loginStageType = LoginStageType.PreLoadGameResFaild;
    },
  );
};
