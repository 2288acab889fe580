import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { rankMapToImg } from '#define/Ranking';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import type { GameSprite } from '#extension/component/GameSprite';
import type { CommonRankItem_GameDef_S2C } from '#proxy/GameDefProto';
import { getPlayerFigure } from '../../player/head/getPlayerFigure';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView23ItemComp: ActView23ItemComp;
  }
}

export interface RaceEntry {
  readonly rankData?: CommonRankItem_GameDef_S2C;
}

const FLOAT_TIME = 0.9;
const FLOAT_DISTANCE = 15;

/** A balloon with a player's avatar. Without `rankData` it is invisible but keeps its place. */
@RefClass
export class ActView23ItemComp extends BaseItemRenderComponent<RaceEntry> {
  /** Balloon and basket, which float up and down. */
  itemIcon: Node | null = null;
  head: GameSprite | null = null;
  pilot: GameSprite | null = null;
  itemName: Label | null = null;
  itemnum: Label | null = null;
  itemRank: Label | null = null;
  RankNode: GameSprite | null = null;
  originY = 0;
  _floatTime = FLOAT_TIME;
  private _tween: Tween | null = null;

  /**
   * Sets how fast the balloon floats up and down. `seconds` is the time from the middle to the highest or lowest point.
   */
  set setFloatTime(seconds: number) {
    this._floatTime = seconds;
    this.floatTween();
  }

  override onEnable(): void {
    this.floatTween();
  }

  override onDisable(): void {
    this.stopTween();
    this._floatTime = FLOAT_TIME;
  }

  override dataChanged(): void {
    const { rankData } = this.data;
    this.node.opacity = rankData ? 255 : 0;
    if (!rankData) return;
    const { rank = 0, key = 0, playerBaseInfo } = rankData;
    const { serverId, name = '' } = playerBaseInfo ?? {};
    const head = `activity/ui/23/head/${getPlayerFigure(playerBaseInfo)}`;
    for (const sprite of [this.head, this.pilot]) sprite?.replace(head);
    if (this.itemName) this.itemName.string = serverId ? `[${serverId}服]${name}` : name;
    this.itemnum!.string = `${key}米`;
    Object.assign(this.itemRank!, { string: rank ? `第${rank}名` : '未上榜', fontSize: 23 });
    this.RankNode?.replace(rankMapToImg[rank] ?? '');
  }

  floatTween(): void {
    this.stopTween();
    const { itemIcon, originY, _floatTime } = this;
    this._tween = tween(itemIcon!)
      .to(_floatTime, { y: originY + FLOAT_DISTANCE }, { easing: 'inOutSine' })
      .to(_floatTime, { y: originY - FLOAT_DISTANCE }, { easing: 'inOutSine' })
      .repeatForever()
      .start();
  }

  stopTween(): void {
    this._tween?.stop();
    this._tween = null;
    if (this.itemIcon) this.itemIcon.y = this.originY;
  }

  /** Tilts the avatar for a moment when the player gains ground. */
  tiltHead(): void {
    const { node } = this.head!;
    tween(node).to(0.2, { angle: 16 }).delay(0.5).to(0.3, { angle: 0 }).start();
  }
}
