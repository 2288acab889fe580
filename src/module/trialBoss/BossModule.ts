import {
  BOSS_ROUNDS,
  type BossAction,
  type BossModuleId,
  type BossRow,
  type TargetRow,
} from '#config/challenges/bosses';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { TimerManager, TimerManagerEventType } from '#core/time/TimerManager';
import { fetchWhenUnlocked } from '#core/unlock/fetchWhenUnlocked';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import type { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule, BattleModuleEventType } from '../battle/BattleModule';
import { PendingFightUpdate } from '../battle/PendingFightUpdate';
import { heroLoaderOf } from '../common/hero/heroDisplay';
import type { ShowRewardRow } from '../social/rank/RankConfig';
import { TrialBossType } from './types/TrialBossType';

/** Data of the player that exists for both the trial boss and the server boss. */
export interface BossInfo {
  /** Highest damage in one fight. The player has received all rewards up to this damage. */
  readonly maxHurt?: number;
}

const NEW_RECORD_VIEW = 'TrialBossNewRecordView';
const REWARD_VIEW = 'TrialBossChallSuccView';

/**
 * Base class for the trial boss and the server boss. Players get rewards for the damage that they do to a boss. The
 * subclasses differ in their tables, their rankings, and the number of fights that they allow.
 */
export abstract class BossModule<Info extends BossInfo> extends BaseModule<Events<TrialBossType>> {
  abstract readonly moduleId: BossModuleId;
  abstract readonly battleType: EBattleType_Battle_Enum;
  abstract readonly noticeType: number;
  protected abstract readonly battleName: string;

  /** Id of the fight whose result is being shown. */
  battleUuid = '';
  achieveNum = 0;
  isNewRecord = false;
  /** Boss of the last fight. After midnight the current boss may be a different one. */
  private lastFoughtBoss: BossRow | undefined;
  protected _info: Info | undefined;
  private pendingUpdateCache: PendingFightUpdate<Info> | undefined;

  /** Data of the player for this boss. Undefined until the server has answered. */
  get info(): Info | undefined {
    return this._info;
  }

  private get pendingUpdate(): PendingFightUpdate<Info> {
    this.pendingUpdateCache ??= new PendingFightUpdate(this.battleType, (info) => this.applyInfo(info));
    return this.pendingUpdateCache;
  }

  /** Current boss, if any. */
  abstract get boss(): BossRow | undefined;
  abstract get nextBoss(): BossRow | undefined;
  /** Action of the main button, or `unknown` if it depends on data that hasn't arrived yet. */
  abstract get nextAction(): BossAction | 'unknown';
  protected abstract getDamageTargets(bossCode: number): readonly TargetRow[];
  abstract fetch(): void;
  abstract challenge(onEnd: OnEnd): void;

  get foughtBoss(): BossRow | undefined {
    return this.lastFoughtBoss ?? this.boss;
  }

  get foughtBossTargets(): readonly TargetRow[] {
    return this.getDamageTargets(this.foughtBoss?.code ?? 0);
  }

  get targets(): readonly TargetRow[] {
    return this.getDamageTargets(this.boss?.code ?? 0);
  }

