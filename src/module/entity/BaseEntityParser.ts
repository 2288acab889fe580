import type { EntityRecord, IEntityDataLoader } from '#config/schema/entities';
import type { Concrete } from '#engine/base/ClassUtils';
import { LogMgr } from '#extension/event/LogMgr';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EntityDataLoader } from './EntityDataLoader';
import { type Keeper, keepers } from './keepers';

/** One list of a server's reward or cost, whose records are all of one type of entity. */
export abstract class BaseEntityParser<R = unknown> {
  protected type = Entity.Zero;
  private records: readonly R[] = [];
  private loaders: readonly IEntityDataLoader[] | null = null;

  init(type: Entity, records: readonly R[]): void {
    this.type = type;
    this.records = records.filter((record) => this.isOwn(record));
  }

  get isEmpty(): boolean {
    return this.records.length === 0;
  }

  /** One for each record of a reward. */
  get entites(): readonly IEntityDataLoader[] {
    this.loaders ??= this.records
      .map((record) => EntityDataLoader.Ins.getDataLoader({ type: this.type, ...this.entityOf(record) }))
      .filter((loader) => loader !== undefined);
    return this.loaders;
  }

  /** Brings what the player has up to date; once, however often it is asked for. */
  applyReward(): void {
    this.handOver((keeper, records) => keeper.add(records));
  }

  applyCost(): void {
    this.handOver((keeper, records) => keeper.take(records));
  }

  protected abstract entityOf(record: R): Omit<EntityRecord, 'type'>;

  /** A list that several types share holds records of the others too. */
  protected isOwn(_record: R): boolean {
    return true;
  }

  /** A keeper that fails keeps no other from its part. */
  private handOver(give: (keeper: Keeper, records: readonly R[]) => void): void {
    const { records } = this;
    const keeper = keepers.get(this.type);
    this.records = [];
    if (!keeper || !records.length) return;
    try {
      give(keeper, records);
    } catch (error) {
      LogMgr.logError(`Entities of type ${this.type} got lost:`, error);
    }
  }
}

export const parserClasses = new Map<number, Concrete<BaseEntityParser>>();

/** Marks the parser class of an entity type. */
export const RegisterEntityParser =
  (type: Entity) =>
  (target: Concrete<BaseEntityParser>): void => {
    parserClasses.set(type, target);
  };
