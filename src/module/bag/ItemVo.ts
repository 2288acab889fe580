import { recipeOf } from '#config/itemRules';
import { ItemLO } from '#config/tables/item';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EItemUseType_Prop_Enum as Use } from '#proxy/PropProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';

/** One stack of the bag. Those of one code differ in when they expire. */
export class ItemVo {
  private num = 0;

  constructor(
    readonly code: number,
    /** Epoch seconds; 0 for what lasts. */
    readonly expiredDt: number,
  ) {}

  get hasNum(): number {
    return this.num;
  }

  fixNumber(difference: number): void {
    this.num = Math.max(0, this.num + difference);
  }

  /** Nothing for an item that the client's tables don't know yet. */
  get config(): ItemLO | undefined {
    return ItemLO.get(this.code);
  }

  get color(): number {
    return this.config?.color ?? 0;
  }

  /** Whether the bag shows it. */
  get isListed(): boolean {
    return Boolean(this.config?.showInPropWarehouse);
  }

  /** How often it can be used, or combined, now. Fragments count together, whenever they expire. */
  get usableTimes(): number {
    const { config } = this;
    const loader = EntityDataLoader.Ins.getDataLoaderByTypeCode(Entity.EEntityTypeItem, this.code);
    if (!config || !loader || loader.canUsedTips()) return 0;
    if (config.useType === Use.Direct) return this.num;
    const recipe = config.useType === Use.Compound ? recipeOf(config) : undefined;
    if (!recipe) return 0;
    const room = EntityDataLoader.Ins.getDataLoaderByTypeCode(recipe.result[0], recipe.result[1])?.room ?? 0;
    return Math.min(room, Math.floor(loader.hasNum / recipe.need));
  }
}
