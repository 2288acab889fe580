import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { openPlayerCard } from '../../player/head/openPlayerCard';
import { playerFigure } from '../../player/head/playerFigure';
import { RankItemShowType } from './RankEnumType';
import { type RankRowData, rankValueText, riseIcon } from './RnakSubViewItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RnakSubViewTop3Item: RnakSubViewTop3Item;
  }
}

/** Seat of one of the top three. Null means that the rank is free. */
@RefClass
export class RnakSubViewTop3Item extends ListItemRenderComponent<RankRowData | null | undefined> {
  playerModel() {
    const { player } = this;
    return { active: player !== undefined, source: player && ResPathUtils.getCharacterPath(playerFigure(player)) };
  }

  guildHead() {
    return { active: this.guild !== undefined, data: this.guild };
  }

  nameTxt() {
    return { string: (this.guild ?? this.player)?.name ?? '' };
  }

  valueTxt() {
    return { string: this.data ? rankValueText(this.data, RankItemShowType.Top3) : '' };
  }

  rise_img() {
    return riseIcon(this.data);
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
