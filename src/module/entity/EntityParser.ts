import type { IEntityDataLoader, OwnedEntity } from '#config/schema/entities';
import { LogMgr } from '#extension/event/LogMgr';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EntityDataLoader } from './EntityDataLoader';
import { ENTITY_LISTS } from './entityLists';
import { type Keeper, keepers } from './keepers';

/** Most costs say what was taken, some only its id. */
export type ServerRecord = OwnedEntity | string;
type EntityList = (typeof ENTITY_LISTS)[number];

/** One list of a server's reward or cost, whose records are all of one type of entity. */
export class EntityParser {
  private records: readonly ServerRecord[];
  private loaders: readonly IEntityDataLoader[] | null = null;

  constructor(
    private readonly list: EntityList,
    records: Iterable<ServerRecord>,
  ) {
    const isShared = ENTITY_LISTS.some(({ type, gained }) => gained === list.gained && type !== list.type);
    this.records = [...records].filter((record) => !isShared || this.loaderOf(record)?.isKnown);
  }

  get type(): Entity {
    return this.list.type;
  }

  get isEmpty(): boolean {
    return this.records.length === 0;
  }

  /** One for each record that the player sees as a reward. The equipment of a new hero belongs to the hero. */
  get entites(): readonly IEntityDataLoader[] {
    const shown = this.type === Entity.EEntityTypeEquip ? [] : this.records;
    this.loaders ??= shown.map((record) => this.loaderOf(record)).filter((loader) => loader !== undefined);
    return this.loaders;
  }

  /** Brings what the player has up to date; once, however often it is asked for. */
  applyReward(): void {
    this.handOver((keeper, records) => keeper.add(records));
  }

  applyCost(): void {
    this.handOver((keeper, records) => keeper.take(records));
  }

  private loaderOf(record: ServerRecord): IEntityDataLoader | undefined {
    const { type, entityOf } = this.list;
    const entity = typeof record === 'string' ? { uuid: record, code: 0 } : entityOf(record);
    return EntityDataLoader.Ins.getDataLoader({ type, ...entity });
  }

  /** A keeper that fails keeps no other from its part. */
  private handOver(give: (keeper: Keeper, records: readonly unknown[]) => void): void {
    const { type, records } = this;
    const keeper = keepers.get(type);
    this.records = [];
    if (!keeper || !records.length) return;
    try {
      give(keeper, records);
    } catch (error) {
      LogMgr.logError(`Entities of type ${type} got lost:`, error);
    }
  }
}
