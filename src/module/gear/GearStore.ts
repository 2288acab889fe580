import { Dictionary } from '#extension/collection/Dictionary';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { ShownRewards } from '../entity/ShownRewards';

/** What a reward or a cost says of a stack. */
interface StackChange {
  readonly uuid?: string;
  /** Pieces that came or went. */
  readonly num?: number;
  /** Pieces that are there now. Other servers don't send it. */
  readonly total?: number;
}

/** What the player has of one kind of gear under one id. */
export interface GearRecord extends StackChange {
  /** Without a code the piece is gone. */
  readonly code?: number;
  /** Pieces in the stack, 1 if it is missing. Without any the stack is gone. */
  readonly num?: number;
  readonly heroUuid?: string;
  readonly pos?: number;
}

const numOf = ({ num = 1 }: StackChange): number => num;

export const countOf = (pieces: readonly GearRecord[]): number => pieces.reduce((sum, piece) => sum + numOf(piece), 0);

/** What has changed, in the order in which it is told. */
export enum GearChange {
  Pieces,
  Wearers,
  /** How many free ones there are of a code. */
  Amounts,
}

/** The player's gear of one kind. However many pieces come at once, each kind of change is told once, when all are there. */
export class GearStore<T extends GearRecord> {
  readonly pieces = new Dictionary<string, T>();
  private readonly changes = new Set<GearChange>();
  private worn: Map<string, T[]> | null = null;
  private free: Map<number, T[]> | null = null;
  /** Whether the whole list has arrived. Until the feature opens, only rewards tell what the player has. */
  private isLoaded = false;

  /** `fetch` requests the whole list. With `isSingle`, a hero wears one piece, and a new one replaces it. */
  constructor(
    readonly type: EEntityType_Common_Enum,
    private readonly tell: (change: GearChange) => void,
    readonly fetch: (onEnd?: OnEnd) => void,
    private readonly isSingle = false,
  ) {}

  get all(): readonly T[] {
    return this.pieces.getValues();
  }

  find(uuid: string | undefined): T | undefined {
    return uuid ? this.pieces.getValue(uuid) : undefined;
  }

  wornBy(heroUuid: string | undefined): readonly T[] {
    this.worn ??= groupBy(this.all, ({ heroUuid: wearer }) => wearer || undefined);
    return (heroUuid && this.worn.get(heroUuid)) || [];
  }

  /** Those of a code that no hero wears. */
  freeOf(code: number): readonly T[] {
    this.free ??= groupBy(this.all, (piece) => (piece.heroUuid ? undefined : piece.code));
    return this.free.get(code) ?? [];
  }

  /** Stores new stacks, and new states of those that are there. With `isWhole` all others are gone. */
  update(records: Iterable<T>, isWhole = false): void {
    // The records contain what a reward on the screen brings.
    ShownRewards.Ins.settle(this.type);
    const gone = new Set(isWhole ? this.pieces.getKeys() : []);
    for (const record of records) {
      this.put(record);
      gone.delete(record.uuid ?? '');
    }
    for (const uuid of gone) this.set(uuid, undefined);
    this.isLoaded ||= isWhole;
    this.announce();
  }

  /** Adds what a reward brings: whole records, whose `num` counts the new pieces. */
  gain(records: readonly T[]): void {
    this.count(records, (record, stack) =>
      stack ? { ...stack, ...record, num: numOf(stack) + numOf(record) } : record,
    );
  }

  /** Subtracts what was paid. */
  lose(costs: readonly StackChange[]): void {
    this.count(costs, (cost, stack) => stack && { ...stack, num: Math.max(0, numOf(stack) - numOf(cost)) });
  }

  /**
   * Stores what changes make of their stacks. A push or a reload may have brought a change already, which does no harm if the change
   * states its total. Otherwise the list is requested again.
   */
  private count<C extends StackChange>(changes: readonly C[], sum: (change: C, stack?: T) => T | undefined): void {
    let isClear = true;
    for (const change of changes) {
      const { uuid, total } = change;
      const old = this.find(uuid);
      const stack = uuid ? sum(change, old) : undefined;
      if (total === undefined && this.isLoaded && (old || !uuid)) isClear = false;
      else if (stack) this.put(total === undefined ? stack : { ...stack, num: total, total: undefined });
    }
    this.announce();
    if (!isClear) this.fetch();
  }

  private put(record: T): void {
    const replaced = this.isSingle ? this.wornBy(record.heroUuid).filter(({ uuid }) => uuid !== record.uuid) : [];
    for (const piece of replaced) this.set(piece.uuid ?? '', { ...piece, heroUuid: '' });
    const isGone = !record.code || numOf(record) === 0;
    this.set(record.uuid ?? '', isGone ? undefined : record);
  }

  private set(uuid: string, piece: T | undefined): void {
    const old = this.pieces.getValue(uuid);
    if (!old && !piece) return;
    if (piece) this.pieces.setValue(uuid, piece);
    else this.pieces.remove(uuid);
    this.changes.add(GearChange.Pieces);
    if (placeOf(piece) !== placeOf(old)) this.changes.add(GearChange.Wearers);
    if (piece?.code !== old?.code || freeIn(piece) !== freeIn(old)) this.changes.add(GearChange.Amounts);
    this.worn = null;
    this.free = null;
  }

  private announce(): void {
    for (const change of [GearChange.Pieces, GearChange.Wearers, GearChange.Amounts]) {
      if (this.changes.delete(change)) this.tell(change);
    }
  }

  clear(): void {
    this.pieces.clear();
    this.changes.clear();
    this.worn = null;
    this.free = null;
    this.isLoaded = false;
  }
}

/** Where a piece is worn; '' if no hero wears it. */
const placeOf = ({ heroUuid, pos = 0 }: GearRecord = {}): string => (heroUuid ? `${heroUuid}/${pos}` : '');

/** Number of pieces that no hero wears. */
const freeIn = (stack: GearRecord | undefined): number => (stack && !stack.heroUuid ? numOf(stack) : 0);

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
