import { engine } from '#engine/frame/Engine';
import { openPage } from '#engine/frame/openPage';
import { Main } from './Main';

const { classList } = document.body;

async function start(): Promise<void> {
  try {
    await openPage(document.querySelector<HTMLCanvasElement>('#game')!, 'content/');
  } catch (error) {
    classList.add('refused');
    throw error;
  }
  if (import.meta.env.DEV) void import('./overlay');
  engine.root.addComponent(Main, {
    wxFirstSceneComponent: { onLoginViewOpenDone: () => document.querySelector('#first-sight')?.remove() },
  });
}

// The page itself has refused browsers that are too old.
if (!classList.contains('refused')) await start();
