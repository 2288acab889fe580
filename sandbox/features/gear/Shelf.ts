import type { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { tellOnce } from '#sandbox/common/tellOnce';
import { type Cost, keep, type Reward } from '#sandbox/common/trade';
import { ErrorCode, Refusal } from '#sandbox/core/ErrorCode';
import type { Player } from '#sandbox/core/Player';
import type { Session } from '#sandbox/core/Session';
import { statePart } from '#sandbox/core/State';
import { isPlaced } from './placements';

/** What the player has of one kind of gear under one id. */
export interface Piece {
  uuid: string;
  code: number;
  num: number;
  /** Who wears it, '' for nobody. */
  heroUuid: string;
  /** The slot of its wearer, for what has several. */
  pos: number;
}

/** So many pieces of a stack, as a request names them. */
interface Spent {
  readonly uuid?: string;
  readonly num?: number;
}

interface Kind<P extends Piece> {
  readonly type: EEntityType_Common_Enum;
  /** Names it in the saved state. */
  readonly name: string;
  /** Where rewards and costs list it. */
  readonly list: 'runes' | 'heroArtifacts' | 'magicals';
  /** What else a piece has: in a stack as it comes, and when it is first taken out of one. */
  readonly fresh: (code: number, isAlone: boolean) => Omit<P, keyof Piece>;
  /** Nobody has spent anything on it. */
  readonly isPlain: (piece: P) => boolean;
  /** No two are the same once they have been out of their stack. */
  readonly isUnique?: boolean;
  /** The pieces of a made player. */
  readonly ofMade: (player: Player) => readonly P[];
  /** Tells the client of whole stacks: those that are gone have a `num` of 0. */
  readonly push: (client: Session, changed: (P | { uuid: string; num: 0 })[]) => void;
  readonly onGain?: (player: Player, code: number) => void;
}

/**
 * Toys, 神器 or runes of the players. Plain ones of a code lie in one stack; what is worn, placed in a battle team or raised
 * has an id of its own.
 */
export class Shelf<P extends Piece> {
  private readonly state;
  /** What made players have: it follows from who they are, and stays as it is. */
  private readonly made = new WeakMap<Player, readonly P[]>();
  private readonly tell = tellOnce((player, uuids) => {
    const { pieces } = this.state(player);
    if (player.client)
      this.kind.push(
        player.client,
        uuids.map((uuid) => pieces[uuid] ?? { uuid, num: 0 }),
      );
  });

  constructor(private readonly kind: Kind<P>) {
    this.state = statePart(kind.name, () => ({ lastId: 0, pieces: {} as Record<string, P> }));
    keep(kind.type, {
      count: (player, code) => this.free(player, code)?.num ?? 0,
      add: (player, code, num, reward) => this.add(player, code, num, reward),
      take: (player, code, num, cost) => this.pay(player, this.free(player, code)!, num, cost),
    });
  }

  all(player: Player): readonly P[] {
    if (!player.isMade) return Object.values(this.state(player).pieces);
    const pieces = this.made.get(player) ?? this.kind.ofMade(player);
    this.made.set(player, pieces);
    return pieces;
  }

  get(player: Player, uuid: string): P | undefined {
    return this.state(player).pieces[uuid];
  }

  /** The stack of plain pieces of a code. */
  free(player: Player, code: number): P | undefined {
    return this.state(player).pieces[this.stackId(code)];
  }

  find(player: Player, uuid = ''): P {
    const piece = this.get(player, uuid);
    if (!piece) throw new Refusal(ErrorCode.NoSuchGear);
    return piece;
  }

  wornBy(player: Player, heroUuid: string): P[] {
    return this.all(player).filter((piece) => piece.heroUuid === heroUuid);
  }

  /** Nobody needs it: it may be eaten, melted or spent. */
  isFree(player: Player, piece: P): boolean {
    return this.kind.isPlain(piece) && !piece.heroUuid && !isPlaced(player, piece.uuid);
  }

  /** One piece to do something with: taken from a stack, it gets an id of its own. */
  single(player: Player, uuid: string | undefined): P {
    const found = this.find(player, uuid);
    if (!this.isStack(found)) return found;
    const state = this.state(player);
    this.take(player, found, 1);
    const piece = this.make(`${this.kind.name}-${player.id}-${++state.lastId}`, found.code, 1);
    state.pieces[piece.uuid] = piece;
    this.tell(player, [piece.uuid]);
    return piece;
  }

  change(player: Player, uuid: string | undefined, alter: (piece: P) => void): P {
    const piece = this.single(player, uuid);
    alter(piece);
    this.tell(player, [piece.uuid]);
    return piece;
  }

  /** Called when something has been taken off a piece. */
  settle(player: Player, piece: P): void {
    if (this.kind.isUnique || this.isStack(piece) || !this.isFree(player, piece)) return;
    this.take(player, piece, 1);
    this.tell(player, [this.put(player, piece.code, 1).uuid]);
  }

  /** Makes a piece as it came; where it is worn, it stays. */
  reset(player: Player, piece: P, code: number): void {
    this.settle(
      player,
      this.change(player, piece.uuid, (each) => {
        each.code = code;
      }),
    );
  }

  take(player: Player, piece: P, num: number): void {
    this.remove(player, piece, num);
    this.tell(player, [piece.uuid]);
  }

  /** The same for a price: the cost record tells what is left. */
  pay(player: Player, piece: P, num: number, cost: Cost): void {
    this.remove(player, piece, num);
    cost[this.kind.list] ??= [];
    cost[this.kind.list]?.push({ uuid: piece.uuid, code: piece.code, num, total: piece.num });
  }

  /** Takes free pieces for what they are spent on, such as an eater, who can't be one of them. Gives their codes with the numbers. */
  spend(player: Player, costs: Iterable<Spent>, eater?: P): [code: number, num: number][] {
    const nums = new Map<string | undefined, number>();
    for (const { uuid, num = 0 } of costs) nums.set(uuid, (nums.get(uuid) ?? 0) + num);
    return Array.from(nums, ([uuid, num]) => {
      const piece = this.find(player, uuid);
      if (num < 1) throw new Refusal(ErrorCode.DamagedRequest);
      if (piece === eater || !this.isFree(player, piece)) throw new Refusal(ErrorCode.GearInUse);
      this.take(player, piece, num);
      return [piece.code, num];
    });
  }

  private stackId(code: number): string {
    return `${this.kind.name}-${code}`;
  }

  private isStack({ uuid, code }: P): boolean {
    return uuid === this.stackId(code);
  }

  private remove(player: Player, piece: P, num: number): void {
    if (piece.num < num) throw new Refusal(ErrorCode.NotEnough);
    piece.num -= num;
    if (piece.num === 0) delete this.state(player).pieces[piece.uuid];
  }

  private put(player: Player, code: number, num: number): P {
    const { pieces } = this.state(player);
    const uuid = this.stackId(code);
    pieces[uuid] ??= this.make(uuid, code, 0);
    pieces[uuid].num += num;
    return pieces[uuid];
  }

  private make(uuid: string, code: number, num: number): P {
    return { uuid, code, num, heroUuid: '', pos: 0, ...this.kind.fresh(code, uuid !== this.stackId(code)) } as P;
  }

  /** The reward record tells what the stack is now, so nothing else may change it after that. */
  private add(player: Player, code: number, num: number, reward: Reward): void {
    const stack = this.put(player, code, num);
    this.kind.onGain?.(player, code);
    const gains: object[] = reward[this.kind.list] ?? [];
    gains.push({ ...stack, num, total: stack.num });
    Object.assign(reward, { [this.kind.list]: gains });
  }
}
