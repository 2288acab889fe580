import { Dictionary } from '#extension/collection/Dictionary';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { ShownRewards } from '../entity/ShownRewards';

/** Change of a stack by a reward or a cost. */
interface StackChange {
  readonly uuid?: string;
  /** Number of pieces that were added or removed. */
  readonly num?: number;
  /** Number of pieces after the change. Not all servers send it. */
  readonly total?: number;
}

/** A stack of the player's gear, or a single piece. */
export interface GearRecord extends StackChange {
  /** Code of the gear; missing if the piece is gone. */
  readonly code?: number;
  /** Number of pieces in the stack; 1 if missing. 0 means that the stack is gone. */
  readonly num?: number;
  readonly heroUuid?: string;
  readonly pos?: number;
}

const stackSizeOf = ({ num = 1 }: StackChange): number => num;

export const countPieces = (pieces: readonly GearRecord[]): number =>
  pieces.reduce((applyChange, piece) => applyChange + stackSizeOf(piece), 0);

/** Kinds of changes, in the order in which they are reported. */
export enum GearChange {
  Pieces,
  Wearers,
  /** Number of pieces that no hero wears, by code. */
  Amounts,
}

/**
 * The player's gear of one kind. If many pieces change at once, each kind of change is reported only once, after the
 * last piece.
 */
export class GearStore<T extends GearRecord> {
  readonly pieces = new Dictionary<string, T>();
  private readonly changes = new Set<GearChange>();
  private piecesByWearer: Map<string, T[]> | null = null;
  private freePiecesByCode: Map<number, T[]> | null = null;
  /** Whether the whole list has arrived. Before that, the store only has the pieces from rewards. */
  private isLoaded = false;

  /**
   * `fetch` requests the whole list. If `isSingle` is set, a hero can only wear one piece, so a new piece replaces the
   * old one.
   */
  constructor(
    readonly type: EEntityType_Common_Enum,
    private readonly reportChange: (change: GearChange) => void,
    readonly fetch: (onEnd?: OnEnd) => void,
    private readonly isSingle = false,
  ) {}

  get all(): readonly T[] {
    return this.pieces.getValues();
  }

  find(uuid: string | undefined): T | undefined {
    return uuid ? this.pieces.getValue(uuid) : undefined;
  }

  piecesWornBy(heroUuid: string | undefined): readonly T[] {
    this.piecesByWearer ??= groupBy(this.all, ({ heroUuid: wearer }) => wearer || undefined);
    return (heroUuid && this.piecesByWearer.get(heroUuid)) || [];
  }

  /** Pieces of a code that no hero wears. */
  freePiecesOf(code: number): readonly T[] {
    this.freePiecesByCode ??= groupBy(this.all, (piece) => (piece.heroUuid ? undefined : piece.code));
    return this.freePiecesByCode.get(code) ?? [];
  }

  /** Stores new and changed stacks. With `isFullList`, removes all others. */
  update(records: Iterable<T>, isFullList = false): void {
    // First applies the rewards that are still being shown, because the new records already include them.
    ShownRewards.Ins.applyPending(this.type);
    const removedUuids = new Set(isFullList ? this.pieces.getKeys() : []);
    for (const record of records) {
      this.putRecord(record);
      removedUuids.delete(record.uuid ?? '');
    }
    for (const uuid of removedUuids) this.set(uuid, undefined);
    this.isLoaded ||= isFullList;
    this.reportChanges();
  }

  /** Adds the pieces of a reward. `num` of each record is the number of new pieces. */
  addReward(records: readonly T[]): void {
    this.applyChanges(records, (record, stack) =>
      stack ? { ...stack, ...record, num: stackSizeOf(stack) + stackSizeOf(record) } : record,
    );
  }

  /** Subtracts the pieces of a cost. */
  subtractCost(costs: readonly StackChange[]): void {
    this.applyChanges(
      costs,
      (cost, stack) => stack && { ...stack, num: Math.max(0, stackSizeOf(stack) - stackSizeOf(cost)) },
    );
  }

  /**
   * Applies rewards or costs to their stacks. If a change has a `total`, stores that number. Otherwise requests the
   * whole list again, because the known number may already include the change.
   */
  private applyChanges<C extends StackChange>(
    changes: readonly C[],
    applyChange: (change: C, stack?: T) => T | undefined,
  ): void {
    let areAllResolved = true;
    for (const change of changes) {
      const { uuid, total } = change;
      const previous = this.find(uuid);
      const stack = uuid ? applyChange(change, previous) : undefined;
      if (total === undefined && this.isLoaded && (previous || !uuid)) areAllResolved = false;
      else if (stack) this.putRecord(total === undefined ? stack : { ...stack, num: total, total: undefined });
    }
    this.reportChanges();
    if (!areAllResolved) this.fetch();
  }

  private putRecord(record: T): void {
    const replacedPieces = this.isSingle
      ? this.piecesWornBy(record.heroUuid).filter(({ uuid }) => uuid !== record.uuid)
      : [];
    for (const piece of replacedPieces) this.set(piece.uuid ?? '', { ...piece, heroUuid: '' });
    const isGone = !record.code || stackSizeOf(record) === 0;
    this.set(record.uuid ?? '', isGone ? undefined : record);
  }

  private set(uuid: string, piece: T | undefined): void {
    const previous = this.pieces.getValue(uuid);
    if (!previous && !piece) return;
    if (piece) this.pieces.setValue(uuid, piece);
    else this.pieces.remove(uuid);
    this.changes.add(GearChange.Pieces);
    if (wearerSlotOf(piece) !== wearerSlotOf(previous)) this.changes.add(GearChange.Wearers);
    if (piece?.code !== previous?.code || unwornCountOf(piece) !== unwornCountOf(previous))
      this.changes.add(GearChange.Amounts);
    this.piecesByWearer = null;
    this.freePiecesByCode = null;
  }

  private reportChanges(): void {
    for (const change of [GearChange.Pieces, GearChange.Wearers, GearChange.Amounts]) {
      if (this.changes.delete(change)) this.reportChange(change);
    }
  }

  clear(): void {
    this.pieces.clear();
    this.changes.clear();
    this.piecesByWearer = null;
    this.freePiecesByCode = null;
    this.isLoaded = false;
  }
}

/** Returns a key for the hero and the slot in which a piece is worn; '' if no hero wears it. */
const wearerSlotOf = ({ heroUuid, pos = 0 }: GearRecord = {}): string => (heroUuid ? `${heroUuid}/${pos}` : '');

/** Number of pieces that no hero wears. */
const unwornCountOf = (stack: GearRecord | undefined): number => (stack && !stack.heroUuid ? stackSizeOf(stack) : 0);

function groupBy<T, K>(items: Iterable<T>, keyOf: (item: T) => K | undefined): Map<K, T[]> {
  const groups = new Map<K, T[]>();
  for (const item of items) {
    const key = keyOf(item);
    if (key === undefined) continue;
    const group = groups.get(key);
    if (group) group.push(item);
    else groups.set(key, [item]);
  }
  return groups;
}
