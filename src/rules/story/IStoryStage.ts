import type { PlaceName } from '#config/tables/stage';

/** A point of the stage's ground. */
export type Spot = readonly [x: number, y: number];

/** Somebody or something on the stage. What takes time answers how many seconds. */
export interface IStoryRole {
  readonly x: number;
  /** Runs there, so many units a second. */
  move(to: Spot, speed: number): number;
  /** Stands there at once. */
  teleport(to: Spot): void;
  turnAround(): number;
  /** Does something once. */
  playAction(action: string): void;
  setVisible(isVisible: boolean): void;
  /** Says a line in a bubble above its head. */
  talk(line: number, seconds: number): number;
}

export interface IStoryCamera {
  force(to: Spot, seconds: number): number;
  /** 1 shows the whole width of the stage. */
  setScale(scale: number, seconds: number): number;
  /** Keeps somebody in the middle, wherever they run. */
  follow(role: IStoryRole | undefined): void;
  shakeCamera(seconds: number, amplitude: number, count: number, fading: number): void;
}

/** Where the roles of a story act. This is all that story trees know of it. */
export interface IStoryStage {
  readonly camera: IStoryCamera;
  setPlace(place: PlaceName): void;
  /** `look` names a character, or with its path the picture of a thing. */
  createRole(role: number, look: string, at: Spot, isTurned: boolean): void;
  removeRole(role: number): void;
  getRole(role: number): IStoryRole | undefined;
}
