import { Dictionary } from '#extension/collection/Dictionary';

/** What the player has of one kind of gear under one id. */
export interface GearRecord {
  readonly uuid?: string;
  /** Without it, the record says that the piece is gone. */
  readonly code?: number;
  /** One where it is missing; 0 says the same. */
  readonly num?: number;
  readonly heroUuid?: string;
  readonly pos?: number;
}

export const countOf = (pieces: readonly GearRecord[]): number => pieces.reduce((sum, { num = 1 }) => sum + num, 0);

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

  constructor(private readonly tell: (change: GearChange) => void) {}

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

  /** New ones, or new states of those that are there. With `isWhole` there are no others. */
  update(records: Iterable<T>, isWhole = false): void {
    if (isWhole) this.clear();
    for (const record of records) this.put(record);
    this.announce();
  }

  /** What a reward brings. Records without an id are there to be shown: the pieces come by themselves. */
  gain(records: readonly T[]): void {
    this.update(records.filter(({ uuid }) => uuid));
  }

  /** What was paid: so many pieces of each id. */
  lose(costs: readonly Pick<GearRecord, 'uuid' | 'num'>[]): void {
    for (const { uuid, num = 1 } of costs) {
      const piece = this.find(uuid);
      if (piece) this.put({ ...piece, num: Math.max(0, (piece.num ?? 1) - num) });
    }
    this.announce();
  }

  put(record: T): void {
    const { uuid = '', code = 0, num = 1, heroUuid = '', pos = 0 } = record;
    const old = this.pieces.getValue(uuid);
    const isGone = num === 0 || code === 0;
    if (!old && isGone) return;
    if (isGone) this.pieces.remove(uuid);
    else this.pieces.setValue(uuid, record);
    this.changes.add(GearChange.Pieces);
    const wearer = isGone ? '' : heroUuid;
    if (wearer !== (old?.heroUuid ?? '') || (wearer && pos !== (old?.pos ?? 0))) this.changes.add(GearChange.Wearers);
    const amountOf = (piece: GearRecord | undefined) => (piece && !piece.heroUuid ? (piece.num ?? 1) : 0);
    if (code !== old?.code || amountOf(record) !== amountOf(old)) this.changes.add(GearChange.Amounts);
    this.worn = null;
    this.free = null;
  }

  announce(): void {
    for (const change of [GearChange.Pieces, GearChange.Wearers, GearChange.Amounts]) {
      if (this.changes.delete(change)) this.tell(change);
    }
  }

  clear(): void {
    this.pieces.clear();
    this.changes.clear();
    this.worn = null;
    this.free = null;
  }
}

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
