import { singleton } from '#extension/base/singleton';

/** Goods that a shop offers now, and the slot that they lie in. */
export interface BuyRecord {
  readonly id: number;
  readonly grid: number;
}

/** What entities need of features that may be left out of a build. Each feature puts the real thing here when it is made. */
export class EntityLinks {
  static get Ins(): EntityLinks {
    return singleton(EntityLinks);
  }

  /** Asks a shop for its goods; without shops nobody answers. */
  getBuyRecords: (shopType: number, take: (records: readonly BuyRecord[]) => void) => void = () => {};

  /** Whether the player can buy these goods of a shop now. */
  isOnSale: (goodsId: number) => boolean = () => false;
}
