import { sumTriples } from '#config/growth/costs';
import { addPlayerExp } from '#config/playerLevel';
import { type EntityTriple, RewardList } from '#config/schema/entities';
import { GameDataOrder, onGameData } from '#core/game/gameData';
import { LoginMgr } from '#core/login/LoginMgr';
import { LoginMgrEventType } from '#core/login/LoginMgrEventType';
import { UIMgr } from '#core/manager/UIMgr';
import { checkText } from '#core/sdk/checkText';
import { ReportType } from '#core/sdk/ReportType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import type { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import type { CacheArgs, OnEnd } from '#extension/socket/ProtoInfo';
import { UILayerType } from '#extension/view/layers';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { EExpType_Exp_Enum } from '#proxy/ExpProto';
import {
  type LevelUpRewardP_PlayerInfo_S2C,
  MIN_PLAYER_ID,
  PlayerInfo_PlayerInfo_S2C,
  type PlayerVip_PlayerInfo_S2C,
  type PublicPlayerDetailInfo_PlayerInfo_S2C,
  type PublicPlayerInfo_PlayerInfo_S2C,
} from '#proxy/PlayerInfoProto';
import { CommonModule } from '../common/CommonModule';
import { CommonEffectUtils } from '../common/effect/CommonEffectUtils';
import { OnRewardGetOrderType, type OrderCommend, OrderCommendType } from '../common/OrderCommands';
import { EntityDataParser } from '../entity/EntityDataParser';
import { registerExperience } from '../entity/experienceStores';
import { ShownRewards } from '../entity/ShownRewards';
import { markInitialAvatarsSeen, registerAvatarDots } from './avatarDots';
import { cacheKeyOf, PlayerCache } from './PlayerCache';
import { type LevelUp, PlayerLevelUpPanel } from './PlayerLevelUpPanel';
import { type PlayerEvents, PlayerModuleEventType } from './PlayerModuleEventType';
import { PlayerVipVO } from './PlayerVipVO';
import { isBindingOffered, requestPhoneBinding } from './phoneBinding';

/** The player's own profile, and cached data of other players. */
@MVCRegister
@RefClass
export class PlayerModule extends BaseModule<PlayerEvents> {
  static get Ins(): PlayerModule {
    return singleton(PlayerModule);
  }

  /** VIP level, VIP experience and claimed VIP gifts. */
  playerVip = new PlayerVipVO();
  private _playerInfo: PlayerInfo_PlayerInfo_S2C | undefined;
  private _hasBindPhone = false;
  /** The player's old and new level, until the level-up panel has shown them. */
  private pendingLevelUp: Pick<LevelUp, 'oldLevel' | 'level'> | undefined;
  /** Rewards for the new level, until the level-up panel has shown them. */
  private levelReward: RewardList | undefined;
  private playerCache = new PlayerCache(this);
  private lastPlayerId: number | undefined;
  private readonly levelUpCommand: OrderCommend = {
    order: OnRewardGetOrderType.LevelUp,
    judgeFunc: this.needShowLevelUpPanel,
    judgeFuncThisObj: this,
    commendFunc: this.showLevelUpPanel,
    commendFuncThisObj: this,
  };

  /** Undefined until the player has entered the game. */
  get playerInfo(): PlayerInfo_PlayerInfo_S2C | undefined {
    return this._playerInfo;
  }

  /** Cached profiles of other players, by `getPlayerDataKey`. */
  get publicPlayerData(): Map<string, PublicPlayerInfo_PlayerInfo_S2C> {
    return this.playerCache.profiles;
  }

  /** Cached teams of other players, by `getPlayerDataKey`. */
  get publicDetailData(): Map<string, PublicPlayerDetailInfo_PlayerInfo_S2C> {
    return this.playerCache.teams;
  }

  /** Whether the player has reached a level that the level-up panel hasn't shown yet. */
  get allowShowLevelUpPanel(): boolean {
    return this.pendingLevelUp !== undefined;
  }

  get hasBindPhone(): boolean {
    return this._hasBindPhone;
  }

  set hasBindPhone(hasBindPhone: boolean) {
    this._hasBindPhone = hasBindPhone;
    this.dispatchEvent(PlayerModuleEventType.BindPhoneStatusUpdate);
  }

