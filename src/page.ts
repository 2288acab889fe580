import { engine } from '#engine/frame/Engine';
import { openPage } from '#engine/frame/openPage';
import { Main } from './Main';

await openPage(document.querySelector<HTMLCanvasElement>('#game')!, 'content/');
if (import.meta.env.DEV) void import('./overlay');
engine.root.addComponent(Main, {
  wxFirstSceneComponent: { onLoginViewOpenDone: () => document.querySelector('#first-sight')?.remove() },
});
