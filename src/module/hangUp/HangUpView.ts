import { FOOD } from '#config/food';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { DeviceUtils } from '#core/sdk/DeviceUtils';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { UnlockMgr, UnlockMgrEventType } from '#core/unlock/UnlockMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BaseView } from '#core/view/BaseView';
import { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { TOGGLED_EVENT, type Toggle } from '#engine/form/Toggle';
import { EngineEvent, engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import { type Touch, TouchEvent } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Activity } from '#proxy/ActivityProto';
import { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Currency } from '#proxy/PropertyProto';
import type { BattleMain } from '../battle/BattleMain';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule } from '../battle/BattleModule';
import { BattleHUD } from '../battle/scene/BattleHUD';
import { ResourseBarComponent } from '../common/resource/ResourseBarComponent';
import { PlayerHeadDataComponent } from '../player/head/PlayerHeadDataComponent';
import { PlayerModule } from '../player/PlayerModule';
import { PlayerModuleEventType } from '../player/PlayerModuleEventType';
import { HangUpModule, HangUpModuleEventType } from './HangUpModule';
import { fitMiniGameHost } from './home/fitMiniGameHost';
import { GuildWarTip } from './home/GuildWarTip';
import { HubButtons } from './home/HubButtons';
import { openRewardPreview, showCanyonPlate, showNextBossPlate } from './home/infoPlates';
import { showChat } from './home/optionalFeatures';
import { getStageBackground } from './rounds';

/** The home screen. Once open, it stays for the whole game. */
@RefClass
export class HangUpView extends BaseView {
  override readonly skinName = 'hangup/prefabs/view/hangUpView';
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  override useDefaultAnimation = false;

  private hubButtons!: HubButtons;
  private guildWarTip!: GuildWarTip;
  private closeChat = () => {};

  override init(root: Node): void {
    super.init(root);
    this.hubButtons = new HubButtons((name) => this.node(name));
    this.guildWarTip = new GuildWarTip(this.node('guild_war_tip'));
    this.closeChat = showChat(this.node('gp_chat'));
    this.node('gp_test').active = SDKMgr.Ins.isSwitchOn(PerformType.OpenGM);
    if (DeviceUtils.Ins.IsXyx) fitMiniGameHost(this);
  }

  override addEvents(): void {
    this.listen(PlayerModule.Ins, PlayerModuleEventType.PlayerInfoUpdate, this.showPlayer);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.LevelUp, this.onLevelUp);
    this.listen(UnlockMgr.Ins, UnlockMgrEventType.UnlockTypeUpdate, () => this.runOnNextFrame(this.updateButtons));
    this.listen(HangUpModule.Ins, HangUpModuleEventType.ChallengeInfoUpdate, this.showBackground);
    this.listen(HangUpModule.Ins, HangUpModuleEventType.UpdateBtns, () => this.runOnNextFrame(this.updateButtons));
    // Rearranges the hub buttons when another view has opened over the home screen, because the player isn't about to
    // tap a button then.
    this.listen(UIMgr.Ins, UIEventType.OpenAnimationDone, () => void this.runLater(1, this.updateButtons));
    this.listen(engine.events, EngineEvent.Resize, () => this.hubButtons.updateButtons(false));
    for (const name of ['btn_right', 'btn_left_bottom'] as const)
      this.onTap(name, () => this.hubButtons.toggleDrawer(name));
    this.onTap('btn_vip', () => this.component('playerHead', PlayerHeadDataComponent).openVip());
    this.onTap('node_reward', openRewardPreview);
    this.onTap('btn_canyon', () => JumpMgr.Ins.jumpIfUnlocked(Module.Canyon));
    this.onTap('btn_report', this.logBattleReport);
    this.listen(this.node('btn_replay'), TOGGLED_EVENT, this.onReplayToggle);
    this.listen(this.node('battle_layer'), TouchEvent.Start, this.attackAt);
    this.showNotice(NoticeType.HANGUP_PLAYER, 'playerHead');
    this.showNotice(NoticeType.makeActivityType(Activity.VipPrivilege), 'btn_vip', { x: 16, y: 14, scale: 0.7 });
    this.showNotice(NoticeType.HangupAchievementRewards, 'node_reward');
  }

  override updateView(): void {
    this.onVisibleChange();
    this.showPlayer();
    const { EEntityTypeMoney: money } = Entity;
    this.component('resourceBar', ResourseBarComponent).setData({
      data: [
        [...FOOD, true],
        [money, Currency.EPropertyTypeDiamond, true],
      ],
    });
    this.updateButtons();
  }

  /** While the screen is hidden, the campaign goes on without being shown. */
  override onVisibleChange(): void {
    this.showFight(this.visible);
    HangUpModule.Ins.viewOnForce = this.visible;
  }

  /** The home screen never closes, not even when the player slides to another main screen. */
  override close(): void {}

  override onClose(): void {
    this.showFight(false);
    this.guildWarTip.clear();
  }

  /**
   * Removes the buttons and closes the chat. There are no buttons yet if the player leaves the game before the view is
   * initialized.
   */
  override onDestroy(): void {
    if (this.isInit) this.hubButtons.clear();
    this.closeChat();
  }

  /** Returns the node of a hub button, so that a hint can point at it; undefined while the button is hidden. */
  getEntryIcon(id: string): Node | undefined {
    return this.hubButtons.getEntryIcon(id);
  }

  private showFight(isSeen: boolean): void {
    this.scene.setScreen(isSeen ? this.hud : null);
    this.showBackground();
  }

  /** Shows the background of the current stage until the server has sent the first fight. */
  private showBackground(): void {
    const background = getStageBackground(HangUpModule.Ins.challengeInfo?.sectionId ?? 0);
    if (background && !this.scene.battleUUID) this.hud.background?.show(background);
  }

  private get scene(): BattleMain {
    return BattleMgr.Ins.sceneOf(EBattleType_Battle_Enum.EBattleTypeHangUpSystem);
  }

  private get hud(): BattleHUD {
    return this.component('battle_scene', BattleHUD);
  }

  /**
   * Whether the player may be about to tap a button on the home screen. Stays true for a moment after another view has
   * opened.
   */
  private get isPlayerWatching(): boolean {
    const window = UIMgr.Ins.getTopView(UILayerType.View);
    return this.visible && (!window || pointer.isIgnoringTouches(window.root!));
  }

  private updateButtons(): void {
    this.hubButtons.updateButtons(this.isPlayerWatching);
    showNextBossPlate(this);
    showCanyonPlate(this);
    this.guildWarTip.update(this.getEntryIcon('Guild'));
  }

  /** Supports the team with an attack where the player taps on the field. */
  private attackAt(tap: Touch): void {
    HangUpModule.Ins.idleFight.tapAttacks.attackAt({ ...this.hud.showTap(tap), z: 0 });
  }

  private onLevelUp(): void {
    this.showPlayer();
    this.updateButtons();
  }

  private showPlayer(): void {
    const { playerInfo: baseInfo } = PlayerModule.Ins;
    this.label('playerName').string = baseInfo?.name ?? '';
    this.label('lb_fightcap').string = NumberFormatUtils.formatNumStyle1(baseInfo?.fightCap ?? 0);
    this.component('playerHead', PlayerHeadDataComponent).data = { baseInfo };
  }

  private logBattleReport(): void {
    this.log('战报', BattleModule.Ins.getBattleByUUID(HangUpModule.Ins.idleFight.battleData.uuid));
  }

  private onReplayToggle(toggle: Toggle): void {
    HangUpModule.Ins.idleFight.debugReplay = toggle.isChecked;
  }
}
