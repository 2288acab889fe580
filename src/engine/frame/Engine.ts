import { Emitter } from '../base/Emitter';
import { redrawQueue } from '../render/redrawQueue';
import { componentScheduler } from '../scene/componentScheduler';
import { Node } from '../scene/Node';
import { clock } from './Clock';
import { DESIGN_HEIGHT, DESIGN_WIDTH } from './designSize';

export enum EngineEvent {
  /** The page went to the background. */
  Hide = 'hide',
  /** The page came back from the background. */
  Show = 'show',
  /** The visible part of the scene has changed its size. */
  Resize = 'resize',
}

/** A part of the engine that runs in each frame, such as arranging, tweens or sound. */
export type FrameStep = (dt: number) => void;

/** Maximum length of a frame in seconds, so that the game doesn't jump ahead after a pause. */
const MAX_FRAME_TIME = 0.25;

/** The part of the scene that the screen shows, in design pixels. */
export interface Viewport {
  width: number;
  height: number;
  /** Device pixels per design pixel. */
  density: number;
  /** Height that a notch covers at the top, in design pixels. */
  safeTop: number;
  /** Height that a home bar covers at the bottom, in design pixels. */
  safeBottom: number;
  /** Whether there is free space to the left and right of the scene, as on wide screens. */
  hasSideMargins: boolean;
}

/** The frame loop: update, late update, layout, drawing, and finally the removal of destroyed nodes. */
class Engine {
  readonly events = new Emitter();
  /** Root of the scene. World space is the space of this node, with its origin in the middle of the screen. */
  readonly root = new Node('Root');
  /** Maximum number of frames per second; 0 uses the refresh rate of the display. */
  frameRate = 0;
  /** Functions that run before the updates of the components. */
  readonly beforeUpdate: FrameStep[] = [];
  /** Functions that run after the late updates and before drawing. */
  readonly afterUpdate: FrameStep[] = [];
  draw: (() => void) | null = null;
  /** Called with the name of each part of a frame when it ends, for the debug overlay. */
  onPhaseEnd: ((phase: string) => void) | null = null;
  viewport: Viewport = {
    width: DESIGN_WIDTH,
    height: DESIGN_HEIGHT,
    density: 1,
    safeTop: 0,
    safeBottom: 0,
    hasSideMargins: false,
  };

  private isRunning = false;
  private lastFrameTime = 0;

  constructor() {
    this.root.setSize(this.viewport.width, this.viewport.height);
    this.root._enterScene();
  }

  /** Height of the area between the notch and the home bar, in design pixels. */
  get safeHeight(): number {
    const { height, safeTop, safeBottom } = this.viewport;
    return height - safeTop - safeBottom;
  }

  /** Pixels by which the area between the notch and the home bar is higher than the design. At least 0. */
  get extraHeight(): number {
    return Math.max(0, this.safeHeight - DESIGN_HEIGHT);
  }

  resize(viewport: Viewport): void {
    this.viewport = viewport;
    this.root.setSize(viewport.width, viewport.height);
    this.events.emit(EngineEvent.Resize);
  }

  run(): void {
    if (this.isRunning) return;
    this.isRunning = true;
    this.lastFrameTime = clock.now();
    clock.requestFrame(this.onFrame);
  }

  stop(): void {
    this.isRunning = false;
  }

  step(dt: number): void {
    const { onPhaseEnd } = this;
    onPhaseEnd?.('rest');
    for (const step of this.beforeUpdate) step(dt);
    componentScheduler.update(dt);
    onPhaseEnd?.('update');
    componentScheduler.lateUpdate(dt);
    onPhaseEnd?.('late update');
    for (const step of this.afterUpdate) step(dt);
    onPhaseEnd?.('layout');
    this.show();
    componentScheduler.destroyScheduled();
  }

  /** Draws the frame. Nothing else depends on this, so it can be skipped. */
  show(): void {
    redrawQueue.run();
    this.onPhaseEnd?.('painting');
    this.draw?.();
    this.onPhaseEnd?.('drawing');
  }

  private readonly onFrame = (): void => {
    if (!this.isRunning) return;
    clock.requestFrame(this.onFrame);
    const now = clock.now();
    const elapsed = (now - this.lastFrameTime) / 1000;
    // Skips frames that come too early. The tolerance of 8 milliseconds is needed because a limit of 30 frames per
    // second would otherwise result in 20 on some displays.
    if (this.frameRate > 0 && elapsed < 1 / this.frameRate - 0.008) return;
    this.lastFrameTime = now;
    this.step(Math.min(elapsed, MAX_FRAME_TIME));
  };
}

export const engine = new Engine();
