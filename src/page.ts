import { GAME_TITLE } from '#define/GameTitle';
import { engine } from '#engine/frame/Engine';
import { openPage } from '#engine/frame/openPage';
import { Main } from './Main';

document.title = GAME_TITLE;
await openPage(document.querySelector<HTMLCanvasElement>('#game')!, 'content/');
if (import.meta.env.DEV) void import('./overlay');
engine.root.addComponent(Main);
