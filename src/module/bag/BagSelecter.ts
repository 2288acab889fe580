import { NoticeType } from '#core/notice/NoticeType';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EColorType_Common_Enum as Color } from '#proxy/CommonProto';
import type { BaseEntityDataLoader } from '../entity/BaseEntityDataLoader';
import type { ItemVo } from './ItemVo';

/** The tabs of the bag. */
export enum BAG_ITEM_TYPE {
  ITEM = 1,
  GIFT = 2,
  CHIP = 3,
  ARTIFACT = 4,
  RUNE = 5,
  MAGICAL = 6,
}

/** What a tab lists: a stack of items, or one owned thing. */
export type BagInfo = ItemVo | BaseEntityDataLoader;

interface BagFilter {
  /** A quality, 0 for all. */
  key: number;
  icon: string;
  chosenImg: string;
}

const buttons = ResPathUtils.getCommonTexturePath('btn/common');
const lamps = ResPathUtils.getTexturePath('bag/beibao');

const filters: readonly BagFilter[] = [
  { key: 0, icon: `${buttons}_btn_all`, chosenImg: `${buttons}_img_allxz` },
  ...[
    Color.EColorTypeWhite,
    Color.EColorTypeGreen,
    Color.EColorTypeBlue,
    Color.EColorTypePurple,
    Color.EColorTypeOrange,
    Color.EColorTypeRed,
  ].map((key) => ({ key, icon: `${lamps}_btn_pinzhi_${key - 1}`, chosenImg: `${lamps}_img_pinzhixz` })),
];

/** Chooses what a tab of the bag shows, and in which order. */
export abstract class BagSelecter {
  abstract readonly type: BAG_ITEM_TYPE;
  /** The tab's caption. */
  abstract readonly desc: string;

  readonly filterConfig = {
    data: filters,
    filterFunc: (key: number, { color }: BagInfo): boolean => key === 0 || key === color,
  };
  /** The first one orders the list: the rarest come first, then those of which there are most. */
  readonly sorters = [
    { data: 'default', sortFunc: (a: BagInfo, b: BagInfo): number => b.color - a.color || b.hasNum - a.hasNum },
  ];

  /** The red dot of the tab. */
  get notice(): number {
    return NoticeType.getId(`bag_tab_${this.type}`);
  }

  /** Whether something waits there to be used. */
  hasNews(): boolean {
    return false;
  }

  /** Things that no feature keeps have no tab. */
  get isShown(): boolean {
    return true;
  }

  abstract getAllInfo(): readonly BagInfo[];

  /** Whether the player can use what the tab lists. */
  showUseBtn(): boolean {
    return false;
  }
}
