/*
 * Starts the engine on the page's canvas, then adds `Main` to the root node. If the engine can't
 * start, the body gets the class "refused" and the error is rethrown, so `Main` is never added.
 */
import { engine } from '#engine/frame/Engine';
import { startEngine } from '#engine/frame/startEngine';
import type { Screen } from '#engine/render/Screen';
import { Main } from './Main';

const { classList } = document.body;

async function start(): Promise<void> {
  let screen: Screen;
  try {
    screen = await startEngine(document.querySelector<HTMLCanvasElement>('#game')!, 'content/');
  } catch (error) {
    classList.add('refused');
    throw error;
  }
  if (import.meta.env.DEV) void import('./debugOverlay');
  engine.root.addComponent(Main, {
    wxFirstSceneComponent: {
      // Plays the part that `WxFirstSence` has elsewhere, but removes an element of the page.
      onLoginViewOpenDone: () => screen.whenDrawn(() => document.querySelector('#first-sight')?.remove()),
    },
  });
}

// Starts the game, unless the page has already rejected the browser as too old.
if (!classList.contains('refused')) await start();
