import {
  type EntityRecord,
  type EntityService,
  type EntityTriple,
  RewardList,
  registerEntityService,
} from '#config/schema/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { singleton } from '#extension/base/singleton';
import type { SReward_GameDef_S2C } from '#proxy/GameDefProto';
import { type BaseEntityDataLoader, loaderClasses } from './BaseEntityDataLoader';

import.meta.glob('./loader/*.ts', { eager: true });

/** How to tell the player that something is missing to pay a cost. */
export enum EntityGetWayType {
  Text = 0,
  /** Opens the item's details, which list the places to get it. */
  Panel = 1,
}

/** Creates the loaders for everything that a player can own, get or pay. */
export class EntityDataLoader implements EntityService {
  static get Ins(): EntityDataLoader {
    return singleton(EntityDataLoader);
  }

  /**
   * Creates a new loader with each call, so the caller may change it. Returns undefined if the entity type has no
   * loader class.
   */
  getDataLoader(entity: EntityRecord): BaseEntityDataLoader | undefined {
    const type = loaderClasses.get(entity.type);
    if (!type) return undefined;
    const loader = new type();
    loader.init(entity);
    return loader;
  }

  getDataLoaderByTypeCode(type: number, code: number): BaseEntityDataLoader | undefined {
    return this.getDataLoader({ type, code });
  }

  getRewardList(list: RewardList | Iterable<EntityRecord | SReward_GameDef_S2C>): RewardList {
    const result = new RewardList();
    const records = list instanceof RewardList ? list.entites.map(({ entity }) => entity) : list;
    for (const record of records) {
      const loader = this.getDataLoader({ ...record, type: record.type ?? 0, code: record.code ?? 0 });
      if (loader) result.addEntity(loader);
    }
    return result;
  }

  /** Whether the player can pay all costs. Amounts of the same entity are added up. */
  checkEnough(costs: readonly EntityTriple[], showTip = false, getWay = EntityGetWayType.Text): boolean {
    const neededAmounts = new Map<string, number>();
    for (const [type, code, num] of costs) {
      const key = `${type}/${code}`;
      const need = (neededAmounts.get(key) ?? 0) + num;
      neededAmounts.set(key, need);
      const owned = this.getDataLoaderByTypeCode(type, code)?.hasNum ?? -1;
      if (owned >= need) continue;
      if (showTip) showMissing({ type, code, num: need }, getWay);
      return false;
    }
    return true;
  }
}

function showMissing(need: EntityRecord, getWay: EntityGetWayType): void {
  const loader = EntityDataLoader.Ins.getDataLoader(need);
  const knownLoader = loader?.isKnown ? loader : undefined;
  // Opens the item's details with the needed amount. Because the player has less than that, the details also list the
  // places to get the item.
  if (getWay === EntityGetWayType.Panel && knownLoader?.sources.length)
    JumpMgr.Ins.jumpTo('ItemDetailView', { data: need });
  else PopMgr.Ins.showReason(`${knownLoader?.name ?? '材料'}不足`);
}

registerEntityService({
  getDataLoader: (entity) => EntityDataLoader.Ins.getDataLoader(entity),
  checkEnough: (costs, showTip) => EntityDataLoader.Ins.checkEnough(costs, showTip),
});
