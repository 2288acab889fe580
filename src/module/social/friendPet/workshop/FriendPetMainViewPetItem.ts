/*
 * Draws one pet slot and keeps its red dot current. The panel's list supplies a `PetSlot`, which
 * `dataChanged` turns into pictures and visible nodes. A tap hands the same data back through its
 * callback, so the panel decides what the tap does. The red dot is worked out from the module's
 * state, both on new data and on a timer.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { BaseInfo_GameDef_S2C as BaseInfo } from '#proxy/GameDefProto';
import { getPlayerFigure } from '../../../player/head/getPlayerFigure';
import { FriendPetModule } from '../FriendPetModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FriendPetMainViewPetItem: FriendPetMainViewPetItem;
  }
}

export interface PetSlot {
  readonly index: number;
  /** Player who is the pet in this slot; undefined if the slot is free. */
  readonly playerInfo?: BaseInfo;
  readonly selected: boolean;
  readonly unlock: boolean;
  /** Number of the campaign stage after which the slot unlocks. */
  readonly unlockId: number;
  readonly onClick: (slot: PetSlot) => void;
}

/** Seconds between two updates of the red dots, some of which depend on the time. */
export const RED_DOT_INTERVAL = 3;

/** Slot for a pet, drawn as a kennel. The slot is occupied, free or locked. */
@RefClass
export class FriendPetMainViewPetItem extends BaseItemRenderComponent<PetSlot> {
  arrowImg!: Node;
  den!: GameSprite;
  tipsImg!: GameSprite;
  playerGroup!: Node;
  playerHeadCompNode!: GameSprite;
  roof!: GameSprite;
  identityImg!: GameSprite;
  unlockTxt!: Label;
  redImg!: Node;

  override onEnable(): void {
    // Needs a `GameButton` on the row's own node. The data is read at the time of the tap, so the
    // row reports the slot it shows now.
    this.listen(this.getComponent(GameButton)!, BtnEventType.OnTouchTap, () => this.data.onClick(this.data));
    this.runEvery(RED_DOT_INTERVAL, this.updateRed);
  }

  override dataChanged(): void {
    const { index, playerInfo, selected, unlock, unlockId } = this.data;
    this.arrowImg.active = selected;
    this.unlockTxt.string = unlock ? '' : `${unlockId}关\n解锁`;
    this.den.source = `friendPet/ui/den${unlock ? '' : '_shut'}`;
    // Open slots have a roof each: index 2 uses `roof2`. Locked slots share `roof_shut`, so an
    // additional slot needs a roof picture of its own.
    this.roof.source = `friendPet/ui/roof${unlock ? index : '_shut'}`;
    // The head and the identity picture are hidden together in a slot without a player. They keep
    // their old images then, because the block below is skipped.
    this.playerGroup.active = this.identityImg.node.active = playerInfo !== undefined;
    // The hint is for slots that are open and free. An occupied or locked slot does not show it.
    this.tipsImg.node.active = unlock && !playerInfo;
    this.tipsImg.source = 'friendPet/ui/auto/mengchong_img_txzhuabu';
    if (playerInfo) {
      this.playerHeadCompNode.replace(ResPathUtils.getShuzhiPath(`leaning/${getPlayerFigure(playerInfo)}`));
      // A pet may be the player's master at the same time, and the master's picture then takes
      // precedence.
      const isMaster = playerInfo.playerId === FriendPetModule.Ins.master?.baseInfo?.playerId;
      this.identityImg.source = `friendPet/ui/auto/mengchong_img_bq${isMaster ? 'zr' : 'mc'}`;
    }
    // Runs at once, because the timer alone could leave the dot of the previous data in place for
    // up to 3 seconds.
    this.updateRed();
  }

  updateRed(): void {
    const { playerInfo, unlock } = this.data;
    const module = FriendPetModule.Ins;
    const pet = module.getPet(playerInfo?.playerId);
    // With a pet, the dot means that it can be interacted with or has worked for the maximum time.
    // Without one, it means that a capture is possible.
    const needsAttention = pet ? module.isPetCanInteract(pet) || module.isPetWorkTimeMax(pet) : module.isCanArrest();
    // A locked slot has no pet and takes the capture branch above, so `unlock` is needed to keep
    // its dot hidden.
    this.redImg.active = unlock && needsAttention;
  }
}
