import { List } from '#extension/collection/List';
import type { BinaryReader } from '#extension/stream/BinaryReader';
import type { Column } from './Column';
import { entityNamesOf } from './references';

export type EntityTriple = readonly [type: number, code: number, num: number];

/** An entity triple as an object. */
export class EntityLO {
  constructor(
    readonly type: number,
    readonly code: number,
    readonly num: number,
  ) {}
}

/**
 * An entity that a player owns, such as a hero or a stack of items. Contains all fields that screens read; each type of
 * entity has only some of them.
 */
export interface OwnedEntity {
  readonly uuid?: string;
  readonly code?: number;
  readonly num?: number;
  readonly level?: number;
  readonly sectionLevel?: number;
  readonly starLevel?: number;
  /** Position in the formation. */
  readonly pos?: number;
  /** Code of the skin in use. */
  readonly dermaCode?: number;
  /** The hero that wears this piece of gear. */
  readonly heroUuid?: string;
  /** Expiry time in epoch seconds; 0 if it never expires. */
  readonly expiredDt?: number;
}

/**
 * Describes an entity in messages and screens: its type and code, and optionally an amount or a single owned instance.
 */
export interface EntityRecord {
  type: number;
  code: number;
  num?: number;
  /** Identifies one owned instance. */
  uuid?: string;
  /** Id of the owner, if it isn't the player. */
  playerId?: number;
  /** The instance itself, if the caller already has it. */
  originData?: OwnedEntity;
}

export const toRecord = ([type, code, num]: EntityTriple): EntityRecord => ({ type, code, num });

/** An entity of a reward or cost list, with everything needed to show it. The entity feature creates these objects. */
export interface IEntityDataLoader {
  readonly entity: EntityRecord;
  readonly type: number;
  readonly code: number;
  readonly num: number;
  readonly name: string;
  readonly icon: string;
  /** Name of the icon file, as in the entity's table. */
  readonly iconName: string;
  readonly color: number;
  readonly hasNum: number;
  /** False if no table contains the code. Links from other players may contain any code. */
  readonly isKnown: boolean;
  /** View that introduces a new entity of this type; empty for none. */
  readonly introductionView: string;
}

export interface EntityService {
  getDataLoader(entity: EntityRecord): IEntityDataLoader | undefined;
  checkEnough(costs: readonly EntityTriple[], showTip: boolean): boolean;
}

let service: EntityService | undefined;

/**
 * Registers the service that creates entity loaders. Tables can't import this service themselves, because they belong
 * to a lower layer.
 */
export function registerEntityService(implementation: EntityService): void {
  service = implementation;
}

/** Returns the loader with everything needed to show an entity; undefined if the entity's type has no loader. */
export const findEntityLoader = (entity: EntityRecord): IEntityDataLoader | undefined => service?.getDataLoader(entity);

function getEntityService(): EntityService {
  if (!service)
    throw new Error('No entity service: import the entity feature before using rewards or costs of table rows');
  return service;
}

function readTriples(reader: BinaryReader): EntityTriple[] {
  const triples: EntityTriple[] = [];
  for (let left = reader.readInt(); left > 0; left--) {
    triples.push([reader.readInt(), reader.readInt(), reader.readInt()]);
  }
  return triples;
}

/** A list of entity triples. The loaders of the entities are created on first access. */
abstract class EntityList {
  private loaders: List<IEntityDataLoader> | undefined;

  constructor(readonly triples: readonly EntityTriple[] = []) {}

  get entites(): List<IEntityDataLoader> {
    if (!this.loaders) {
      const loaders = new List<IEntityDataLoader>();
      for (const triple of this.triples) {
        const loader = getEntityService().getDataLoader(new EntityLO(...triple));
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
    return getEntityService().checkEnough(this.triples, showTip);
  }
}

const createEntityColumn = <V>(read: (reader: BinaryReader) => V): Column<V, readonly EntityTriple[]> => ({
  weight: 6,
  read,
  write: (writer, triples) => {
    writer.writeInt(triples.length);
    for (const triple of triples) for (const value of triple) writer.writeInt(value);
  },
  skip: (reader) => reader.skip(Math.max(0, reader.readInt()) * 12),
  references: entityNamesOf,
});

export const Rewards = createEntityColumn(RewardList.parserData);
export const Costs = createEntityColumn(CostList.parserData);