  override onEnterGame(): void {
    UnlockMgr.Ins.setCheck(Unlock.Level, (level) => (this._playerInfo?.level ?? 0) >= level);
    UnlockMgr.Ins.setCheck(Unlock.VipLevel, (level) => this.playerVip.vipLevel >= level);
    UnlockMgr.Ins.setCheck(Unlock.RoleSectionLevel, (section) => (this._playerInfo?.roleSecLevel ?? 0) >= section);
    this.listen(this, PlayerModuleEventType.LevelUpRewardPush, this.onLevelUpRewardPush);
    this.addCleanup(CommonModule.Ins.addOrderCommend(OrderCommendType.OnRewardGet, this.levelUpCommand));
    registerAvatarDots(this);
    this.listen(LoginMgr.Ins, LoginMgrEventType.StartGame, markInitialAvatarsSeen);
    if (isBindingOffered()) this.requestBindingState();
  }

  override onExitGame(): void {
    this._playerInfo = undefined;
    this.publicPlayerData.clear();
    this.playerVip.clear();
  }

  /** Sets the whole profile, which comes with the enter-game data. */
  onRequestPlayerInfo(info: PlayerInfo_PlayerInfo_S2C | undefined): void {
    ShownRewards.Ins.applyPending();
    if (info?.playerId !== this.lastPlayerId) this.clearPreviousPlayer();
    this.lastPlayerId = info?.playerId;
    this._playerInfo = info;
    UnlockMgr.Ins.clearCacheByType([Unlock.Level, Unlock.RoleSectionLevel]);
    this.dispatchEvent(PlayerModuleEventType.PlayerInfoUpdate);
  }

  /** Updates the profile except level and experience, which only change with rewards. */
  onPlayerInfoPush(info: PlayerInfo_PlayerInfo_S2C): void {
    const previousInfo = this._playerInfo;
    this._playerInfo = Object.assign(
      new PlayerInfo_PlayerInfo_S2C(),
      info,
      previousInfo && { exp: previousInfo.exp, level: previousInfo.level },
    );
    if (previousInfo?.roleSecLevel !== info.roleSecLevel) UnlockMgr.Ins.clearCacheByType([Unlock.RoleSectionLevel]);
    this.dispatchEvent(PlayerModuleEventType.PlayerInfoUpdate);
    if (!previousInfo) return;
    const { name, fightCap: previousStrength = 0 } = previousInfo;
    const { fightCap = 0 } = info;
    const isRenamed = name !== undefined && name !== info.name;
    const isFightChanged = previousStrength > 0 && previousStrength !== fightCap;
    if (isFightChanged) {
      CommonEffectUtils.playFightUpEffect(fightCap - previousStrength, fightCap);
      this.dispatchEvent(PlayerModuleEventType.PlayerFightUpdate);
    }
    if (isRenamed) SDKMgr.Ins.nodeRecord(ReportType.RoleRename, name);
    if (isRenamed || isFightChanged) SDKMgr.Ins.SaveOpenContextData(name);
  }

  /** Adds experience from a reward, and raises the level when there is enough. */
  changeExp(difference: number): void {
    const info = this._playerInfo;
    if (!info) return;
    const { level = 1, exp = 0 } = info;
    Object.assign(info, addPlayerExp(level, exp, difference));
    this.dispatchEvent(PlayerModuleEventType.ExpUpdate);
    const { level: newLevel = level } = info;
    if (newLevel === level) return;
    this.pendingLevelUp = { oldLevel: this.pendingLevelUp?.oldLevel ?? level, level: newLevel };
    UnlockMgr.Ins.clearCacheByType([Unlock.Level]);
    reportLevels(level, newLevel);
    this.dispatchEvent(PlayerModuleEventType.LevelUp);
  }

  updateVipInfo(message: PlayerVip_PlayerInfo_S2C): void {
    const { vipLevel } = this.playerVip;
    this.playerVip.update(message);
    this.dispatchEvent(PlayerModuleEventType.VipExpUpdate);
    if (vipLevel === this.playerVip.vipLevel) return;
    UnlockMgr.Ins.clearCacheByType([Unlock.VipLevel]);
    this.dispatchEvent(PlayerModuleEventType.VipLevelUpdate);
  }

  /** Marks the gift of a VIP level as claimed. */
  markVipGiftClaimed(level: number): void {
    this.playerVip.markGiftClaimed(level);
    this.dispatchEvent(PlayerModuleEventType.VipExpUpdate);
  }

