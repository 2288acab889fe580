import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { formatClock, formatDuration } from '#core/time/timeTexts';
import { PopMgr } from '#core/tip/PopMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BTN_COLOR } from '#define/Button';
import { CAN_LEVEL_TO_MODULEID } from '#define/Entrance';
import { FriendCanType } from '#define/Friend';
import { DAY } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { UILayerType } from '#extension/view/layers';
import { FriendRewardGiveType_Friend_Enum as Gift } from '#proxy/FriendProto';
import type { PublicPlayerInfo_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { isCanReady } from '#rules/friend/cans';
import { PlayerModule } from '../../player/PlayerModule';
import { PlayerModuleEventType } from '../../player/PlayerModuleEventType';
import { openCan } from './cans/openCan';
import { FriendModule } from './FriendModule';
import { FriendProxy } from './FriendProxy';
import { FriendViewType } from './FriendViewType';
import type { FriendRow } from './friendRows';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FriendViewItemComponent: FriendViewItemComponent;
  }
}

const BACKGROUND = ResPathUtils.getCommonTexturePath('common/common_img_touxiangditu');
const OFFLINE_BACKGROUND = 'friend/ui/away';
/** Maximum age of cached player data, in seconds. */
const MAX_DATA_AGE = 10;

const CAN_BUTTONS = {
  [FriendCanType.OCCUPIED]: { string: '查看', color: BTN_COLOR.BLUE },
  [FriendCanType.OCCUPABLE]: { string: '占领', color: BTN_COLOR.PURPLE },
  [FriendCanType.SNATCH]: { string: '抢夺', color: BTN_COLOR.RED },
  [FriendCanType.NEXT_TIME]: { active: false },
} as const;

const now = (): number => TimerManager.Ins.getServerTime();
const ownId = (): number => PlayerModule.Ins.playerInfo?.playerId ?? 0;
const formatStrength = (fightCap = 0): string => `战力:${NumberFormatUtils.formatNumStyle1(fightCap)}`;

/** A row in the friends window: a player's photo, and the actions for the player or their can. */
@RefClass
export class FriendViewItemComponent extends ListItemRenderComponent<FriendRow> {
  can_playerName!: Label;
  lb_fightCap!: Label;
  lb_canTime!: Label;

