import { ManualClock } from '#engine/frame/Clock';
import { engine } from '#engine/frame/Engine';
import type { Rect } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { Hand } from '../harness/Hand';
import { Sheet } from './Sheet';

/** Around a node that is looked at closely, in design pixels. */
const margin = 40;

export interface FilmSize {
  frames: number;
  /** Keeps only each second, third … frame. */
  every: number;
  /** Of a picture on the sheet. */
  width: number;
}

/** Takes over the page's time, and looks at each frame. */
export class Camera extends Hand {
  readonly canvas = document.querySelector<HTMLCanvasElement>('#game')!;
  private onFrame = () => {};
  /** Whether the next frame belongs to the film: drawing takes longest. */
  private isSeen = () => false;

  constructor(start?: number) {
    super(new ManualClock(start));
    engine.stop();
  }

  /** Whatever is asked for in one frame is there in the next, be it from files or from a server that takes `answerTime`. */
  async frames(count: number, answerTime = 10): Promise<void> {
    const { draw } = engine;
    for (let i = 0; i < count; i++) {
      engine.draw = this.isSeen() ? draw : null;
      this.step();
      engine.draw = draw;
      // Right after the frame: later the canvas is empty.
      this.onFrame();
      do await new Promise((done) => setTimeout(done, answerTime));
      while (this.isLoading);
    }
  }

  /** Films what happens, and goes on until the film has its length. */
  async film(act: () => Promise<void>, { frames, every, width }: FilmSize, near?: Node): Promise<Sheet> {
    const area = this.areaOf(near);
    const sheet = new Sheet(width, Math.round((width * area.height) / area.width), 8);
    const end = frames * every;
    let frame = 0;
    this.isSeen = () => frame < end && frame % every === 0;
    this.onFrame = () => {
      if (this.isSeen()) sheet.add(`${frame}`, this.canvas, area);
      frame++;
    };
    await act();
    await this.frames(end - frame);
    return sheet;
  }

  /** The part of the canvas around a node, or all of it. */
  private areaOf(node?: Node): Rect {
    const { width, height } = this.canvas;
    if (!node) return { x: 0, y: 0, width, height };
    const { density } = engine.viewport;
    const rect = node.worldRect();
    return {
      x: width / 2 + (rect.x - margin) * density,
      y: height / 2 - (rect.y + rect.height + margin) * density,
      width: (rect.width + 2 * margin) * density,
      height: (rect.height + 2 * margin) * density,
    };
  }
}
