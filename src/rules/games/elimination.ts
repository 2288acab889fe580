import { RandomStream } from '../RandomStream';

// Rules of the toy game: toys of four kinds lie on a square rug. A tap clears the tapped toy and all toys of the same
// kind that are connected to it. The damage grows with the square of the number of cleared toys.

export interface GridPoint {
  readonly x: number;
  readonly y: number;
}

/** Up, right, down, left. */
export const DIRECTIONS: readonly GridPoint[] = [
  { x: 0, y: 1 },
  { x: 1, y: 0 },
  { x: 0, y: -1 },
  { x: -1, y: 0 },
];

export const COLUMNS = 5;
export const ROWS = 5;
export const TOY_KINDS = 4;
export const MAX_TAPS = 20;
/** Duration of the toy game in seconds. */
export const ELIMINATION_TIME = 60;
/** Damage of a single toy. The damage of a group is this value multiplied by the square of the number of toys. */
export const TOY_DAMAGE = 100;
/** Minimum size of a group that clears by itself once all toys rest. */
export const MIN_SUPER_GROUP = 7;
/**
 * Seconds until a large group clears by itself, for the first, second and third such group after a tap. A fourth group
 * isn't cleared.
 */
export const SUPER_DELAYS: readonly number[] = [0, 0.4, 1.5];

export interface Toy {
  readonly id: number;
  readonly kind: number;
}

/** Toys that are cleared together. The others slide down, and new ones follow from above. */
export interface Clearing {
  readonly toys: readonly Toy[];
  readonly damage: number;
  /** Columns of toys after the clearing. Each column starts with its lowest toy. */
  readonly columnsAfter: readonly (readonly Toy[])[];
}

export class Elimination {
  damage = 0;
  readonly taps: number[] = [];
  private columns: Toy[][];
  private lastId = 0;

  private constructor(
    private readonly random: RandomStream,
    columns?: readonly (readonly Toy[])[],
  ) {
    this.columns = columns ? columns.map((column) => [...column]) : Array.from({ length: COLUMNS }, () => []);
  }

  static start(seed: string): Elimination {
    const game = new Elimination(new RandomStream(seed));
    game.refill();
    return game;
  }

  /** Replays the taps of a player and returns the damage; undefined if one of the taps was impossible. */
  static replay(seed: string, taps: readonly unknown[]): number | undefined {
    const game = Elimination.start(seed);
    const isPossible = (cell: unknown) => Number.isInteger(cell) && game.tap(cell as number).length > 0;
    return taps.every(isPossible) ? game.damage : undefined;
  }

  /** Columns of toys. Each column starts with its lowest toy. */
  get board(): readonly (readonly Toy[])[] {
    return this.columns;
  }

  get tapsLeft(): number {
    return MAX_TAPS - this.taps.length;
  }

  /**
   * Clears the group of toys at a field. The fields are numbered from the bottom up, column after column. Returns this
   * clearing and the clearings of groups that clear by themselves afterwards.
   */
  tap(cell: number): Clearing[] {
    const x = Math.floor(cell / ROWS);
    const toy = this.columns[x]?.[cell % ROWS];
    if (!toy || this.tapsLeft === 0) return [];
    this.taps.push(cell);
    const clearings = [this.clear(groupAt(this.columns, x, cell % ROWS))];
    while (clearings.length <= SUPER_DELAYS.length) {
      const [largest] = findSuperGroups(this.columns);
      if (!largest) break;
      clearings.push(this.clear(largest));
    }
    return clearings;
  }

  private clear(toys: readonly Toy[]): Clearing {
    const damage = TOY_DAMAGE * toys.length * toys.length;
    this.damage += damage;
    this.columns = this.columns.map((column) => column.filter((toy) => !toys.includes(toy)));
    this.refill();
    return { toys, damage, columnsAfter: this.columns.map((column) => [...column]) };
  }

  private refill(): void {
    for (const column of this.columns) {
      while (column.length < ROWS) column.push({ id: ++this.lastId, kind: this.random.nextInt(TOY_KINDS) });
    }
  }
}

type Columns = readonly (readonly Toy[])[];

/** Returns a toy with all connected toys of the same kind. */
export function groupAt(columns: Columns, x: number, y: number): Toy[] {
  const kind = columns[x][y].kind;
  const group: Toy[] = [];
  const visit = (x: number, y: number) => {
    const toy = columns[x]?.[y];
    if (toy?.kind !== kind || group.includes(toy)) return;
    group.push(toy);
    for (const direction of DIRECTIONS) visit(x + direction.x, y + direction.y);
  };
  visit(x, y);
  return group;
}

/** Returns all groups, largest first. */
export function groupsOf(columns: Columns): Toy[][] {
  const visited = new Set<Toy>();
  const groups: Toy[][] = [];
  columns.forEach((column, x) => {
    column.forEach((toy, y) => {
      if (visited.has(toy)) return;
      const group = groupAt(columns, x, y);
      for (const each of group) visited.add(each);
      groups.push(group);
    });
  });
  return groups.sort(longestFirst);
}

export const longestFirst = (a: ArrayLike<unknown>, b: ArrayLike<unknown>): number => Math.sign(b.length - a.length);

const findSuperGroups = (columns: Columns): Toy[][] =>
  groupsOf(columns).filter(({ length }) => length >= MIN_SUPER_GROUP);
