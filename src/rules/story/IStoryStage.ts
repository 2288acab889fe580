import type { BattleBackgroundName } from '#config/tables/stage';

/** Point on the stage's ground. */
export type StagePoint = readonly [x: number, y: number];

/** Character or thing on the stage. Methods that take time return their duration in seconds. */
export interface IStoryRole {
  readonly x: number;
  /** Runs to a point, at `speed` units per second. */
  move(to: StagePoint, speed: number): number;
  /** Moves to a point at once. */
  teleport(to: StagePoint): void;
  turnAround(): number;
  /** Plays an animation once. */
  playAction(action: string): void;
  setVisible(isVisible: boolean): void;
  /** Shows a text in a speech bubble above the role's head. `line` is the id of the text. */
  talk(line: number, seconds: number): number;
}

export interface IStoryCamera {
  force(to: StagePoint, seconds: number): number;
  /** Zooms the camera. At scale 1 the whole width of the stage is visible. */
  setScale(scale: number, seconds: number): number;
  /** Keeps a role in the middle of the screen while it moves. */
  follow(role: IStoryRole | undefined): void;
  shakeCamera(seconds: number, amplitude: number, count: number, fading: number): void;
}

/**
 * Stage on which the roles of a story act. The behaviour trees of stories can only use the scene through this
 * interface.
 */
export interface IStoryStage {
  readonly camera: IStoryCamera;
  setPlace(place: BattleBackgroundName): void;
  /**
   * Adds a role to the stage. `appearance` is the name of a character, or the path of a picture if the role is a thing.
   */
  createRole(role: number, appearance: string, position: StagePoint, isTurned: boolean): void;
  removeRole(role: number): void;
  getRole(role: number): IStoryRole | undefined;
}
