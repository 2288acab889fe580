import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GetPublicPlayerMasterR_PlayerInfo_S2C as MasterInfo } from '#proxy/PlayerInfoProto';
import type { PlayerHeadDataComponent } from '../../../player/head/PlayerHeadDataComponent';
import { PlayerInfoProxy } from '../../../player/PlayerInfoProxy';
import { PlayerModule } from '../../../player/PlayerModule';
import { PlayerModuleEventType } from '../../../player/PlayerModuleEventType';
import { FriendPetModuleEventType } from '../FriendPetEnum';
import { FriendPetModule } from '../FriendPetModule';
import { ownId, ownStage } from '../PetState';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MasterBar: MasterBar;
  }
}

/**
 * Bar with the player's master and the amount that the player has earned for them. A master is another player who has
 * caught this player as a pet.
 */
@RefClass
export class MasterBar extends BaseComponent {
  gp_master!: Node;
  noMasterTips!: Node;
  masterHead!: PlayerHeadDataComponent;
  masterName!: Label;
  masterFight!: Label;
  upRewardNum!: Label;
  /** Red dot: the player can interact with their master again. */
  rebelRed!: Node;
  /** Amount earned for the master before the current work period; undefined until the server has answered. */
  private earlierEarnings: number | undefined;

  override onEnable(): void {
    this.listen(FriendPetModule.Ins, FriendPetModuleEventType.MasterUpdate, this.show);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onGetPublicPlayerMasterInfoR, this.onMasterInfo);
    this.runEvery(1, this.updateTimes);
    this.show();
  }

  private show(): void {
    const { baseInfo } = FriendPetModule.Ins.master ?? {};
    this.gp_master.active = baseInfo !== undefined;
    this.noMasterTips.active = !baseInfo;
    this.earlierEarnings = undefined;
    this.updateTimes();
    if (!baseInfo) return;
    this.masterHead.data = { baseInfo };
    this.masterName.string = baseInfo.name ?? '';
    this.masterFight.string = `战力:${NumberFormatUtils.formatNumStyle1(baseInfo.fightCap ?? 0)}`;
    PlayerInfoProxy.Ins.GetPublicPlayerMasterRequest({ playerId: ownId() }, [ownId()]);
  }

  private onMasterInfo(_event: PlayerModuleEventType, [{ gives }, playerId]: [MasterInfo, ...unknown[]]): void {
    if (playerId !== ownId()) return;
    this.earlierEarnings = (gives?.get(0)?.num ?? 0) - this.currentEarnings;
    this.showEarnings();
  }

  /**
   * Amount earned in the current work period. It depends on the player's own stage, because the player does the work.
   */
  private get currentEarnings(): number {
    const { master } = FriendPetModule.Ins;
    return master ? FriendPetModule.Ins.getEarningsOf({ ...master, baseInfo: { riskLayer: ownStage() } }) : 0;
  }

  private updateTimes(): void {
    this.rebelRed.active = FriendPetModule.Ins.isPetCanInteract(FriendPetModule.Ins.master);
    this.showEarnings();
  }

  /** Shows the total amount earned for the master. The label stays empty until the earlier earnings are known. */
  private showEarnings(): void {
    const { earlierEarnings, currentEarnings } = this;
    this.upRewardNum.string =
      earlierEarnings === undefined ? '' : NumberFormatUtils.formatNumStyle1(earlierEarnings + currentEarnings);
  }
}
