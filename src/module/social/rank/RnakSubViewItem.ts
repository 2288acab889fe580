import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { GuildLevelUpgradeLO } from '#config/tables/guild';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { rankMapToImg } from '#define/Ranking';
import { RefClass } from '#engine/base/ClassUtils';
import type { CommonRankItem_GameDef_S2C } from '#proxy/GameDefProto';
import { openPlayerCard } from '../../player/head/openPlayerCard';
import type { RankRowStyle } from './RankConfig';
import { RankItemShowType } from './RankEnumType';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RnakSubViewItem: RnakSubViewItem;
  }
}

export interface RankRowData extends RankRowStyle {
  /** Entry of the ranking. Its `rank` is missing if the player isn't ranked. */
  readonly rankData: CommonRankItem_GameDef_S2C;
  /** Name of the value by which the entries are ranked. */
  readonly keyString: string;
  readonly decorateItemBgFunc?: (entry: CommonRankItem_GameDef_S2C) => string;
}

export function formatRankValue({ rankData, decorateValueFunc }: RankRowData, showType: RankItemShowType): string {
  const { key = 0 } = rankData;
  return decorateValueFunc?.(key, showType) ?? String(key);
}

/** Returns the properties of the picture that shows whether an entry has risen or fallen in the ranking. */
export function getRiseIcon(row: RankRowData | null | undefined) {
  const source = row?.decorateRiseFunc?.(row.rankData) ?? '';
  return { active: source !== '', source };
}

const STRENGTH_CAPTION = '战力';

/** Row of a ranking, for a player or a guild. */
@RefClass
export class RnakSubViewItem extends ListItemRenderComponent<RankRowData | undefined> {
  itemBg() {
    return { source: this.data?.decorateItemBgFunc?.(this.rankEntry) ?? '' };
  }

  rank_img() {
    return { source: rankMapToImg[this.rank] ?? '' };
  }

  rankTxt() {
    return { string: this.rank > 3 ? String(this.rank) : '' };
  }

  noRankTxt() {
    return { active: this.data !== undefined && this.rank === 0 };
  }

  playerHead() {
    return { active: !this.guild, data: { baseInfo: this.player } };
  }

  player_frame_plus() {
    return { active: !this.guild && this.rank === 1 };
  }

  guildHead() {
    return { active: this.guild !== undefined, data: this.guild };
  }

  server_num() {
    const { player, guild } = this;
    const server = guild ? guild.serverName : player?.serverId && `${player.serverId}服`;
    return { active: Boolean(this.data?.showServerNum && server), string: `[${server}]` };
  }

  playerName() {
    return { string: (this.guild ?? this.player)?.name ?? '' };
  }

  rise_img() {
    return getRiseIcon(this.data);
  }

  /** Name of the value. Empty if the text of the value already contains it. */
  keyTxt() {
    const { keyString = '' } = this.data ?? {};
    return { string: this.value.endsWith(keyString) || this.value.includes('：') ? '' : keyString };
  }

  valueTxt() {
    return { string: this.value };
  }

  /** Caption for the player's strength. Hidden if the ranking itself is by strength. */
  keyTxt01() {
    return { active: this.hasStrength, string: STRENGTH_CAPTION };
  }

  valueTxt01() {
    return { active: this.hasStrength, string: NumberFormatUtils.formatNumStyle1(this.player?.fightCap ?? 0) };
  }

  guild_member_gp() {
    return { active: this.guild !== undefined };
  }

  guild_num() {
    const { num = 0, level = 1 } = this.guild ?? {};
    return { string: `${num}/${GuildLevelUpgradeLO.get(level)?.mLimit ?? num}` };
  }

  richGround() {
    return { active: this.richText().string !== '' };
  }

  richText() {
    return { string: this.data?.decorateRichTextFunc?.(this.rankEntry) ?? '' };
  }

  checkBtn() {
    return { active: this.data?.showCheckFunc !== undefined };
  }

  check(): void {
    this.data?.showCheckFunc?.();
  }

  override onTouch(): void {
    openPlayerCard(this.player?.playerId);
  }

  private get rankEntry(): CommonRankItem_GameDef_S2C {
    return this.data?.rankData ?? {};
  }

  private get value(): string {
    return this.data && this.rank ? formatRankValue(this.data, RankItemShowType.Normal) : '-';
  }

  private get rank(): number {
    return this.rankEntry.rank ?? 0;
  }

  private get player() {
    return this.rankEntry.playerBaseInfo;
  }

  private get guild() {
    return this.rankEntry.guildBaseInfo;
  }

  private get hasStrength(): boolean {
    return this.player !== undefined && this.data?.keyString !== STRENGTH_CAPTION;
  }
}
