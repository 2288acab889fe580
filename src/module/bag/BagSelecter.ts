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

/** Entry of a tab: a stack of items, or a single owned thing. */
export type BagInfo = ItemVo | BaseEntityDataLoader;

interface BagFilter {
  /** Quality that the filter shows; 0 for all. */
  key: number;
  icon: string;
  chosenImg: string;
}

const buttonIconPath = ResPathUtils.getCommonTexturePath('btn/common');
const qualityIconPath = ResPathUtils.getTexturePath('bag/beibao');

const QUALITY_FILTERS: readonly BagFilter[] = [
  { key: 0, icon: `${buttonIconPath}_btn_all`, chosenImg: `${buttonIconPath}_img_allxz` },
  ...[
    Color.EColorTypeWhite,
    Color.EColorTypeGreen,
    Color.EColorTypeBlue,
    Color.EColorTypePurple,
    Color.EColorTypeOrange,
    Color.EColorTypeRed,
  ].map((key) => ({
    key,
    icon: `${qualityIconPath}_btn_pinzhi_${key - 1}`,
    chosenImg: `${qualityIconPath}_img_pinzhixz`,
  })),
];

/** Selects and sorts the entries that a tab of the bag shows. */
export abstract class BagSelecter {
  abstract readonly type: BAG_ITEM_TYPE;
  /** Caption of the tab. */
  abstract readonly desc: string;

  readonly filterConfig = {
    data: QUALITY_FILTERS,
    filterFunc: (key: number, { color }: BagInfo): boolean => key === 0 || key === color,
  };
  /** Possible sort orders. The bag uses the first one: highest quality, then largest amount. */
  readonly sorters = [
    { data: 'default', sortFunc: (a: BagInfo, b: BagInfo): number => b.color - a.color || b.hasNum - a.hasNum },
  ];

  /** Type of the tab's red dot. */
  get notice(): number {
    return NoticeType.getId(`bag_tab_${this.type}`);
  }

  /** Whether the tab lists something that can be used. */
  hasUsableEntry(): boolean {
    return false;
  }

  /** Whether the tab is shown. A tab stays hidden until a feature supplies its entries. */
  get isShown(): boolean {
    return true;
  }

  abstract getAllInfo(): readonly BagInfo[];

  /** Whether the entries of the tab can be used. */
  showUseBtn(): boolean {
    return false;
  }
}
