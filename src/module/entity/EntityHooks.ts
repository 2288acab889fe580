import { singleton } from '#extension/base/singleton';

/** Goods that a shop offers now, and their slot. */
export interface BuyRecord {
  readonly id: number;
  readonly grid: number;
}

/**
 * Functions that entities need from features that may be missing in a build. Each feature replaces the defaults when it
 * is created.
 */
export class EntityHooks {
  static get Ins(): EntityHooks {
    return singleton(EntityHooks);
  }

  /** Requests the goods of a shop. Without the shop feature, `onRecords` is never called. */
  getBuyRecords: (shopType: number, onRecords: (records: readonly BuyRecord[]) => void) => void = () => {};

  /** Whether the player can buy these goods of a shop now. */
  isOnSale: (goodsId: number) => boolean = () => false;
}
