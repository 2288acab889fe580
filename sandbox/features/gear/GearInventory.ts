import type { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { batchedPush } from '#sandbox/common/batchedPush';
import { type Cost, type Reward, registerStore } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import type { Session } from '#sandbox/core/Session';
import { playerState } from '#sandbox/core/State';
import { isInBattleTeam } from './gearInTeams';

/** A single piece of gear, or a stack of `num` equal pieces. */
export interface GearPiece {
  uuid: string;
  code: number;
  num: number;
  /** Uuid of the hero who wears the piece, or ''. */
  heroUuid: string;
  /** Slot in which the hero wears the piece, if a hero can wear several pieces of this kind. */
  pos: number;
}

/** Pieces that a request wants to spend: `num` pieces from the stack with this `uuid`. */
interface SpentPieces {
  readonly uuid?: string;
  readonly num?: number;
}

interface GearKind<P extends GearPiece> {
  readonly type: EEntityType_Common_Enum;
  /**
   * Name under which this kind of gear is stored in the saved state. The ids of the pieces begin with the same name.
   */
  readonly name: string;
  /** Field of reward and cost records that lists this kind of gear. */
  readonly recordField: 'runes' | 'heroArtifacts' | 'magicals';
  /**
   * Returns the additional fields of a new piece. `isAlone` is false for a stack, and true for a single piece taken
   * from it.
   */
  readonly createFields: (code: number, isAlone: boolean) => Omit<P, keyof GearPiece>;
  /** Whether the piece is in its original state. Changed pieces can't be spent. */
  readonly isUnchanged: (piece: P) => boolean;
  /** Whether a piece becomes unique when it leaves its stack. Unique pieces never return to a stack. */
  readonly isUnique?: boolean;
  /** Returns the gear of a robot. */
  readonly robotPiecesOf: (player: Player) => readonly P[];
  /** Pushes changed pieces and stacks to the client. `num` is 0 for a piece or stack that no longer exists. */
  readonly pushPieces: (client: Session, changed: (P | { uuid: string; num: 0 })[]) => void;
  readonly onGain?: (player: Player, code: number) => void;
}

/**
 * Inventory of one kind of gear: toys, relics or runes. Unused pieces with the same code are one stack. Pieces that are
 * worn, placed in a battle team or upgraded have ids of their own.
 */
export class GearInventory<P extends GearPiece> {
  private readonly state;
  /** Gear of robots. It is computed once, because it never changes. */
  private readonly robotGear = new WeakMap<Player, readonly P[]>();
  private readonly pushGear = batchedPush((player, uuids) => {
    const { pieces } = this.state(player);
    if (player.client)
      this.gearKind.pushPieces(
        player.client,
        uuids.map((uuid) => pieces[uuid] ?? { uuid, num: 0 }),
      );
  });

  constructor(private readonly gearKind: GearKind<P>) {
    this.state = playerState(gearKind.name, () => ({ lastId: 0, pieces: {} as Record<string, P> }));
    registerStore(gearKind.type, {
      count: (player, code) => this.unusedStack(player, code)?.num ?? 0,
      add: (player, code, num, reward) => this.addReward(player, code, num, reward),
      take: (player, code, num, cost) => this.takeAsPayment(player, this.unusedStack(player, code)!, num, cost),
    });
  }

  allPieces(player: Player): readonly P[] {
    if (!player.isRobot) return Object.values(this.state(player).pieces);
    const pieces = this.robotGear.get(player) ?? this.gearKind.robotPiecesOf(player);
    this.robotGear.set(player, pieces);
    return pieces;
  }

  findPiece(player: Player, uuid: string): P | undefined {
    return this.state(player).pieces[uuid];
  }

  /** Returns the stack of unused pieces with this code. */
  unusedStack(player: Player, code: number): P | undefined {
    return this.state(player).pieces[this.stackId(code)];
  }

  requirePiece(player: Player, uuid = ''): P {
    const piece = this.findPiece(player, uuid);
    if (!piece) throw new RequestError(ErrorCode.NoSuchGear);
    return piece;
  }

  wornBy(player: Player, heroUuid: string): P[] {
    return this.allPieces(player).filter((piece) => piece.heroUuid === heroUuid);
  }

  /** Whether the piece can be spent: it isn't upgraded, worn or placed in a battle team. */
  isUnused(player: Player, piece: P): boolean {
    return this.gearKind.isUnchanged(piece) && !piece.heroUuid && !isInBattleTeam(player, piece.uuid);
  }

  /**
   * Returns a single piece, which can then be changed. If `uuid` belongs to a stack, one piece is taken out and gets an
   * id of its own.
   */
  separatePiece(player: Player, uuid: string | undefined): P {
    const foundPiece = this.requirePiece(player, uuid);
    if (!this.isStack(foundPiece)) return foundPiece;
    const state = this.state(player);
    this.takePieces(player, foundPiece, 1);
    const piece = this.createPiece(`${this.gearKind.name}-${player.id}-${++state.lastId}`, foundPiece.code, 1);
    state.pieces[piece.uuid] = piece;
    this.pushGear(player, [piece.uuid]);
    return piece;
  }

  changePiece(player: Player, uuid: string | undefined, update: (piece: P) => void): P {
    const piece = this.separatePiece(player, uuid);
    update(piece);
    this.pushGear(player, [piece.uuid]);
    return piece;
  }

  /**
   * Puts a piece back on its stack if it is no longer in use. Has to be called after a piece was taken off a hero or
   * out of a team.
   */
  returnToStack(player: Player, piece: P): void {
    if (this.gearKind.isUnique || this.isStack(piece) || !this.isUnused(player, piece)) return;
    this.takePieces(player, piece, 1);
    this.pushGear(player, [this.addToStack(player, piece.code, 1).uuid]);
  }

  /** Gives a piece its original `code` again. If the piece isn't in use, it returns to its stack. */
  resetPiece(player: Player, piece: P, code: number): void {
    this.returnToStack(
      player,
      this.changePiece(player, piece.uuid, (each) => {
        each.code = code;
      }),
    );
  }

  takePieces(player: Player, piece: P, num: number): void {
    this.removePieces(player, piece, num);
    this.pushGear(player, [piece.uuid]);
  }

  /** Takes pieces as payment. The cost record contains the number that is left, so no push is needed. */
  takeAsPayment(player: Player, piece: P, num: number, cost: Cost): void {
    this.removePieces(player, piece, num);
    cost[this.gearKind.recordField] ??= [];
    cost[this.gearKind.recordField]?.push({ uuid: piece.uuid, code: piece.code, num, total: piece.num });
  }

  /**
   * Takes the pieces that a request spends, for example to upgrade `upgradedPiece`. They have to be unused, and can't
   * include the upgraded piece itself. Returns their codes and numbers.
   */
  spendPieces(player: Player, costs: Iterable<SpentPieces>, upgradedPiece?: P): [code: number, num: number][] {
    const countByUuid = new Map<string | undefined, number>();
    for (const { uuid, num = 0 } of costs) countByUuid.set(uuid, (countByUuid.get(uuid) ?? 0) + num);
    return Array.from(countByUuid, ([uuid, num]) => {
      const piece = this.requirePiece(player, uuid);
      if (num < 1) throw new RequestError(ErrorCode.DamagedRequest);
      if (piece === upgradedPiece || !this.isUnused(player, piece)) throw new RequestError(ErrorCode.GearInUse);
      this.takePieces(player, piece, num);
      return [piece.code, num];
    });
  }

  private stackId(code: number): string {
    return `${this.gearKind.name}-${code}`;
  }

  private isStack({ uuid, code }: P): boolean {
    return uuid === this.stackId(code);
  }

  private removePieces(player: Player, piece: P, num: number): void {
    if (piece.num < num) throw new RequestError(ErrorCode.NotEnough);
    piece.num -= num;
    if (piece.num === 0) delete this.state(player).pieces[piece.uuid];
  }

  private addToStack(player: Player, code: number, num: number): P {
    const { pieces } = this.state(player);
    const uuid = this.stackId(code);
    pieces[uuid] ??= this.createPiece(uuid, code, 0);
    pieces[uuid].num += num;
    return pieces[uuid];
  }

  private createPiece(uuid: string, code: number, num: number): P {
    return {
      uuid,
      code,
      num,
      heroUuid: '',
      pos: 0,
      ...this.gearKind.createFields(code, uuid !== this.stackId(code)),
    } as P;
  }

  /**
   * Adds pieces to their stack. The reward record contains the new state of the stack, so nothing may change the stack
   * after that.
   */
  private addReward(player: Player, code: number, num: number, reward: Reward): void {
    const stack = this.addToStack(player, code, num);
    this.gearKind.onGain?.(player, code);
    const rewardList: object[] = reward[this.gearKind.recordField] ?? [];
    rewardList.push({ ...stack, num, total: stack.num });
    Object.assign(reward, { [this.gearKind.recordField]: rewardList });
  }
}
