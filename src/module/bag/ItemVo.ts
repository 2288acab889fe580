import { recipeOf } from '#config/itemRules';
import { ItemLO } from '#config/tables/item';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EItemUseType_Prop_Enum as Use } from '#proxy/PropProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';

/** A stack of items in the bag. Stacks with the same code differ in their expiry time. */
export class ItemVo {
  private num = 0;

  constructor(
    readonly code: number,
    /** Expiry time in epoch seconds; 0 if the items don't expire. */
    readonly expiredDt: number,
  ) {}

  get hasNum(): number {
    return this.num;
  }

  fixNumber(difference: number): void {
    this.num = Math.max(0, this.num + difference);
  }

  /** Undefined for an item that is missing in the client's tables. */
  get config(): ItemLO | undefined {
    return ItemLO.get(this.code);
  }

  get color(): number {
    return this.config?.color ?? 0;
  }

  /** Whether the bag shows the item. */
  get isListed(): boolean {
    return Boolean(this.config?.showInPropWarehouse);
  }

  /** How often the item can be used or combined now. Fragments of all stacks are counted together. */
  get usableTimes(): number {
    const { config } = this;
    const loader = EntityDataLoader.Ins.getDataLoaderByTypeCode(Entity.EEntityTypeItem, this.code);
    if (!config || !loader || loader.canUsedTips()) return 0;
    if (config.useType === Use.Direct) return this.num;
    const recipe = config.useType === Use.Compound ? recipeOf(config) : undefined;
    if (!recipe) return 0;
    const freeSpace =
      EntityDataLoader.Ins.getDataLoaderByTypeCode(recipe.result[0], recipe.result[1])?.remainingCapacity ?? 0;
    return Math.min(freeSpace, Math.floor(loader.hasNum / recipe.need));
  }
}