  override onEnterGame(): void {
    const { moduleId, battleType } = this;
    this.addCleanup(
      BattleModule.Ins.setConfig(battleType, { name: this.battleName, frame: 'TrialBossBattleShellView' }),
    );
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, this.pendingUpdate.onResultClosed);
    this.listen(BattleModule.Ins, BattleModuleEventType.CustomResultView, this.showResult);
    this.listen(UIMgr.Ins, UIEventType.OpenFail, this.onOpenFail);
    const open = () => UIMgr.Ins.openByName('TrialBossMainView', UILayerType.FullScreen, { module: moduleId });
    this.addCleanup(JumpMgr.Ins.addScreenJump(moduleId, open));
    fetchWhenUnlocked(this, moduleId, () => this.fetch());
    this.listen(TimerManager.Ins, TimerManagerEventType.EntranceTimeUpdate, (_, [moduleIds]) => {
      if (moduleIds.includes(moduleId)) this.notifyChange();
    });
  }

  override onUpdateData(): void {
    if (this._info) this.fetch();
  }

  override onExitGame(): void {
    this._info = undefined;
    this.pendingUpdate.discard();
    this.clearFight();
  }

  /** Updates the data. During a fight, the update waits until the player has seen the result. */
  updateInfo(info: Info): void {
    this.pendingUpdate.applyWhenSeen(info);
  }

  /** Whether a fight was requested or is playing. */
  get isFighting(): boolean {
    return BattleModule.Ins.getRuntime(this.battleType).isInBattle;
  }

  /** Fight whose result is shown or will be shown next. */
  get battle(): BattleVo | undefined {
    return BattleModule.Ins.getBattleByUUID(this.battleUuid);
  }

  /** Ends the fight after the player has seen its result. */
  endFight(): void {
    const { battle } = this;
    if (battle) BattleMgr.Ins.closeResult(battle);
    this.clearFight();
  }

  clearFight(): void {
    this.battleUuid = '';
    this.achieveNum = 0;
    this.isNewRecord = false;
  }

  /**
   * Plays a fight that the server has sent. The health bar shows the boss's name. After the fight, a special result
   * view opens.
   */
  startFight(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    this.lastFoughtBoss = this.boss;
    this.prepareBattle(record);
    BattleModule.Ins.setDefaultResultView(this.battleType, true);
    BattleMgr.Ins.startBattle(this.battleType);
  }

  /** Returns the rewards for each amount of damage, for the page that lists them. */
  getShowRewardList(): ShowRewardRow[] {
    return this.targets.map(({ hurt, reward }) => ({
      targetDesc: NumberFormatUtils.formatNumStyle1(hurt),
      rewards: (reward?.triples ?? []).map(([type, entity, num]) => ({ type, code: entity, num })),
      isReceive: hurt <= this.maxHurt,
    }));
  }

  get maxHurt(): number {
    return this._info?.maxHurt ?? 0;
  }

  protected applyInfo(info: Info): void {
    this._info = info;
    this.notifyChange();
  }

  protected notifyChange(): void {
    NoticeMgr.Ins.updateNotice(this.noticeType);
    this.dispatchEvent(TrialBossType.InfoUpdate);
  }

  private prepareBattle(record: BattleVo): void {
    const { battleType, moduleId } = this;
    const code = record.teams[1]?.entities?.[0]?.code;
    const bossHpInfo = { name: heroLoaderOf({ code }).name, icon: '' };
    record.maxRound = BOSS_ROUNDS[moduleId];
    record.clientKey = BattleModule.Ins.cacheCustomParams({ battleType, bossHpInfo, background: 'dusk' });
  }

  private showResult(_event: BattleModuleEventType, [uuid]: [uuid: string]): void {
    const { battleType, hurt = 0 } = BattleModule.Ins.getBattleByUUID(uuid) ?? {};
    if (battleType !== this.battleType) return;
    this.battleUuid = uuid;
    this.achieveNum = this.foughtBossTargets.filter((target) => target.hurt <= hurt).length;
    this.isNewRecord = hurt > this.maxHurt;
    if (this.isNewRecord) UIMgr.Ins.openByName(NEW_RECORD_VIEW, UILayerType.View, { module: this.moduleId });
    else this.showRewardView();
  }

  /** Opens the view with the rewards of the fight. */
  showRewardView(): void {
    UIMgr.Ins.openByName(REWARD_VIEW, UILayerType.View, { module: this.moduleId });
  }

  /** Ends the fight if its result view can't be opened. Otherwise the next fight would never start. */
  private onOpenFail(_event: UIEventType, [viewName]: [viewName: string]): void {
    if (viewName === NEW_RECORD_VIEW || viewName === REWARD_VIEW) this.endFight();
  }
}
