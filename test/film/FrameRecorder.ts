import { ManualClock } from '#engine/frame/Clock';
import { engine } from '#engine/frame/Engine';
import type { Rect } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { SceneDriver } from '../harness/SceneDriver';
import { Sheet } from './Sheet';

/** Margin around the node in a close-up, in design pixels. */
const CLOSE_UP_MARGIN = 40;

export interface FilmSize {
  frames: number;
  /** Interval between the frames to keep. 1 keeps every frame, 2 every second one. */
  every: number;
  /** Width of each picture on the sheet, in pixels. */
  width: number;
}

/** Controls the time of the page, and can record its frames. */
export class FrameRecorder extends SceneDriver {
  readonly canvas = document.querySelector<HTMLCanvasElement>('#game')!;
  private onFrameDrawn = () => {};
  /** Whether the next frame is recorded. Other frames aren't drawn, because drawing takes most of the time. */
  private isRecorded = () => false;

  constructor(start?: number) {
    super(new ManualClock(start));
    engine.stop();
  }

  /**
   * Runs `count` frames. After each, waits for requested files, and at least `answerTime` milliseconds for answers of
   * the server.
   */
  async runFrames(count: number, answerTime = 10): Promise<void> {
    const { draw } = engine;
    for (let i = 0; i < count; i++) {
      engine.draw = this.isRecorded() ? draw : null;
      this.step();
      engine.draw = draw;
      // Called immediately after drawing, because the canvas is empty later.
      this.onFrameDrawn();
      do await new Promise((done) => setTimeout(done, answerTime));
      while (this.isLoading);
    }
  }

  /** Records the frames during `action`, and further ones until the film is complete. */
  async record(action: () => Promise<void>, { frames, every, width }: FilmSize, near?: Node): Promise<Sheet> {
    const area = this.captureAreaOf(near);
    const sheet = new Sheet(width, Math.round((width * area.height) / area.width), 8);
    const frameCount = frames * every;
    let frame = 0;
    this.isRecorded = () => frame < frameCount && frame % every === 0;
    this.onFrameDrawn = () => {
      if (this.isRecorded()) sheet.add(`${frame}`, this.canvas, area);
      frame++;
    };
    await action();
    await this.runFrames(frameCount - frame);
    return sheet;
  }

  /** Returns the part of the canvas around a node, or the whole canvas. */
  private captureAreaOf(node?: Node): Rect {
    const { width, height } = this.canvas;
    if (!node) return { x: 0, y: 0, width, height };
    const { density } = engine.viewport;
    const rect = node.worldRect();
    return {
      x: width / 2 + (rect.x - CLOSE_UP_MARGIN) * density,
      y: height / 2 - (rect.y + rect.height + CLOSE_UP_MARGIN) * density,
      width: (rect.width + 2 * CLOSE_UP_MARGIN) * density,
      height: (rect.height + 2 * CLOSE_UP_MARGIN) * density,
    };
  }
}
