import type { EntityRecord } from '#config/schema/entities';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import type { CommonRankItem_GameDef_S2C } from '#proxy/GameDefProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { CommonRankAndRewardPanelViewType, RankItemShowType } from './RankEnumType';
import type { RankList } from './RankModule';

/** A line of what something else than a place pays. */
export interface ShowRewardRow {
  readonly targetDesc: string;
  readonly rewards: readonly EntityRecord[];
  readonly additionData?: { readonly id: number };
  readonly isReceive: boolean;
}

/** How the entries of a ranking read. */
export interface RankRowStyle {
  readonly decorateValueFunc?: (value: number, place: RankItemShowType) => string;
  /** One more line, as markup. */
  readonly decorateRichTextFunc?: (entry: CommonRankItem_GameDef_S2C) => string;
  /** The picture of whoever goes up or down; '' for none. */
  readonly decorateRiseFunc?: (entry: CommonRankItem_GameDef_S2C) => string;
  readonly showServerNum?: boolean;
  /** What a button in each row does. */
  readonly showCheckFunc?: () => void;
}

/** One tab of the panel. */
export interface RankTabConfig extends RankRowStyle {
  readonly viewType: CommonRankAndRewardPanelViewType;
  readonly rankType?: Ranking;
  readonly rankSubType?: number;
  /** So many seconds old may the ranking be. */
  readonly cacheTime?: number;
  readonly tabTxt?: string;
  /** In the place of `tabTxt`, with the pictures of the tab. */
  readonly tabbarData?: { readonly text: string; readonly backgroundSelected: string; readonly background: string };
  readonly titleStr?: string;
  /** What the value is. */
  readonly rankTypeTxt?: string;
  /** The headings of a page that shows `getRewardList`. */
  readonly titleBar?: { readonly title_01: string; readonly title_02: string };
  readonly getRewardList?: () => readonly ShowRewardRow[];
  /** Where the ranking comes from, when not from `RankModule`. */
  readonly getCustomInfo?: (callback: (list: RankList) => void) => void;
  readonly decorateRankTitleStr?: () => string;
  readonly decorateRankTitleImg?: () => string;
}

const { formatNumStyle1 } = NumberFormatUtils;
const { RANK } = CommonRankAndRewardPanelViewType;
const { Top3 } = RankItemShowType;

export const strengthWords = (value: number, place: RankItemShowType): string =>
  place === Top3 ? `战力：${formatNumStyle1(value)}` : formatNumStyle1(value);

/** What the panel shows under each `configName`: what everybody sees from the start, and what features offer. */
export const RankConfig: Record<string, readonly RankTabConfig[]> = {
  GuajiRankView: [
    {
      viewType: RANK,
      rankType: Ranking.RankingTypeHangUpSection,
      tabTxt: '关卡',
      rankTypeTxt: '关卡',
      decorateValueFunc: (value, place) => (place === Top3 ? `第${value}关` : `${value}关`),
    },
    {
      viewType: RANK,
      rankType: Ranking.RankingTypeFightCap,
      tabTxt: '战力',
      rankTypeTxt: '战力',
      decorateValueFunc: strengthWords,
    },
  ],
};

/** A feature hands in its tabs, in a file of its own. They stand behind those that the key has already. */
export function offerRanking(configName: string, tabs: readonly RankTabConfig[]): void {
  RankConfig[configName] = [...(RankConfig[configName] ?? []), ...tabs];
}
