import { bossStep, GUILD_BOSS_ROUNDS, guildBossHero } from '#config/guild/boss';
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
import { AfterFight } from '../../battle/AfterFight';
import { BattleMgr } from '../../battle/BattleMgr';
import { BattleModule, BattleModuleEventType } from '../../battle/BattleModule';
import { holdReward } from '../../battle/payReward';
import { loaderOf } from '../../common/hero/heroLook';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { GuildModuleEventType as Event, type GuildModule } from './GuildModule';
import { GuildTranscriptProxy } from './GuildTranscriptProxy';

const BATTLE = Battle.EBattleTypeGuildTranscript;

interface State {
  readonly info?: Info;
  /** What is known of each boss. */
  readonly all: ReadonlyMap<number, Boss>;
}

const UNKNOWN: State = { all: new Map() };

/** The bosses of the player's guild: whose turn it is, who has struck him, and how often the player may. */
export class GuildBosses {
  /** What the server told last. While the player watches a fight, he sees what was before it. */
  private latest = UNKNOWN;
  private shown = UNKNOWN;
  private readonly afterFight = new AfterFight<State>(BATTLE, (state) => this.show(state));

  constructor(private readonly guild: GuildModule) {}

  get info(): Info | undefined {
    return this.shown.info;
  }

  get all(): ReadonlyMap<number, Boss> {
    return this.shown.all;
  }

  get current(): GuildTranscriptLO | undefined {
    return GuildTranscriptLO.get((this.info?.killedId ?? 0) + 1);
  }

  /** What a tap on the main button does. */
  get step() {
    return this.info ? bossStep(this.info.killedId ?? 0, this.info) : 'unknown';
  }

  /** Free challenges are left. */
  _checkGuildBossRP(): boolean {
    const { num = 0, purchasedNum = 0 } = this.info ?? {};
    return this.guild.isJoinGuild() && num > 0 && purchasedNum <= 0;
  }

  /** One is on its way, or plays. */
  get isFighting(): boolean {
    return BattleModule.Ins.getRuntime(BATTLE).isInBattle;
  }

  enter(): void {
    const { guild } = this;
    guild.addCleanup(BattleModule.Ins.setConfig(BATTLE, { name: '试炼BOSS', frame: 'GuildTranscriptBattleView' }));
    guild.listen(BattleMgr.Ins, BATTLE, (_type, [uuid]) => this.startFight(uuid));
    guild.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, this.afterFight.onSeen);
    guild.addCleanup(NoticeMgr.Ins.registerCB(NoticeType.GuildBoss, this._checkGuildBossRP, this, Module.Guild));
  }

  /** Where the player belongs has been told: also on a new day, and after the line was lost. */
  follow(): void {
    if (this.guild.isJoinGuild()) GuildTranscriptProxy.Ins.GetGuildTranscriptInfoRequest();
    else if (this.latest !== UNKNOWN) this.forget();
  }

  private forget(): void {
    this.latest = UNKNOWN;
    this.afterFight.forget();
    this.show(UNKNOWN);
  }

  /** `order` is for a challenge that is bought. It is refused if another member has felled the boss. */
  challenge(order: { readonly num?: number; readonly done?: number }, onEnd: OnEnd): void {
    const id = (this.info?.killedId ?? 0) + 1;
    const fetchIfRefused = fetchAfterRefusal(onEnd, () => this.follow());
    GuildTranscriptProxy.Ins.ChallengeGuildTranscriptRequest({ id, ...order }, [], fetchIfRefused);
  }

  tell({ info = this.latest.info, boss }: { info?: Info; boss?: Boss }): void {
    const all = new Map(this.latest.all);
    if (boss) all.set(boss.id ?? 0, boss);
    this.latest = { info, all };
    this.afterFight.tell(this.latest);
  }

  /** Another member has felled one. */
  tellKilled(killedId: number): void {
    const { info } = this.latest;
    // Whoever has no answer yet gets all of it with that.
    if (info) this.tell({ info: { ...info, killedId } });
  }

  /** What a challenge brings comes with the end of its fight. */
  pay(reward: SClientReward_GameDef_S2C): void {
    const record = BattleModule.Ins.getBattleByUUID(BattleModule.Ins.getRuntime(BATTLE).uuid);
    if (record) holdReward(record, reward);
    else EntityDataParser.Ins.handleClientRewardAndCost(reward, undefined, true);
  }

  /** A fight has arrived: it names the boss for his life bar. */
  private startFight(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    const bossHpInfo = { name: loaderOf({ code: guildBossHero(this.current)?.code }).name, icon: '' };
    record.maxRound = GUILD_BOSS_ROUNDS;
    record.clientKey = BattleModule.Ins.cacheCustomParams({ battleType: BATTLE, bossHpInfo, place: 'dusk' });
    BattleMgr.Ins.startBattle(BATTLE);
  }

  private show(state: State): void {
    this.shown = state;
    NoticeMgr.Ins.updateNotice(NoticeType.GuildBoss);
    this.guild.dispatchEvent(Event.GuildTranscriptInfoUpdate);
    this.guild.dispatchEvent(Event.GuildTranscriptBossInfoUpdate);
  }
}