  override onEnable(): void {
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onPublicPlayerInfoR, this.onPublicInfo);
    this.runEvery(1, this.showCanTime);
  }

  photo() {
    return { data: { baseInfo: this.info, isAway: this.isOffline } };
  }

  img_bg() {
    return { source: this.isOffline ? OFFLINE_BACKGROUND : BACKGROUND, active: this.hasPlayer };
  }

  gp_base() {
    return { active: this.hasPlayer };
  }

  here() {
    return { active: !this.isOffline && this.data.viewType !== FriendViewType.Can };
  }

  away() {
    return { active: this.isOffline && this.data.viewType !== FriendViewType.Can };
  }

  /** Name of the player. There is less space for it in rows that also show a can or a role. */
  lb_name() {
    return { string: this.info.name ?? '', width: this.hasNarrowName ? 172 : 260 };
  }

  lb_online() {
    const elapsed = now() - (this.info.offlineTime ?? 0);
    const text = this.isOffline ? `${formatDuration(elapsed)}${elapsed >= 31 * DAY ? '以上' : ''}` : '在线';
    return {
      string: text,
      color: this.isOffline ? 0x7a5636 : 0x2f7a22,
      active: this.data.viewType !== FriendViewType.Can,
    };
  }

  lb_risk() {
    const { riskLayer } = this.info;
    return { string: riskLayer && !this.hasNarrowName ? `第${riskLayer}关` : '' };
  }

  gp_friend() {
    return { active: this.data.viewType === FriendViewType.Friend && this.info.playerId !== ownId() };
  }

  gp_apply() {
    return { active: this.data.viewType === FriendViewType.Request };
  }

  gp_recomend() {
    return { active: this.data.viewType === FriendViewType.Recommend };
  }

  /** Shows a present if a gift can be collected, otherwise a heart. */
  gift() {
    return { source: `friend/ui/${this.canCollectGift ? 'present' : 'heart'}` };
  }

  gift_dot() {
    return { active: this.canCollectGift };
  }

  btn_gift() {
    const isEnabled = this.canCollectGift || FriendModule.Ins.canGiveGift(this.info.playerId, Gift.Heart);
    return { color: isEnabled ? BTN_COLOR.SMALL_GREEN : BTN_COLOR.SMALL_GREY };
  }

  gp_can() {
    return { active: this.data.viewType === FriendViewType.Can };
  }

  can_owner() {
    return { active: !!this.can.level };
  }

  can_img() {
    return { source: `friend/ui/can${this.can.level ?? 0}` };
  }

  btn_capture() {
    const { canType = FriendCanType.NEXT_TIME } = this.data;
    if (canType === FriendCanType.OCCUPIED && isCanReady(this.can, now())) {
      return { string: '领取', color: BTN_COLOR.YELLOW, active: true };
    }
    return { active: true, ...CAN_BUTTONS[canType] };
  }

  gp_pet() {
    return { active: this.data.viewType === FriendViewType.Pet && this.hasPlayer };
  }

  img_petBg() {
    return { source: `friend/ui/hy_img_${this.isMaster ? 'zhuren' : 'mengchong'}` };
  }

  lb_devoteDesc() {
    return { string: this.isMaster ? '已上缴' : '已征收' };
  }

  lb_devote() {
    return { string: NumberFormatUtils.formatNumStyle1(this.data.tribute?.[0]?.num ?? 0) };
  }

  btn_conquer() {
    return this.isMaster ? { string: '反叛', color: BTN_COLOR.RED } : { string: '放生', color: BTN_COLOR.BLUE };
  }

  gp_noPet() {
    return { active: !this.hasPlayer };
  }

  img_noPetBg() {
    return { source: `friendPet/ui/auto/mengchong_img_tx${this.data.ext?.unlock ? 'zhuabu' : 'weizhi'}` };
  }

  lb_noPet() {
    const { unlock, unlockId } = this.data.ext ?? {};
    return { string: unlock ? '空着的狗窝，去征服萌宠' : `探险通关${unlockId}关解锁` };
  }

  override onUpdateComponentDone(): void {
    this.lb_fightCap.string = formatStrength(this.info.fightCap);
    if (this.data.viewType !== FriendViewType.Can) return;
    this.showCanTime();
    this.showOccupier();
  }

  onBtnApplyTap(): void {
    const { playerId: friendId } = this.info;
    if (friendId) FriendProxy.Ins.AddFriendRequest({ friendId }, [{ friendId }], this.lockButton('btn_apply'));
  }

  onBtnAgreeTap(): void {
    const { playerId: friendId } = this.info;
    if (friendId) FriendProxy.Ins.AgreeRequestRequest({ friendId }, [{ friendId }], this.lockButton('btn_agree'));
  }

  onBtnRefuseTap(): void {
    const { playerId: friendId } = this.info;
    if (friendId) FriendProxy.Ins.RejectRequestRequest({ friendId }, [], this.lockButton('btn_refuse'));
  }

  onBtnGiftTap(): void {
    const { playerId: friendId } = this.info;
    const giveType = Gift.Heart;
    if (friendId) FriendProxy.Ins.OperateFriendGoodsRequest({ friendId, giveType }, [], this.lockButton('btn_gift'));
  }

  onBtnCaptureTap(): void {
    if (this.data.canInfo) openCan(this.data.canInfo, () => this.lockButton('btn_capture'));
  }

  onBtnConquerTap(): void {
    this.data.onConquer?.(() => this.lockButton('btn_conquer'));
  }

  onGpNoPetTap(): void {
    const { unlock, unlockId } = this.data.ext ?? {};
    if (unlock) UIMgr.Ins.openByName('FriendPetFetchPanel', UILayerType.View);
    else PopMgr.Ins.showReason(`探险通关${unlockId}关解锁`);
  }

  private get hasNarrowName(): boolean {
    return this.data.viewType === FriendViewType.Can || this.data.viewType === FriendViewType.Pet;
  }

  private get hasPlayer(): boolean {
    return this.data.vo.baseInfo !== undefined;
  }

  private get isMaster(): boolean {
    return this.data.isSelfMaster === true && this.info.playerId === FriendModule.Ins.master?.baseInfo?.playerId;
  }

  private get info() {
    return this.data.vo.baseInfo ?? {};
  }

  private get can() {
    return this.data.canInfo?.canInfo ?? {};
  }

  private get canCollectGift(): boolean {
    return FriendModule.Ins.canGetGift(this.info.playerId, Gift.Heart);
  }

  /** Whether the player is offline. A time in the future means that the clocks differ, and counts as online. */
  private get isOffline(): boolean {
    const { offlineTime = 0, playerId } = this.info;
    return offlineTime > 0 && offlineTime < now() && playerId !== ownId();
  }

  private showCanTime(): void {
    if (this.data?.viewType !== FriendViewType.Can) return;
    const { canType } = this.data;
    const { openDt = 0, refreshDt = 0 } = this.can;
    const secondsLeft = (canType === FriendCanType.NEXT_TIME ? refreshDt : openDt) - now();
    const timeText = formatClock(secondsLeft);
    const isFree = canType === undefined || canType === FriendCanType.OCCUPABLE;
    this.lb_canTime.string = isFree ? '' : secondsLeft > 0 ? timeText : '熟了';
  }

  /**
   * Shows the player who occupies the can, or the can's owner if the can is free. If the player's data is missing,
   * requests it. `onPublicInfo` then shows the answer.
   */
  private showOccupier(): void {
    const { level = 0, playerId } = this.can;
    const id = playerId || this.info.playerId || 0;
    const baseInfo = id === ownId() ? PlayerModule.Ins.playerInfo : id === this.info.playerId ? this.info : undefined;
    this.can_playerName.string = level ? (baseInfo?.name ?? '') : '还没有罐头';
    this.lb_fightCap.string = baseInfo?.name ? formatStrength(baseInfo.fightCap) : '';
    if (baseInfo?.name || !level) return;
    const moduleId = playerId ? CAN_LEVEL_TO_MODULEID[level] : 0;
    PlayerModule.Ins.getPublicPlayerData(id, moduleId, MAX_DATA_AGE, { id, moduleId });
  }

  /** Shows the name and strength of the can's occupier. Ignores answers that other rows have requested. */
  private onPublicInfo(
    _event: PlayerModuleEventType,
    [record, extra]: [PublicPlayerInfo_PlayerInfo_S2C, unknown],
  ): void {
    const { level = 0, playerId } = this.can;
    const { id, moduleId } = (extra ?? {}) as { id?: number; moduleId?: number };
    if (!id || !level || this.data.viewType !== FriendViewType.Can) return;
    const isOccupier = id === playerId && moduleId === CAN_LEVEL_TO_MODULEID[level];
    if (!isOccupier && (playerId || id !== this.data.canInfo?.playerId)) return;
    this.can_playerName.string = record.baseInfo?.name ?? '';
    this.lb_fightCap.string = formatStrength(record.baseInfo?.fightCap);
  }
}
