import type { Point } from '#engine/scene/BaseNode';
import { COLUMNS, type GridPoint, ROWS } from '#rules/games/elimination';

/**
 * Position on the board as drawn on the screen, measured from the board's centre: x to the right, y towards the player.
 */
export interface IsoPosition {
  readonly x: number;
  readonly y: number;
}

/** Width of a field on the screen, divided by the field's side length. */
const WIDTH_FACTOR = 1.207;
/** Height of a field on the screen, divided by the field's side length. */
const HEIGHT_FACTOR = 0.793;

/**
 * Isometric projection of a square grid. On the screen, the grid's columns run from the lower left to the upper right.
 */
export class IsoGridHandler {
  private readonly halfWidth: number;
  private readonly halfHeight: number;

  constructor(width: number, height: number) {
    this.halfWidth = (width * WIDTH_FACTOR) / 2;
    this.halfHeight = (height * HEIGHT_FACTOR) / 2;
  }

  toIso({ x, y }: GridPoint): IsoPosition {
    return { x: (x + y - (COLUMNS + ROWS) / 2 + 1) * this.halfWidth, y: (x - y) * this.halfHeight };
  }

  /** Returns the field at a point of the board, or undefined if the point is outside. */
  fieldAt({ x, y }: Point): GridPoint | undefined {
    const sum = x / this.halfWidth + (COLUMNS + ROWS) / 2 - 1;
    const difference = -y / this.halfHeight;
    const field = { x: Math.round((sum + difference) / 2), y: Math.round((sum - difference) / 2) };
    const isOnBoard = field.x >= 0 && field.x < COLUMNS && field.y >= 0 && field.y < ROWS;
    return isOnBoard ? field : undefined;
  }
}
