import { List } from '#extension/collection/List';
import type { BinaryReader } from '#extension/stream/BinaryReader';
import type { Column } from './Column';
import { entitiesOf } from './names';

export type EntityTriple = readonly [type: number, code: number, num: number];

/** One entity triple as a value. */
export class EntityLO {
  constructor(
    readonly type: number,
    readonly code: number,
    readonly num: number,
  ) {}
}

/** What screens read of one owned thing: a hero, a stack of items. Each kind has some of it. */
export interface OwnedEntity {
  readonly uuid?: string;
  readonly code?: number;
  readonly num?: number;
  readonly level?: number;
  readonly sectionLevel?: number;
  readonly starLevel?: number;
  /** Its place in the formation. */
  readonly pos?: number;
  /** The skin that it wears. */
  readonly dermaCode?: number;
  /** The hero that wears it. */
  readonly heroUuid?: string;
  /** Epoch seconds; 0 for what lasts. */
  readonly expiredDt?: number;
}

/** An entity as messages and screens pass it on. */
export interface EntityRecord {
  type: number;
  code: number;
  num?: number;
  /** Names one owned instance. */
  uuid?: string;
  /** Its owner, when that is another player. */
  playerId?: number;
  /** The instance itself, when whoever asks has it at hand. */
  originData?: OwnedEntity;
}

export const toRecord = ([type, code, num]: EntityTriple): EntityRecord => ({ type, code, num });

/** What readers of reward and cost lists get for each entity; the entity feature knows how to make it. */
export interface IEntityDataLoader {
  readonly entity: EntityRecord;
  readonly type: number;
  readonly code: number;
  readonly num: number;
  readonly name: string;
  readonly icon: string;
  /** The same under the external pictures, as its table has it. */
  readonly iconName: string;
  readonly color: number;
  readonly hasNum: number;
  /** False for a code that no table has: links of other players may name anything. */
  readonly isKnown: boolean;
  /** The view that greets a new one of its type; empty for none. */
  readonly greetingView: string;
}

export interface EntityService {
  getDataLoader(entity: EntityRecord): IEntityDataLoader | undefined;
  checkEnough(costs: readonly EntityTriple[], showTip: boolean): boolean;
}

let service: EntityService | undefined;

/** The entity feature offers itself here, so that the tables below it can hand out its loaders. */
export function offerEntityService(offered: EntityService): void {
  service = offered;
}

/** Nothing for an entity whose type has no loader. */
export const findEntityLoader = (entity: EntityRecord): IEntityDataLoader | undefined => service?.getDataLoader(entity);

function entityService(): EntityService {
  if (!service) throw new Error('Entity loaders were asked for before the entity feature offered them');
  return service;
}

function readTriples(reader: BinaryReader): EntityTriple[] {
  const triples: EntityTriple[] = [];
  for (let left = reader.readInt(); left > 0; left--) {
    triples.push([reader.readInt(), reader.readInt(), reader.readInt()]);
  }
  return triples;
}

/** Holds plain triples; the loaders behind them are made when first asked for. */
abstract class EntityList {
  private loaders: List<IEntityDataLoader> | undefined;

  constructor(readonly triples: readonly EntityTriple[] = []) {}

  get entites(): List<IEntityDataLoader> {
    if (!this.loaders) {
      const loaders = new List<IEntityDataLoader>();
      for (const triple of this.triples) {
        const loader = entityService().getDataLoader(new EntityLO(...triple));
        if (loader) loaders.push(loader);
      }
      this.loaders = loaders;
    }
    return this.loaders;
  }
}

export class RewardList extends EntityList {
  static parserData(reader: BinaryReader): RewardList | undefined {
    const triples = readTriples(reader);
    return triples.length ? new RewardList(triples) : undefined;
  }

  get length(): number {
    return this.entites.length;
  }

  get(index: number): IEntityDataLoader | undefined {
    return this.entites.get(index);
  }

  addEntity(loader: IEntityDataLoader): void {
    this.entites.push(loader);
  }
}

export class CostList extends EntityList {
  static parserData(reader: BinaryReader): CostList | undefined {
    const triples = readTriples(reader);
    return triples.length ? new CostList(triples) : undefined;
  }

  checkEnough(showTip = false): boolean {
    return entityService().checkEnough(this.triples, showTip);
  }
}

const entityColumn = <V>(read: (reader: BinaryReader) => V): Column<V, readonly EntityTriple[]> => ({
  weight: 6,
  read,
  write: (writer, triples) => {
    writer.writeInt(triples.length);
    for (const triple of triples) for (const value of triple) writer.writeInt(value);
  },
  pass: (reader) => reader.skip(Math.max(0, reader.readInt()) * 12),
  names: entitiesOf,
});

export const Rewards = entityColumn(RewardList.parserData);
export const Costs = entityColumn(CostList.parserData);
