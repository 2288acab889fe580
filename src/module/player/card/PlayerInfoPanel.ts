import { AgentMgr } from '#core/agent/AgentMgr';
import { saveRestartChoices } from '#core/agent/restartChoices';
import { isUnderMaintenance, type ServerRecord } from '#core/agent/servers';
import { GameMgr } from '#core/game/GameMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { PerformType } from '#define/PerformType';
import { type ConcreteClass, RefClass } from '#engine/base/ClassUtils';
import { fillMarkup } from '#engine/text/markup';
import { UILayerType } from '#extension/view/layers';
import type { View } from '#extension/view/View';
import { SettingPanel } from '../../app/setting/SettingPanel';
import { KefuPanel } from '../../app/system/KefuPanel';
import { CommonModule } from '../../common/CommonModule';
import { BindPhonePanel } from '../account/BindPhonePanel';
import { ChangeRoleNamePanel } from '../account/ChangeRoleNamePanel';
import { PlayerHeadDataComponent } from '../head/PlayerHeadDataComponent';
import { ModifyAvatarPanel } from '../looks/ModifyAvatarPanel';
import { PlayerHooks } from '../PlayerHooks';
import { PlayerModule } from '../PlayerModule';
import { PlayerModuleEventType } from '../PlayerModuleEventType';
import { PlayerCard } from './PlayerCard';

/** Buttons, and the views that they open. */
const viewButtons: readonly [button: string, view: ConcreteClass<View> | string][] = [
  ['btn_changeName', ChangeRoleNamePanel],
  ['btn_changeAvatar', ModifyAvatarPanel],
  ['btn_setting', SettingPanel],
  ['btn_bindPhone', BindPhonePanel],
  ['btn_announce', 'AnnouncementPanel'],
  ['btn_giftCode', 'ActView14'],
];

/** The player's own profile, with buttons for settings and the account. */
@RefClass
export class PlayerInfoPanel extends PlayerCard {
  override readonly skinName = 'player/prefabs/PlayerInfoPanel';

  override addEvents(): void {
    super.addEvents();
    for (const [button, view] of viewButtons) {
      this.onTap(button, () => JumpMgr.Ins.jumpTo(view));
    }
    this.onTap('btn_switchServer', () => JumpMgr.Ins.jumpTo('LoginServersPanel', confirmServerSwitch));
    this.onTap('btn_kefu', this.openCustomerService);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.PlayerInfoUpdate, this.updateView);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.BindPhoneStatusUpdate, this.hidePhoneBinding);
    this.showNotice(NoticeType.PLAYER_AVATAR, 'playerHead', { x: 40, y: 40, scale: 0.6 });
  }

  override updateView(): void {
    const { playerInfo } = PlayerModule.Ins;
    if (!playerInfo) return;
    this.playerId = playerInfo.playerId ?? 0;
    this.showBaseInfo(playerInfo, PlayerHooks.Ins.guildName(), PlayerHooks.Ins.stage());
    // Opens the panel for changing the portrait, because the red dot for new portraits is on the avatar.
    const useAutoCB = () => JumpMgr.Ins.jumpTo(ModifyAvatarPanel);
    const head = this.component('playerHead', PlayerHeadDataComponent);
    Object.assign(head, { clickHead: true, data: { baseInfo: playerInfo, useAutoCB } });
    for (const [button, view] of viewButtons)
      this.node(button).active = typeof view !== 'string' || JumpMgr.Ins.hasTarget(view);
    this.hidePhoneBinding();
    this.requestDetails(0);
  }

  protected override canCatchOrRebel(isPet: boolean): boolean {
    return isPet && JumpMgr.Ins.hasTarget('FriendPetRebalPanel');
  }

  protected override catchOrRebel(): void {
    JumpMgr.Ins.jumpTo('FriendPetRebalPanel');
  }

  private hidePhoneBinding(): void {
    this.node('btn_bindPhone').active = false;
  }

  private openCustomerService(): void {
    if (SDKMgr.Ins.isSwitchOn(PerformType.KefuInfoSwitch)) UIMgr.Ins.open(KefuPanel, UILayerType.View);
    else PopMgr.Ins.show('敬请期待');
  }
}

/** Asks whether to change to another server. The player has a separate role on each server. */
function confirmServerSwitch(server: ServerRecord): void {
  if (server.s_id === AgentMgr.Ins.selectServer?.s_id) return;
  if (isUnderMaintenance(server)) {
    PopMgr.Ins.showReason('该区服正在维护，请选择其他区服');
    return;
  }
  const { s_name, playerList: role } = server;
  const consequence = role ? '以“{role}”继续冒险' : '创建新角色重新开始';
  CommonModule.Ins.showCommonTip({
    commonTips: fillMarkup(`前往{server}，${consequence}？`, { server: s_name, role: role?.name ?? '' }),
    commonTips2: '当前区服的角色会保留。',
    clickCB: ({ type }) => {
      if (type !== 1) return;
      saveRestartChoices({ server });
      GameMgr.Ins.restart();
    },
  });
}
