import { GUILD_BOSS_ROUNDS, getGuildBossAction, getGuildBossHero } from '#config/guild/boss';
import { GuildTranscriptLO } from '#config/tables/guild';
import { fetchAfterRefusal } from '#core/game/fetchAfterRefusal';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import type {
  GuildTranscriptBoss_GuildTranscript_S2C as Boss,
  GuildTranscriptInfo_GuildTranscript_S2C as Info,
} from '#proxy/GuildTranscriptProto';
import { BattleMgr } from '../../battle/BattleMgr';
import { BattleModule, BattleModuleEventType } from '../../battle/BattleModule';
import { PendingFightUpdate } from '../../battle/PendingFightUpdate';
import { holdReward } from '../../battle/payReward';
import { heroLoaderOf } from '../../common/hero/heroDisplay';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { GuildModuleEventType as Event, type GuildModule } from './GuildModule';
import { GuildTranscriptProxy } from './GuildTranscriptProxy';

const BATTLE_TYPE = Battle.EBattleTypeGuildTranscript;

interface BossData {
  readonly info?: Info;
  /** Data of each boss, by id. */
  readonly bossById: ReadonlyMap<number, Boss>;
}

const NO_DATA: BossData = { bossById: new Map() };

/** The bosses of the player's guild, and the player's challenges. */
export class GuildBosses {
  /** Latest data from the server. */
  private latestData = NO_DATA;
  /** Data that views show. During the player's own fight, it stays as it was before the fight. */
  private shownData = NO_DATA;
  private readonly pendingUpdate = new PendingFightUpdate<BossData>(BATTLE_TYPE, (state) => this.show(state));

  constructor(private readonly guild: GuildModule) {}

  get info(): Info | undefined {
    return this.shownData.info;
  }

  get bossById(): ReadonlyMap<number, Boss> {
    return this.shownData.bossById;
  }

  get currentBoss(): GuildTranscriptLO | undefined {
    return GuildTranscriptLO.get((this.info?.killedId ?? 0) + 1);
  }

  /** Current action of the main button. */
  get currentAction() {
    return this.info ? getGuildBossAction(this.info.killedId ?? 0, this.info) : 'unknown';
  }

  /** Whether the player has free challenges left. If so, the red dot is shown. */
  _checkGuildBossRP(): boolean {
    const { num = 0, purchasedNum = 0 } = this.info ?? {};
    return this.guild.isJoinGuild() && num > 0 && purchasedNum <= 0;
  }

  /** Whether a fight against a boss is loading or being shown. */
  get isFighting(): boolean {
    return BattleModule.Ins.getRuntime(BATTLE_TYPE).isInBattle;
  }

  onEnterGame(): void {
    const { guild } = this;
    guild.addCleanup(BattleModule.Ins.setConfig(BATTLE_TYPE, { name: '试炼BOSS', frame: 'GuildTranscriptBattleView' }));
    guild.listen(BattleMgr.Ins, BATTLE_TYPE, (_type, [uuid]) => this.startFight(uuid));
    guild.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, this.pendingUpdate.onResultClosed);
    guild.addCleanup(NoticeMgr.Ins.registerCB(NoticeType.GuildBoss, this._checkGuildBossRP, this, Module.Guild));
    guild.listen(guild, Event.GuildReload, () => this.reloadOrClear());
  }

  /** Loads the boss data of the player's guild, or clears it if the player has none. */
  reloadOrClear(): void {
    if (this.guild.isJoinGuild()) GuildTranscriptProxy.Ins.GetGuildTranscriptInfoRequest();
    else if (this.latestData !== NO_DATA) this.clear();
  }

  private clear(): void {
    this.latestData = NO_DATA;
    this.pendingUpdate.discard();
    this.show(NO_DATA);
  }

  /**
   * Challenges the current boss. `order` is only set if the player buys the challenge. If another member has already
   * beaten the boss, the server refuses the challenge, and the client requests the boss data again.
   */
  challenge(order: { readonly num?: number; readonly done?: number }, onEnd: OnEnd): void {
    const id = (this.info?.killedId ?? 0) + 1;
    const fetchIfRefused = fetchAfterRefusal(onEnd, () => this.reloadOrClear());
    GuildTranscriptProxy.Ins.ChallengeGuildTranscriptRequest({ id, ...order }, [], fetchIfRefused);
  }

  updateData({ info = this.latestData.info, boss }: { info?: Info; boss?: Boss }): void {
    const bossById = new Map(this.latestData.bossById);
    if (boss) bossById.set(boss.id ?? 0, boss);
    this.latestData = { info, bossById };
    this.pendingUpdate.applyWhenSeen(this.latestData);
  }

  /** Updates the progress after another member has beaten a boss. */
  markKilled(killedId: number): void {
    const { info } = this.latestData;
    // Does nothing before the first answer, because that answer will already include the beaten boss.
    if (info) this.updateData({ info: { ...info, killedId } });
  }

  /** Shows the reward of a challenge after its fight has ended. */
  showReward(reward: SClientReward_GameDef_S2C): void {
    const record = BattleModule.Ins.getBattleByUUID(BattleModule.Ins.getRuntime(BATTLE_TYPE).uuid);
    if (record) holdReward(record, reward);
    else EntityDataParser.Ins.applyAndShowReward(reward);
  }

  /** Starts a fight that the server has sent. Adds the boss's name for the life bar. */
  private startFight(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    const bossHpInfo = { name: heroLoaderOf({ code: getGuildBossHero(this.currentBoss)?.code }).name, icon: '' };
    record.maxRound = GUILD_BOSS_ROUNDS;
    record.clientKey = BattleModule.Ins.cacheCustomParams({ battleType: BATTLE_TYPE, bossHpInfo, background: 'dusk' });
    BattleMgr.Ins.startBattle(BATTLE_TYPE);
  }

  private show(state: BossData): void {
    this.shownData = state;
    NoticeMgr.Ins.updateNotice(NoticeType.GuildBoss);
    this.guild.dispatchEvent(Event.GuildTranscriptInfoUpdate);
    this.guild.dispatchEvent(Event.GuildTranscriptBossInfoUpdate);
  }
}
