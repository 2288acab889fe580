import { raiseLevel } from '#config/playerLevel';
import { AgentMgr } from '#core/agent/AgentMgr';
import { GameHttp } from '#core/agent/GameHttp';
import { HostType } from '#core/agent/HostType';
import { readAnswer } from '#core/agent/readAnswer';
import { ReportType } from '#core/sdk/ReportType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { CmdType } from '#core/sdk/SDKMgrEvents';
import { PopMgr } from '#core/tip/PopMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { CMD_RESULT } from '#define/Client';
import { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { toParams } from '#extension/http/HttpMgr';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { EEntityType_Common_Enum, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { EExpType_Exp_Enum } from '#proxy/ExpProto';
import { PlayerInfo_PlayerInfo_S2C, type PlayerVip_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { keep } from '../entity/keepers';
import { ShownRewards } from '../entity/ShownRewards';
import { PlayerModuleEventType } from './PlayerModuleEventType';

/** The player's own profile. */
@MVCRegister
@RefClass
export class PlayerModule extends BaseModule {
  static get Ins(): PlayerModule {
    return singleton(PlayerModule);
  }

  private _playerInfo: PlayerInfo_PlayerInfo_S2C | undefined;
  private _vipLevel = 0;
  private _hasBindPhone = false;

  /** Nothing before the game is entered. */
  get playerInfo(): PlayerInfo_PlayerInfo_S2C | undefined {
    return this._playerInfo;
  }

  get vipLevel(): number {
    return this._vipLevel;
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
    UnlockMgr.Ins.setCheck(Unlock.VipLevel, (level) => this._vipLevel >= level);
    UnlockMgr.Ins.setCheck(Unlock.RoleSectionLevel, (section) => (this._playerInfo?.roleSecLevel ?? 0) >= section);
    if (SDKMgr.Ins.getPerformConfig(PerformType.BindPhone, true)) this.askForBinding();
  }

  override onExitGame(): void {
    this._playerInfo = undefined;
    this._vipLevel = 0;
  }

  /** Takes the whole profile, as it comes with the enter-game data. */
  onRequestPlayerInfo(info: PlayerInfo_PlayerInfo_S2C | undefined): void {
    ShownRewards.Ins.settle();
    this._playerInfo = info;
    UnlockMgr.Ins.clearCacheByType([Unlock.Level, Unlock.RoleSectionLevel]);
    this.dispatchEvent(PlayerModuleEventType.PlayerInfoUpdate);
  }

  /** A pushed profile never changes level and experience: rewards do. */
  onPlayerInfoPush(info: PlayerInfo_PlayerInfo_S2C): void {
    const old = this._playerInfo;
    this._playerInfo = Object.assign(new PlayerInfo_PlayerInfo_S2C(), info, old && { exp: old.exp, level: old.level });
    this.dispatchEvent(PlayerModuleEventType.PlayerInfoUpdate);
    if (!old) return;
    const isRenamed = old.name !== undefined && old.name !== info.name;
    const isFightChanged = (old.fightCap ?? 0) > 0 && old.fightCap !== info.fightCap;
    if (isFightChanged) this.dispatchEvent(PlayerModuleEventType.PlayerFightUpdate);
    if (isRenamed) SDKMgr.Ins.nodeRecord(ReportType.RoleRename, old.name);
    if (isRenamed || isFightChanged) SDKMgr.Ins.SaveOpenContextData(old.name);
  }

  /** Rewards bring experience, and with it higher levels. */
  changeExp(difference: number): void {
    const info = this._playerInfo;
    if (!info) return;
    const { level = 1, exp = 0 } = info;
    Object.assign(info, raiseLevel(level, exp, difference));
    this.dispatchEvent(PlayerModuleEventType.ExpUpdate);
    if (info.level === level) return;
    UnlockMgr.Ins.clearCacheByType([Unlock.Level]);
    this.dispatchEvent(PlayerModuleEventType.LevelUp);
  }

  updateVipInfo({ vipLevel = 0 }: PlayerVip_PlayerInfo_S2C): void {
    const isChanged = vipLevel !== this._vipLevel;
    this._vipLevel = vipLevel;
    this.dispatchEvent(PlayerModuleEventType.VipExpUpdate);
    if (!isChanged) return;
    UnlockMgr.Ins.clearCacheByType([Unlock.VipLevel]);
    this.dispatchEvent(PlayerModuleEventType.VipLevelUpdate);
  }

  /** Calls back once the host has accepted what the player typed; it is asked while the switch is on. */
  checkTextVaild(text: string, callback: () => void, performSwitch: PerformType): void {
    if (!SDKMgr.Ins.getPerformConfig(performSwitch)) {
      callback();
      return;
    }
    SDKMgr.Ins.sdk.cmd({ type: CmdType.CheckText, data: text }, (answer) => {
      const isAccepted = (answer as { result?: unknown } | undefined)?.result === CMD_RESULT.Success;
      if (isAccepted) callback();
      else PopMgr.Ins.show('内容未通过检查，请修改后再试');
    });
  }

  private askForBinding(): void {
    const { loginExtData, account } = AgentMgr.Ins;
    const { app_id = '', cch_id = '' } = loginExtData;
    const question = toParams({
      action: 'mobile_api',
      app_id: String(app_id),
      cch_id: String(cch_id),
      openid: account,
    });
    GameHttp.get(HostType.Center, question, (_, text) => {
      const answer = readAnswer<{ code: number; msg: string; data: { bind?: boolean } }>(text);
      const isGood = answer?.code === 200;
      if (!isGood) this.log('获取绑定状态失败:', answer?.code, answer?.msg);
      this.hasBindPhone = isGood && Boolean(answer.data?.bind);
    });
  }
}

/** The other kinds of experience come with what they belong to. */
const isOwn = ({ code }: { code?: number }) => code === EExpType_Exp_Enum.EExpTypePlayer;

keep(EEntityType_Common_Enum.EEntityTypeExp, {
  count: (code) => (isOwn({ code }) ? (PlayerModule.Ins.playerInfo?.exp ?? 0) : 0),
  add(gains) {
    for (const { num = 0 } of gains.filter(isOwn)) PlayerModule.Ins.changeExp(num);
  },
  take(losses) {
    for (const { num = 0 } of losses.filter(isOwn)) PlayerModule.Ins.changeExp(-num);
  },
});
