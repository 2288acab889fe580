import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { getPlayerFigure } from '../../player/head/getPlayerFigure';
import { openPlayerCard } from '../../player/head/openPlayerCard';
import { RankItemShowType } from './RankEnumType';
import { formatRankValue, getRiseIcon, type RankRowData } from './RnakSubViewItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RnakSubViewTop3Item: RnakSubViewTop3Item;
  }
}

/**
 * Shows one of the top three players or guilds. `data` is undefined until the ranking arrives, and null if this rank is
 * free.
 */
@RefClass
export class RnakSubViewTop3Item extends ListItemRenderComponent<RankRowData | null | undefined> {
  playerModel() {
    const { player } = this;
    return { active: player !== undefined, source: player && ResPathUtils.getCharacterPath(getPlayerFigure(player)) };
  }

  guildHead() {
    return { active: this.guild !== undefined, data: this.guild };
  }

  nameTxt() {
    return { string: (this.guild ?? this.player)?.name ?? '' };
  }

  valueTxt() {
    return { string: this.data ? formatRankValue(this.data, RankItemShowType.Top3) : '' };
  }

  rise_img() {
    return getRiseIcon(this.data);
  }

  noRankImg() {
    return { active: this.data === null };
  }

  openCard(): void {
    openPlayerCard(this.player?.playerId);
  }

  private get player() {
    return this.data?.rankData.playerBaseInfo;
  }

  private get guild() {
    return this.data?.rankData.guildBaseInfo;
  }
}
