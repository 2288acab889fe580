/*
 * Decides what each tab of the bag lists. Stacks come from `BagModule` and are divided by their
 * item configuration: fragments have a tab of their own, and the use type splits the others into
 * gifts and materials, so no stack appears twice. Things with their own id come from
 * `entityStores`, which is read on each call, so a tab appears once a store is registered.
 */
import type { ItemLO } from '#config/tables/item';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropType_Prop_Enum as Prop, EItemUseType_Prop_Enum as Use } from '#proxy/PropProto';
import type { BaseEntityDataLoader } from '../entity/BaseEntityDataLoader';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { entityStores } from '../entity/entityStores';
import { BagModule } from './BagModule';
import { BAG_ITEM_TYPE, BagSelecter } from './BagSelecter';
import type { ItemVo } from './ItemVo';

/**
 * Typed as plain numbers, so that `includes` accepts the type of any table row.
 */
const FRAGMENT_TYPES: readonly number[] = [Prop.EPropTypeChip, Prop.EPropTypeHeroSpirit];

abstract class StackSelecter extends BagSelecter {
  protected abstract belongsToTab(item: ItemLO): boolean;

  override getAllInfo(): ItemVo[] {
    // `isListed` is tested first. The `!` relies on it being false for stacks without a
    // configuration.
    return BagModule.Ins.allItems.filter(({ isListed, config }) => isListed && this.belongsToTab(config!));
  }

  override hasUsableEntry(): boolean {
    return this.getAllInfo().some(({ usableTimes }) => usableTimes > 0);
  }
}

export class BagItemSelecter extends StackSelecter {
  override readonly type = BAG_ITEM_TYPE.ITEM;
  override readonly desc = '材料';

  protected override belongsToTab({ type, useType }: ItemLO): boolean {
    // Differs from the gift tab only in the use type. A change to one condition needs the opposite
    // change in the other, or stacks appear twice or not at all.
    return !FRAGMENT_TYPES.includes(type) && useType !== Use.Direct;
  }
}

export class BagGiftSelecter extends StackSelecter {
  override readonly type = BAG_ITEM_TYPE.GIFT;
  override readonly desc = '礼包';

  protected override belongsToTab({ type, useType }: ItemLO): boolean {
    return !FRAGMENT_TYPES.includes(type) && useType === Use.Direct;
  }

  override showUseBtn(): boolean {
    return true;
  }
}

export class BagChipSelecter extends StackSelecter {
  override readonly type = BAG_ITEM_TYPE.CHIP;
  override readonly desc = '碎片';

  protected override belongsToTab({ type }: ItemLO): boolean {
    // The use type is ignored, so a fragment that is used directly is still listed here and not
    // among the gifts.
    return FRAGMENT_TYPES.includes(type);
  }

  override showUseBtn(): boolean {
    return true;
  }
}

/**
 * Base class of the bag's tabs for things with an id of their own, such as runes. Other features store these things.
 */
abstract class OwnedSelecter extends BagSelecter {
  protected abstract readonly entityType: Entity;

  override get isShown(): boolean {
    // A store that can't list its things keeps the tab hidden too.
    return entityStores.get(this.entityType)?.all !== undefined;
  }

  override hasUsableEntry(): boolean {
    // The functions are called detached from their store, so they must not depend on `this`.
    const { all, hasPendingAction } = entityStores.get(this.entityType) ?? {};
    // Without `hasPendingAction` the answer is false and the things aren't even listed.
    return hasPendingAction !== undefined && (all?.() ?? []).some(hasPendingAction);
  }

  override getAllInfo(): BaseEntityDataLoader[] {
    const { entityType: type } = this;
    const ownedEntities = entityStores.get(type)?.all?.() ?? [];
    return ownedEntities.flatMap((originData) => {
      // An entry without an amount counts as one piece: `{ uuid: 'a', code: 1 }` gets `num` 1.
      const { uuid, code = 0, num = 1 } = originData;
      // `flatMap` drops the empty array, so things without a loader are left out.
      return EntityDataLoader.Ins.getDataLoader({ type, code, uuid, num, originData }) ?? [];
    });
  }
}

export class BagArtifactSelecter extends OwnedSelecter {
  override readonly type = BAG_ITEM_TYPE.ARTIFACT;
  override readonly desc = '玩具';
  protected override readonly entityType = Entity.EEntityTypeHeroArtifact;
}

export class BagRuneSelecter extends OwnedSelecter {
  override readonly type = BAG_ITEM_TYPE.RUNE;
  override readonly desc = '符文';
  protected override readonly entityType = Entity.EEntityTypeRune;
}

export class BagMagicalSelecter extends OwnedSelecter {
  override readonly type = BAG_ITEM_TYPE.MAGICAL;
  override readonly desc = '神器';
  protected override readonly entityType = Entity.EEntityTypeMagical;
}

/** All tabs, in the order in which they are shown. */
export const selecters: readonly BagSelecter[] = [
  new BagItemSelecter(),
  new BagGiftSelecter(),
  new BagChipSelecter(),
  new BagArtifactSelecter(),
  new BagRuneSelecter(),
  new BagMagicalSelecter(),
];