  /**
   * Adds the reward of a level-up to the player's possessions. The level-up panel shows it later, together with other
   * rewards that haven't been shown yet.
   */
  onLevelUpRewardPush(_event: PlayerModuleEventType, [message]: [LevelUpRewardP_PlayerInfo_S2C]): void {
    const reward = EntityDataParser.Ins.getRewardFromSClientReward(message.clientReward);
    reward?.handleClientReward();
    this.levelReward = new RewardList(
      sumTriples(rewardTriplesOf(this.levelReward), rewardTriplesOf(reward?.rewardList)),
    );
  }

  needShowLevelUpPanel(): boolean {
    return this.levelReward !== undefined && this.allowShowLevelUpPanel;
  }

  showLevelUpPanel(): void {
    if (this.pendingLevelUp)
      UIMgr.Ins.open(PlayerLevelUpPanel, UILayerType.View, { ...this.pendingLevelUp, rewards: this.levelReward });
    this.pendingLevelUp = this.levelReward = undefined;
  }

  getPlayerDataKey(playerId: number, moduleId?: number): string {
    return cacheKeyOf(playerId, moduleId);
  }

  /**
   * Requests a player's profile, unless the cached profile is less than `seconds` old. The event `onPublicPlayerInfoR`
   * delivers the profile together with `extra`.
   */
  getPublicPlayerData(playerId: number, moduleId = 0, seconds = 0, extra?: unknown, onEnd?: OnEnd): void {
    this.playerCache.requestProfile(playerId, moduleId, seconds, extra, onEnd);
  }

  onPublicPlayerInfoR(record: PublicPlayerInfo_PlayerInfo_S2C, cache: CacheArgs): void {
    this.playerCache.onProfileReceived(record, cache);
  }

  /**
   * Requests a player's team, unless the cached team is less than `seconds` old. The event
   * `onGetPublicPlayerDetailInfoR` delivers the team, followed by the arguments in `cache`.
   */
  getPublicPlayerDetailData(playerId: number, moduleId = 0, seconds = 0, ...cache: CacheArgs): void {
    this.playerCache.requestTeam(playerId, moduleId, seconds, cache);
  }

  onPublicPlayerDetailInfoR(record: PublicPlayerDetailInfo_PlayerInfo_S2C, cache: CacheArgs): void {
    this.playerCache.onTeamReceived(record, cache);
  }

  isRobot(playerId: number): boolean {
    return playerId < MIN_PLAYER_ID;
  }

  getSelfFashionModel(): string {
    return 'hero_113_01';
  }

  checkTextVaild(text: string, callback: () => void, performSwitch: PerformType, onEnd?: () => void): void {
    checkText(text, callback, performSwitch, onEnd);
  }

  private clearPreviousPlayer(): void {
    this.pendingLevelUp = this.levelReward = undefined;
    this._hasBindPhone = false;
    this.playerCache = new PlayerCache(this);
  }

  private requestBindingState(): void {
    requestPhoneBinding(({ code, msg, data }) => {
      const isSuccess = code === 200;
      if (!isSuccess) this.log(`获取绑定状态失败:${code} ${msg}`);
      this.hasBindPhone = isSuccess && Boolean(data?.bind);
    });
  }
}

/** Reports a new level to the host platform. Levels 2 and 3 are also reported under separate types. */
function reportLevels(from: number, to: number): void {
  if (to <= from) return;
  if (from < 2) SDKMgr.Ins.nodeRecord(ReportType.RoleUpLevelFirst);
  if (from < 3 && to >= 3) SDKMgr.Ins.nodeRecord(ReportType.RoleUpLevelSecond);
  SDKMgr.Ins.nodeRecord(ReportType.RoleUpLevel, to);
}

const rewardTriplesOf = (rewards: RewardList | undefined): EntityTriple[] =>
  [...(rewards?.entites ?? [])].map(({ type, code, num }) => [type, code, num]);

registerExperience(EExpType_Exp_Enum.EExpTypePlayer, {
  count: () => PlayerModule.Ins.playerInfo?.exp ?? 0,
  changeEvent: () => [PlayerModule.Ins, PlayerModuleEventType.ExpUpdate],
  changeBy: (difference) => PlayerModule.Ins.changeExp(difference),
});

onGameData(GameDataOrder.Player, ({ playerInfo }) => {
  PlayerModule.Ins.onRequestPlayerInfo(playerInfo?.info);
  if (playerInfo?.playerVip) PlayerModule.Ins.updateVipInfo(playerInfo.playerVip);
});
