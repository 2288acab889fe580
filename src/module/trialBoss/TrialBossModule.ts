/*
 * Supplies the trial boss's part of the logic that BossModule runs: which boss is up, whether it
 * can be fought and which damage targets apply. Requests go out through TrialBossProxy, and its
 * info handler passes the data back to updateInfo here. Boss choice and the daily notice both
 * follow server time. The time of the last fight is kept in the user cache: startFight writes it,
 * and checkSeasonArenaRed reads it to decide on the notice.
 */
import { type BossAction, damageTargetsOf, type TargetRow } from '#config/challenges/bosses';
import type { TrialBossBossLO } from '#config/tables/challenge';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { TimerManager } from '#core/time/TimerManager';
import { nextDay } from '#define/days';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { type List, toList } from '#extension/collection/List';
import { MVCRegister } from '#extension/module/ModuleMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import type { TrialBossInfo_TrialBoss_S2C } from '#proxy/TrialBossProto';
import { getTrialBossAt, getTrialBossOn } from '#rules/trialBoss';
import { CommonModule } from '../common/CommonModule';
import { CommonModuleEventType } from '../common/CommonModuleEventType';
import { RankModule } from '../social/rank/RankModule';
import { BossModule } from './BossModule';
import { TrialBossProxy } from './TrialBossProxy';

/** Trial boss: changes every weekday, and the player can fight it any number of times. */
@MVCRegister
@RefClass
export class TrialBossModule extends BossModule<TrialBossInfo_TrialBoss_S2C> {
  static get Ins(): TrialBossModule {
    return singleton(TrialBossModule);
  }

  /** Key under which the device stores the time of the player's last fight. */
  static readonly BATTLE_DT = 'BATTLE_DT';

  readonly moduleId = Module.TrialBoss;
  readonly battleType = Battle.EBattleTypeTrialBoss;
  readonly noticeType = NoticeType.trailBoss;
  protected readonly battleName = '野外BOSS';

  get curBossCfg(): TrialBossBossLO | undefined {
    return getTrialBossAt(TimerManager.Ins.getServerTime());
  }

  override get boss(): TrialBossBossLO | undefined {
    return this.curBossCfg;
  }

  override get nextBoss(): TrialBossBossLO | undefined {
    return getTrialBossOn(nextDay(TimerManager.Ins.getServerTime()));
  }

  /**
   * Depends only on whether a boss is set for the current server time; earlier fights don't count,
   * so the player can fight again at once.
   */
  override get nextAction(): BossAction {
    return this.boss ? 'fight' : 'closed';
  }

  override onEnterGame(): void {
    super.onEnterGame();
    // The result of registerCB goes to addCleanup, which ties the notice callback to this module's
    // cleanup.
    this.addCleanup(NoticeMgr.Ins.registerCB(NoticeType.trailBoss, this.checkSeasonArenaRed, this, Module.TrialBoss));
  }

  /** Clears the cached ranking, because the ranking starts again every day. */
  override onUpdateData(): void {
    super.onUpdateData();
    // Cleared before the event goes out, so a listener that reacts at once doesn't find the old
    // ranking.
    RankModule.Ins.clearLocalRankList(Ranking.RankingTypeTrialBossHurt);
    CommonModule.Ins.dispatchEvent(CommonModuleEventType.RefreshCommonEntranceView);
  }

  /** Whether the player hasn't fought the boss today. */
  checkSeasonArenaRed(): boolean {
    // Without a stored fight, battleDt is undefined and the notice shows. After a fight on Monday,
    // the result stays false until server time reaches nextDay of that time, and the >= makes it
    // true from that very moment.
    const { battleDt } = UserCacheMgr.Ins.getData<{ battleDt: number }>(TrialBossModule.BATTLE_DT) ?? {};
    return battleDt === undefined || TimerManager.Ins.getServerTime() >= nextDay(battleDt);
  }

  override challenge(onEnd: OnEnd): void {
    TrialBossProxy.Ins.ChallengeRequest([], onEnd);
  }

  override startFight(uuid: string): void {
    // Must be saved before updateNotice, because checkSeasonArenaRed reads this record. In the
    // other order the notice would still be judged by the previous fight.
    UserCacheMgr.Ins.saveData(TrialBossModule.BATTLE_DT, { battleDt: TimerManager.Ins.getServerTime() });
    NoticeMgr.Ins.updateNotice(NoticeType.trailBoss);
    super.startFight(uuid);
  }

  getTrialBossTragetCfgByBossCode(bossCode: number): List<TargetRow> {
    return toList(damageTargetsOf(this.moduleId, bossCode));
  }

  protected override getDamageTargets(bossCode: number): readonly TargetRow[] {
    return this.getTrialBossTragetCfgByBossCode(bossCode);
  }

  override fetch(): void {
    TrialBossProxy.Ins.GetTrialBossInfoRequest();
  }
}
