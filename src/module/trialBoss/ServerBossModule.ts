import { damageTargetsOf, getNextServerBoss, getServerBossAction, type TargetRow } from '#config/challenges/bosses';
import { ServerBossBossLO } from '#config/tables/challenge';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { type List, toList } from '#extension/collection/List';
import { MVCRegister } from '#extension/module/ModuleMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type {
  ServerBossBossInfo_ServerBoss_S2C,
  ServerBossGuildInfo_ServerBoss_S2C,
  ServerBossInfo_ServerBoss_S2C,
} from '#proxy/ServerBossProto';
import type { DailyPurchaseOptions } from '../common/offer/createDailyOffer';
import { GuildModule, GuildModuleEventType } from '../social/guild/GuildModule';
import { BossModule } from './BossModule';
import { ServerBossProxy } from './ServerBossProxy';

/** Server boss: changes every week, and guild members can fight it a few times a day. */
@MVCRegister
@RefClass
export class ServerBossModule extends BossModule<ServerBossInfo_ServerBoss_S2C> {
  static get Ins(): ServerBossModule {
    return singleton(ServerBossModule);
  }

  readonly moduleId = Module.ServerBoss;
  readonly battleType = Battle.EBattleTypeServerBoss;
  readonly noticeType = NoticeType.ServerBoss;
  protected readonly battleName = '世界boss';

  /** Data of the server boss. Undefined until the server has answered. */
  bossInfo: ServerBossBossInfo_ServerBoss_S2C | undefined;
  guildInfo: ServerBossGuildInfo_ServerBoss_S2C | undefined;

  override get boss(): ServerBossBossLO | undefined {
    return ServerBossBossLO.get(this.bossInfo?.code ?? 0);
  }

  override get nextBoss(): ServerBossBossLO | undefined {
    return this.bossInfo && getNextServerBoss(this.bossInfo.code ?? 0);
  }

  /** Whether the player's guild has an opponent this week. */
  get isGuildFighting(): boolean {
    return GuildModule.Ins.isJoinGuild() && (this.guildInfo?.warId ?? 0) !== 0;
  }

  override get nextAction() {
    const action = getServerBossAction({ times: this._info?.times ?? 0, isInGuild: GuildModule.Ins.isJoinGuild() });
    return action === 'buy' && !this._info ? 'unknown' : action;
  }

  get triesForSale(): DailyPurchaseOptions {
    return {
      itemName: '挑战次数',
      moduleId: Module.ServerBoss,
      hasBuyNum: this._info && (this._info.buyTimes ?? 0),
      buyFunc: (order, onEnd) => ServerBossProxy.Ins.BuyTimesRequest(order, [], onEnd),
      fetch: () => this.fetch(),
      now: () => this.triesForSale,
    };
  }

  override onEnterGame(): void {
    super.onEnterGame();
    NoticeMgr.Ins.setChildType(NoticeType.trailBoss, NoticeType.ServerBoss);
    this.addCleanup(NoticeMgr.Ins.registerCB(NoticeType.ServerBoss, this.hasTries, this, Module.ServerBoss));
    this.listen(GuildModule.Ins, GuildModuleEventType.GuildPlayerGuildUpdate, this.notifyChange);
  }

  override onExitGame(): void {
    super.onExitGame();
    this.bossInfo = this.guildInfo = undefined;
  }

  hasTries(): boolean {
    return this._info !== undefined && this.nextAction === 'fight';
  }

  override challenge(onEnd: OnEnd): void {
    ServerBossProxy.Ins.ChallengeRequest([], onEnd);
  }

  getServerBossTragetCfgByBossCode(bossCode: number): List<TargetRow> {
    return toList(damageTargetsOf(this.moduleId, bossCode));
  }

  protected override getDamageTargets(bossCode: number): readonly TargetRow[] {
    return this.getServerBossTragetCfgByBossCode(bossCode);
  }

  override fetch(): void {
    ServerBossProxy.Ins.GetServerBossInfoRequest();
  }
}
