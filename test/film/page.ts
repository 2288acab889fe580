import { UIMgr } from '#core/manager/UIMgr';
import { engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import { clearSingletons } from '#extension/base/singleton';
import { RandomStream } from '#rules/RandomStream';
import { openGallery, resetGallery } from '../gallery/openGallery';
import { findViews } from '../gallery/views';
import { acts } from './acts';
import { type FilmSize, FrameRecorder } from './FrameRecorder';
import { findVisibleNode, isNodeShown, tapPointOf } from './findVisibleNode';
import { looksDifferent, readPicture } from './looksDifferent';
import { Sheet } from './Sheet';

/** Number of frames to wait until the animations after an action have ended. */
const SETTLE_FRAMES = 90;

export interface FilmRequest extends FilmSize {
  /** Actions, each with its argument. Only the last one is recorded; the others lead up to it. */
  acts: [name: string, what: string][];
  /** Name of the node to record in close-up. */
  near?: string;
}

/** Functions that the tools call in the page. Pictures are passed as data URLs of PNGs. */
export const film = {
  openGallery,

  /** Logs in as a new player and waits for the home screen, at normal speed. */
  async enterGame(): Promise<void> {
    await waitUntil(() => isNodeShown('btn_sure'));
    const { x, y } = tapPointOf('btn_sure');
    pointer.down(x, y);
    pointer.up(x, y);
    await waitUntil(() => UIMgr.Ins.isOpen('HangUpView') && !UIMgr.Ins.isOpen('LoginView'));
  },

  async recordFilm({ acts: requestedActs, near, ...size }: FilmRequest): Promise<string> {
    const camera = new FrameRecorder(Date.now());
    const runAct = async ([name, argument]: [string, string]) => {
      if (!acts[name]) throw new Error(`Unknown action "${name}". Use one of these: ${Object.keys(acts).join(', ')}`);
      await acts[name](camera, argument);
    };
    await camera.runFrames(SETTLE_FRAMES);
    for (const act of requestedActs.slice(0, -1)) {
      await runAct(act);
      await camera.runFrames(SETTLE_FRAMES);
    }
    const sheet = await camera.record(
      () => runAct(requestedActs[requestedActs.length - 1]),
      size,
      near ? findVisibleNode(near) : undefined,
    );
    return sheet.toURL();
  },

  async listViews(): Promise<string[]> {
    return (await findViews()).map(({ name }) => name);
  },

  /**
   * Returns a screenshot of a view, `delay` seconds after the view has opened completely. It doesn't depend on what was
   * shown before.
   */
  async takeScreenshot(view: string, delay = 0): Promise<string> {
    // Closes all views before their nodes are destroyed, because views still use their nodes while closing.
    UIMgr.Ins.closeAllViewAndPanel();
    engine.root.destroyAllChildren();
    engine.step(0);
    clearSingletons();
    const random = new RandomStream(view);
    Math.random = () => random.next();
    const camera = new FrameRecorder();
    resetGallery();
    await acts.view(camera, view);
    const { draw } = engine;
    engine.draw = null;
    await camera.runFrames(20, 0);
    camera.step(1);
    await camera.runFrames(20 + delay * 60, 0);
    engine.draw = draw;
    camera.step();
    return camera.canvas.toDataURL();
  },

  looksDifferent,

  /** Arranges screenshots of the whole screen on one sheet. */
  async arrangeOnSheet(pictures: [caption: string, url: string][], width: number, columns: number): Promise<string> {
    const screen = document.querySelector<HTMLCanvasElement>('#game')!;
    const sheet = new Sheet(width, Math.round((width * screen.height) / screen.width), columns);
    for (const [caption, url] of pictures) {
      const picture = await readPicture(url);
      sheet.add(caption, picture, { x: 0, y: 0, width: picture.width, height: picture.height });
    }
    return sheet.toURL();
  },
};

async function waitUntil(condition: () => boolean): Promise<void> {
  while (!condition()) await new Promise((done) => setTimeout(done, 100));
}

declare global {
  interface Window {
    film: typeof film;
  }
}

window.film = film;
