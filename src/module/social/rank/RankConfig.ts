import type { EntityRecord } from '#config/schema/entities';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import type { CommonRankItem_GameDef_S2C } from '#proxy/GameDefProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { CommonRankAndRewardPanelViewType, RankItemShowType } from './RankEnumType';
import type { RankList } from './RankModule';

/** Row with the rewards for reaching a certain value, such as an amount of damage. */
export interface ShowRewardRow {
  readonly targetDesc: string;
  readonly rewards: readonly EntityRecord[];
  readonly additionData?: { readonly id: number };
  readonly isReceive: boolean;
}

/** Options for displaying the entries of a ranking. */
export interface RankRowStyle {
  readonly decorateValueFunc?: (value: number, showType: RankItemShowType) => string;
  /** Returns an additional text for an entry of the ranking, as markup. */
  readonly decorateRichTextFunc?: (entry: CommonRankItem_GameDef_S2C) => string;
  /** Returns the picture that shows whether an entry has risen or fallen in the ranking. Returns '' for no picture. */
  readonly decorateRiseFunc?: (entry: CommonRankItem_GameDef_S2C) => string;
  readonly showServerNum?: boolean;
  /** Action of the button in each row. Without it, the button is hidden. */
  readonly showCheckFunc?: () => void;
}

/** Options for one tab of `CommonRankAndRewardPanel`. */
export interface RankTabConfig extends RankRowStyle {
  readonly viewType: CommonRankAndRewardPanelViewType;
  readonly rankType?: Ranking;
  readonly rankSubType?: number;
  /** Maximum age of a cached ranking, in seconds. */
  readonly cacheTime?: number;
  readonly tabTxt?: string;
  /** Text and pictures of the tab. The text takes precedence over `tabTxt`. */
  readonly tabbarData?: { readonly text: string; readonly backgroundSelected: string; readonly background: string };
  readonly titleStr?: string;
  /** Name of the value by which the entries are ranked. */
  readonly rankTypeTxt?: string;
  /** Column headings of a page that shows `getRewardList`. */
  readonly titleBar?: { readonly title_01: string; readonly title_02: string };
  readonly getRewardList?: () => readonly ShowRewardRow[];
  /** Loads the ranking if it doesn't come from `RankModule`. */
  readonly getCustomInfo?: (callback: (list: RankList) => void) => void;
  readonly decorateRankTitleStr?: () => string;
  readonly decorateRankTitleImg?: () => string;
}

const { formatNumStyle1 } = NumberFormatUtils;
const { RANK } = CommonRankAndRewardPanelViewType;
const { Top3 } = RankItemShowType;

export const formatStrength = (value: number, showType: RankItemShowType): string =>
  showType === Top3 ? `战力：${formatNumStyle1(value)}` : formatNumStyle1(value);

/** Tabs of the ranking panel, by `configName`. Features add their own tabs with `addRankingTabs`. */
export const RankConfig: Record<string, readonly RankTabConfig[]> = {
  GuajiRankView: [
    {
      viewType: RANK,
      rankType: Ranking.RankingTypeHangUpSection,
      tabTxt: '关卡',
      rankTypeTxt: '关卡',
      decorateValueFunc: (value, showType) => (showType === Top3 ? `第${value}关` : `${value}关`),
    },
    {
      viewType: RANK,
      rankType: Ranking.RankingTypeFightCap,
      tabTxt: '战力',
      rankTypeTxt: '战力',
      decorateValueFunc: formatStrength,
    },
  ],
};

/** Adds a feature's tabs to those that `configName` already has. */
export function addRankingTabs(configName: string, tabs: readonly RankTabConfig[]): void {
  RankConfig[configName] = [...(RankConfig[configName] ?? []), ...tabs];
}
