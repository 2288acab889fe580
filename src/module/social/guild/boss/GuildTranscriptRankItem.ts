/*
 * Turns one entry of a boss's damage ranking into a list row. The methods named like nodes of the
 * row return the properties for these nodes, and a touch on the row opens the card of its player.
 * Fields that are missing in the message fall back to rank 0, an empty name or a damage of 0.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { rankMapToImg } from '#define/Ranking';
import { RefClass } from '#engine/base/ClassUtils';
import type { CommonRankItem_GameDef_S2C } from '#proxy/GameDefProto';
import { openPlayerCard } from '../../../player/head/openPlayerCard';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildTranscriptRankItem: GuildTranscriptRankItem;
  }
}

export type GuildTranscriptRankItemVo = CommonRankItem_GameDef_S2C;

/** A member in the damage ranking of a boss. */
@RefClass
export class GuildTranscriptRankItem extends ListItemRenderComponent<GuildTranscriptRankItemVo> {
  rank_img() {
    return { source: rankMapToImg[this.data.rank ?? 0] ?? '' };
  }

  rank_lb() {
    const { rank = 0 } = this.data;
    // A rank appears either as a picture or as a number: ranks with an entry in rankMapToImg leave
    // this label empty.
    return { string: rank in rankMapToImg ? '' : String(rank) };
  }

  playerHeadNode() {
    return { data: { baseInfo: this.data.playerBaseInfo } };
  }

  name_lb() {
    return { string: this.data.playerBaseInfo?.name ?? '' };
  }

  damage_lb() {
    return { string: NumberFormatUtils.formatNumStyle1(this.data.key ?? 0) };
  }

  override onTouch(): void {
    openPlayerCard(this.data.playerBaseInfo?.playerId);
  }
}
