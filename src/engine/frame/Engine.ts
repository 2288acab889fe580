import { Emitter } from '../base/Emitter';
import { redrawQueue } from '../render/redrawQueue';
import { componentScheduler } from '../scene/componentScheduler';
import { Node } from '../scene/Node';
import { clock } from './Clock';
import { designHeight, designWidth } from './designSize';

export enum EngineEvent {
  /** The page went to the background, and came back. */
  Hide = 'hide',
  Show = 'show',
  /** The visible part of the scene took another size. */
  Resize = 'resize',
}

/** A part of the engine that works in each frame: arranging, tweens, sound. */
export type FrameStep = (dt: number) => void;

/** Longest step in seconds: after a pause nothing jumps through minutes at once. */
const longestStep = 0.25;

/** The part of the scene that the screen shows, in design pixels. */
export interface Viewport {
  width: number;
  height: number;
  /** Device pixels to a design pixel. */
  density: number;
  /** What a notch or a home bar covers above and below. */
  safeTop: number;
  safeBottom: number;
  /** Whether the page shows beside the scene, as on wide screens. */
  hasSides: boolean;
}

/** The one loop: update, late update, layout, drawing, and last whatever leaves the scene. */
class Engine {
  readonly events = new Emitter();
  /** World space is the space of this node: its middle is the middle of the screen. */
  readonly root = new Node('Root');
  /** Frames a second at most; 0 follows the display. */
  frameRate = 0;
  /** Run before the components' updates. */
  readonly before: FrameStep[] = [];
  /** Run after the late updates, before drawing. */
  readonly after: FrameStep[] = [];
  draw: (() => void) | null = null;
  /** Told the name of each part of a frame as it ends, for the development overlay. */
  onPart: ((part: string) => void) | null = null;
  viewport: Viewport = {
    width: designWidth,
    height: designHeight,
    density: 1,
    safeTop: 0,
    safeBottom: 0,
    hasSides: false,
  };

  private isRunning = false;
  private last = 0;

  constructor() {
    this.root.setSize(this.viewport.width, this.viewport.height);
    this.root._enterScene();
  }

  resize(viewport: Viewport): void {
    this.viewport = viewport;
    this.root.setSize(viewport.width, viewport.height);
    this.events.emit(EngineEvent.Resize);
  }

  run(): void {
    if (this.isRunning) return;
    this.isRunning = true;
    this.last = clock.now();
    clock.frame(this.onFrame);
  }

  stop(): void {
    this.isRunning = false;
  }

  step(dt: number): void {
    const { onPart } = this;
    onPart?.('rest');
    for (const step of this.before) step(dt);
    componentScheduler.update(dt);
    onPart?.('update');
    componentScheduler.lateUpdate(dt);
    onPart?.('late update');
    for (const step of this.after) step(dt);
    onPart?.('layout');
    this.show();
    componentScheduler.destroyScheduled();
  }

  /** All that a frame does only for whoever looks at it: nothing else goes by it, so it may be left out. */
  show(): void {
    redrawQueue.run();
    this.onPart?.('painting');
    this.draw?.();
    this.onPart?.('drawing');
  }

  private readonly onFrame = (): void => {
    if (!this.isRunning) return;
    clock.frame(this.onFrame);
    const now = clock.now();
    const passed = (now - this.last) / 1000;
    // Half a display frame of tolerance, or 30 frames a second become 20 on some displays.
    if (this.frameRate > 0 && passed < 1 / this.frameRate - 0.008) return;
    this.last = now;
    this.step(Math.min(passed, longestStep));
  };
}

export const engine = new Engine();
