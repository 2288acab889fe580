import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { SwayAnimation } from '#component/widget/SwayAnimation';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { BaseInfo_GameDef_S2C as BaseInfo } from '#proxy/GameDefProto';
import { getPlayerFigure } from '../../../player/head/getPlayerFigure';
import { openPlayerCard } from '../../../player/head/openPlayerCard';
import { now, ownId } from '../PetState';

/** Seconds by which the animation of each row is ahead of the animation in the row above. */
const ANIMATION_OFFSET = 0.5;

/** Base of the rows with a player who leans over the row's edge. */
export abstract class PetRow<D> extends ListItemRenderComponent<D> {
  protected abstract get info(): BaseInfo;

  playerHeadNode() {
    return { source: ResPathUtils.getShuzhiPath(`leaning/${getPlayerFigure(this.info)}`) };
  }

  playerName() {
    return { string: this.info.name ?? '' };
  }

  playerFightCap() {
    return { string: `战力:${NumberFormatUtils.formatNumStyle1(this.info.fightCap ?? 0)}` };
  }

  playerHangup() {
    return { string: `关卡:${this.info.riskLayer ?? 0}` };
  }

  /** Shows whether the player is online. A time in the future means that the clocks differ, and counts as online. */
  playerOnline() {
    const { offlineTime = 0, playerId } = this.info;
    return { active: offlineTime === 0 || offlineTime >= now() || playerId === ownId() };
  }

  override onUpdateComponentDone(): void {
    this.node.find('playerHeadNode')!.getComponent(SwayAnimation)!.timeOffset = this.index * ANIMATION_OFFSET;
  }

  showCard(): void {
    openPlayerCard(this.info.playerId);
  }
}
