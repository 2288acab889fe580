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
import { ownId } from '../PetState';

declare module '#engine/layout/Parts' {
  interface Parts {
    MasterBar: MasterBar;
  }
}

/** For whom the player works himself, and what that has earned the other one. */
@RefClass
export class MasterBar extends BaseComponent {
  gp_master!: Node;
  noMasterTips!: Node;
  masterHead!: PlayerHeadDataComponent;
  masterName!: Label;
  masterFight!: Label;
  upRewardNum!: Label;

  override onEnable(): void {
    this.listen(FriendPetModule.Ins, FriendPetModuleEventType.MasterUpdate, this.show);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onGetPublicPlayerMasterInfoR, this.onMasterInfo);
    this.show();
  }

  private show(): void {
    const { baseInfo } = FriendPetModule.Ins.master ?? {};
    this.gp_master.active = baseInfo !== undefined;
    this.noMasterTips.active = !baseInfo;
    if (!baseInfo) return;
    this.masterHead.data = { baseInfo };
    this.masterName.string = baseInfo.name ?? '';
    this.masterFight.string = `战力:${NumberFormatUtils.formatNumStyle1(baseInfo.fightCap ?? 0)}`;
    PlayerInfoProxy.Ins.GetPublicPlayerMasterRequest({ playerId: ownId() }, [ownId()]);
  }

  private onMasterInfo(_event: PlayerModuleEventType, [{ gives }, playerId]: [MasterInfo, ...unknown[]]): void {
    if (playerId === ownId()) this.upRewardNum.string = NumberFormatUtils.formatNumStyle1(gives?.get(0)?.num ?? 0);
  }
}
