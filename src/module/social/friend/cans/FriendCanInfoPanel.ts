/*
 * Displays a can and redraws it as its occupier or opening time changes. Updates from FriendModule
 * go through pendingUpdate to updateCan, which closes the panel, redraws it or ignores the update.
 * The player's own guards come from the local team data, while another occupier's data is
 * requested and arrives through PlayerModule events. A timer refreshes the ripeness, countdown and
 * price every second. Capturing continues in FriendCanFormationView, whereas collecting and giving
 * up send requests from here.
 */
import { ListView } from '#component/list/ListView';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { toRecord } from '#config/schema/entities';
import { FriendCansLO } from '#config/tables/friend';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { formatClock } from '#core/time/timeTexts';
import { PopMgr } from '#core/tip/PopMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BasePanel } from '#core/view/BasePanel';
import { CAN_LEVEL_TO_MODULEID } from '#define/Entrance';
import { CAN_OBSTACLES } from '#define/Friend';
import { RefClass } from '#engine/base/ClassUtils';
import { fillMarkup } from '#engine/text/markup';
import { Json } from '#extension/collection/Json';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum as Fight } from '#proxy/BattleProto';
import type { BaseInfo_GameDef_S2C as BaseInfo } from '#proxy/GameDefProto';
import type {
  PublicPlayerDetailInfo_PlayerInfo_S2C as Details,
  PublicPlayerInfo_PlayerInfo_S2C as PublicInfo,
} from '#proxy/PlayerInfoProto';
import { type Can, getCanDuration, getInstantCollectPrice, isCanReady } from '#rules/friend/cans';
import { BattleModule, BattleModuleEventType } from '../../../battle/BattleModule';
import { PendingFightUpdate } from '../../../battle/PendingFightUpdate';
import { EntityDataLoader, EntityGetWayType } from '../../../entity/EntityDataLoader';
import { TeamFormationModule } from '../../../formation/teams/TeamFormationModule';
import { PlayerHeadDataComponent } from '../../../player/head/PlayerHeadDataComponent';
import { PlayerModule } from '../../../player/PlayerModule';
import { PlayerModuleEventType } from '../../../player/PlayerModuleEventType';
import { FriendEventType } from '../FriendEventType';
import { FriendModule } from '../FriendModule';
import { FriendProxy } from '../FriendProxy';
import { CanScene } from './CanScene';

export interface CanPanelParams {
  readonly canInfo: Can;
  /**
   * Player under whose id the can is listed; canInfo.playerId is the one who occupies it.
   */
  readonly ownerId: number;
}

/** Maximum age of cached data about the occupier, in seconds. */
const MAX_DATA_AGE = 10;

/**
 * Opening times are compared with the server's clock, so a wrong clock on the device doesn't make
 * a can look ripe.
 */
const now = (): number => TimerManager.Ins.getServerTime();

/** Shows one can: its occupier, its rewards, and the player's possible actions. */
@RefClass
export class FriendCanInfoPanel extends BasePanel<CanPanelParams> {
  override readonly skinName = 'friend/prefabs/friendCanInfoPanel';
  override isOpaque = true;
  private canInfo: Can = {};
  private ownerId = 0;
  /** Delays changes of the can until the player has seen the result of the fight for it. */
  private readonly pendingUpdate = new PendingFightUpdate<Can>(Fight.EBattleTypeFriendCan, (can) =>
    this.updateCan(can),
  );

  override initRunData({ canInfo, ownerId }: CanPanelParams): void {
    Object.assign(this, { canInfo, ownerId });
    // An update still held back from an earlier display could belong to another can and would
    // overwrite the one just set.
    this.pendingUpdate.discard();
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_capture', this.onBtnCaptureCanTap);
    this.onTap('btn_giveup', this.confirmGiveUp);
    this.onTap('btn_speedUp', this.collectCan);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onPublicPlayerInfoR, this.onPublicInfo);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onGetPublicPlayerDetailInfoR, this.onDetails);
    this.listen(FriendModule.Ins, FriendEventType.CAN_UPDATE, this.onCansChange);
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, this.pendingUpdate.onResultClosed);
    this.runEvery(1, this.showTime);
  }

  /**
   * Also runs again from updateCan, so it has to set every part in both directions instead of
   * relying on the state of the prefab.
   */
  override updateView(): void {
    const { canInfo } = this;
    const { level = 0, playerId } = canInfo;
    const row = FriendCansLO.get(level);
    this.label('lb_canName').string = row?.name ?? '';
    const rewards = Json.parseOnce(row?.showRewards) ?? [];
    this.component('gp_rewards', ListView).dataProvider = rewards.map(toRecord);
    const isOwn = playerId === ownId();
    // If player 7 occupies the can and player 9 looks at it, the master, the heroes, the time and
    // the capture button are visible. For player 7 the two buttons for giving up and speeding up
    // replace the capture button.
    for (const [name, isVisible] of Object.entries({
      gp_master: !!playerId,
      gp_heros: !!playerId,
      gp_nobody: !playerId,
      gp_empty: !playerId,
      time: !!playerId,
      btn_capture: !isOwn,
      btn_giveup: isOwn,
      btn_speedUp: isOwn,
    })) {
      this.node(name).active = isVisible;
    }
    // Removes the previous team before the new one is known. While guards are still falling,
    // CanScene only remembers the latest list and shows it after the last one has landed.
    this.component('scene', CanScene).setGuards([]);
    if (isOwn) this.showOwnGuards();
    else if (playerId) this.requestOccupierData(playerId);
    this.showTime();
  }

  onBtnCaptureCanTap(): void {
    const { canInfo, ownerId } = this;
    const { level = 0, playerId, openDt = 0 } = canInfo;
    // An occupied can without an opening time is treated like a missing can. With openDt 1000, the
    // can counts as ripe from second 1000 on, and at second 999 the formation view still opens.
    if (level <= 0 || (playerId && !openDt)) PopMgr.Ins.showReason(CAN_OBSTACLES.NoCan);
    else if (playerId && openDt <= now()) PopMgr.Ins.showReason(CAN_OBSTACLES.Ripe);
    else UIMgr.Ins.openByName('FriendCanFormationView', UILayerType.View, { canInfo, ownerId });
  }

  /** Updates the panel when cans have changed. The displayed can may have been captured, or may no longer exist. */
  private onCansChange(): void {
    const { canInfo } = FriendModule.Ins.canList.find(({ playerId }) => playerId === this.ownerId) ?? {};
    // A can that is no longer listed becomes an empty object, which has no level and therefore
    // makes updateCan close the panel.
    this.pendingUpdate.applyWhenSeen(canInfo ?? {});
  }

  private updateCan(can: Can): void {
    const hasNewOccupier = (can.playerId ?? 0) !== (this.canInfo.playerId ?? 0);
    // A can whose refreshDt lies in the future closes the panel too. Otherwise only a new occupier
    // or a new openDt leads to a redraw; other differences leave the stored can as it was.
    if (!can.level || (can.refreshDt ?? 0) > now()) this.close();
    else if (hasNewOccupier || can.openDt !== this.canInfo.openDt) {
      // Must come before updateView, which sets an empty guard list. That would hide the guards at
      // once, and dropGuards moves only active ones.
      if (hasNewOccupier) this.component('scene', CanScene).dropGuards();
      this.canInfo = can;
      this.updateView();
    }
  }

  private showOwnGuards(): void {
    this.showOccupier(PlayerModule.Ins.playerInfo);
    this.component('scene', CanScene).setGuards(TeamFormationModule.Ins.getHeroes(this.moduleId));
  }

  private requestOccupierData(id: number): void {
    const { moduleId } = this;
    // Shows the id alone for now, which clears the previous occupier's name, level and strength
    // until the answer arrives.
    this.showOccupier({ playerId: id });
    PlayerModule.Ins.getPublicPlayerData(id, moduleId, MAX_DATA_AGE, { id, moduleId });
    PlayerModule.Ins.getPublicPlayerDetailData(id, moduleId, MAX_DATA_AGE, { id, moduleId });
  }

  private onPublicInfo(_event: PlayerModuleEventType, [record, extra]: [PublicInfo, unknown]): void {
    if (this.isAboutOccupier(extra)) this.showOccupier(record.baseInfo);
  }

  private onDetails(_event: PlayerModuleEventType, [details, extra]: [Details, ...unknown[]]): void {
    if (this.isAboutOccupier(extra)) this.component('scene', CanScene).setGuards(details.heroList ?? []);
  }

  /** Whether an answer is about the occupier of this can. Every view also receives the answers to other requests. */
  private isAboutOccupier(extra: unknown): boolean {
    const { id, moduleId } = (extra ?? {}) as { id?: number; moduleId?: number };
    // The module id is compared as well, so a late answer about the same player's team for a can
    // of another level is ignored. Answers requested by FriendCanFormationView carry no id and
    // fail the first check.
    return id !== undefined && id === this.canInfo.playerId && moduleId === this.moduleId;
  }

  private showOccupier(baseInfo: BaseInfo | undefined): void {
    this.component('playerHead', PlayerHeadDataComponent).data = { baseInfo };
    this.label('lb_name').string = baseInfo?.name ?? '';
    this.label('lb_level').string = baseInfo?.level ? `LV.${baseInfo.level}` : '';
    const { fightCap } = baseInfo ?? {};
    this.label('lb_fightCap').string = fightCap ? `战力：${NumberFormatUtils.formatNumStyle1(fightCap)}` : '';
  }

  private showTime(): void {
    const { canInfo } = this;
    const { level, playerId, openDt = 0, totalDt } = canInfo;
    const secondsLeft = openDt - now();
    // A total of 0 also falls through to the duration for the level, and the final 1 prevents a
    // division by zero.
    const duration = totalDt || getCanDuration(level) || 1;
    // With a duration of 3600 seconds and 900 left, the ripeness is 0.75. After the opening time
    // the value exceeds 1, and CanScene limits the lid's position. An unoccupied can stays at 0.
    this.component('scene', CanScene).ripeness = playerId ? 1 - secondsLeft / duration : 0;
    this.label('lb_needTime').string = formatClock(secondsLeft);
    // The button shows only the first entry of the price, or no cost if the list is empty.
    const [price] = getInstantCollectPrice(canInfo, now());
    const [type = 0, code = 0, num] = price ?? [];
    this.component('btn_speedUp', ColorCostBtnComponent).cost = price ? { type, code, num } : null;
  }

  private collectCan(): void {
    const { canInfo, ownerId: playerId } = this;
    const price = getInstantCollectPrice(canInfo, now());
    if (!EntityDataLoader.Ins.checkEnough(price, true, EntityGetWayType.Text)) return;
    // Tells the server whether the can is opened before it is ripe. The price is computed anew at
    // the tap, because the one on the button can be up to a second old.
    const isQuick = !isCanReady(canInfo, now());
    FriendProxy.Ins.OpenCanRequest({ playerId, isQuick }, [], this.lockButton('btn_speedUp'));
  }

  private confirmGiveUp(): void {
    const { level = 0 } = this.canInfo;
    // Copied before the dialog opens, so that a later confirmation still refers to this can even
    // if the panel has since received another one.
    const { ownerId: playerId } = this;
    UIMgr.Ins.openByName('CommonTipsDialog', UILayerType.View, {
      commonTips: fillMarkup('{0}还没有熟，真的不要它了吗？', [FriendCansLO.get(level)?.name ?? '']),
      // A type of 0 sends nothing; any other value gives the can up.
      clickCB: ({ type }: { type: number }) => type && FriendProxy.Ins.GiveUpCanRequest({ playerId }),
    });
  }

  private get moduleId(): number {
    return CAN_LEVEL_TO_MODULEID[this.canInfo.level ?? 0] ?? 0;
  }
}

/**
 * Gives 0 while the player's info isn't available.
 */
const ownId = (): number => PlayerModule.Ins.playerInfo?.playerId ?? 0;
