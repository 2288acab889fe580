import { beforeAll, beforeEach, describe, expect, test } from 'vitest';
import { damageTargetsOf, serverBossOfWeek } from '#config/challenges/bosses';
import { nextWeek, weekOf } from '#define/days';
import { DAY, HOUR } from '#define/Time';
import { SBattleInfoP_Battle_S2C } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { QuitGuild_Guild_C2S } from '#proxy/GuildProto';
import { GetMailList_Mail_C2S, type GetMailListR_Mail_S2C } from '#proxy/MailProto';
import {
  GetCommonRank_Ranking_C2S,
  type GetCommonRankR_Ranking_S2C,
  RankingType_Ranking_Enum as Ranking,
} from '#proxy/RankingProto';
import * as ServerBossProto from '#proxy/ServerBossProto';
import * as TrialBossProto from '#proxy/TrialBossProto';
import { grant } from '#sandbox/common/trade';
import { ErrorCode } from '#sandbox/core/RequestError';
import { MemoryStore } from '#sandbox/core/Store';
import { readTables } from '#sandbox/core/tables';
import { BossError } from '#sandbox/errors/challenges';
import { ShopError } from '#sandbox/errors/shop';
import { GameServer } from '#sandbox/GameServer';
import { unitCodeOf } from '#test/harness/fights';
import { ProtocolClient } from '#test/harness/ProtocolClient';
import { advanceToStage } from '../campaign/stages';
import { getGuildForUpdate } from '../guild/guilds';
import { joinGuild } from '../guild/membership';
import { heroesOf } from '../heroes/rosterOf';
import { openAccount } from '../login/login';

beforeAll(readTables);

/** Monday, 12:00 in the server's time zone. */
const MONDAY = Date.parse('2026-01-05T12:00+08:00');
const createStore = () => new MemoryStore();

const HERO_IDS = ['shiba_flame', 'bulldog_wall', 'collie_star', 'corgi_cannon', 'retriever_sun'];

let time: number;
let server: GameServer;
let players: ProtocolClient[];

const startServer = (at = createStore()) => new GameServer({ store: at, log: () => {}, clock: () => time });

beforeEach(() => {
  time = MONDAY;
  server = startServer();
  const accounts = ['ann', 'bob'].map((name) => openAccount(server.world, 1, name));
  server.world.transact(() => {
    for (const [i, player] of accounts.entries()) {
      advanceToStage(player, 140);
      grant(player, [[1, 2, 1000], ...HERO_IDS.map((id) => [4, unitCodeOf(id) + 11, 1] as const)]);
      const team = heroesOf(player).slice(-HERO_IDS.length);
      for (const hero of heroesOf(player)) hero.pos = team.indexOf(hero) + 1;
      for (const hero of team) hero.level = 200 - 40 * i;
      joinGuild(player, getGuildForUpdate(server.world, 8));
    }
  });
  players = accounts.map((player) => new ProtocolClient(server, player));
});

const fightDailyBoss = (player: ProtocolClient) =>
  player.ask(TrialBossProto.Challenge_TrialBoss_C2S, {}) as TrialBossProto.ChallengeR_TrialBoss_S2C;
const fightWeeklyBoss = (player: ProtocolClient) =>
  player.ask(ServerBossProto.Challenge_ServerBoss_C2S, {}) as ServerBossProto.ChallengeR_ServerBoss_S2C;
const ownRankOf = (player: ProtocolClient, rankType: Ranking) =>
  (player.ask(GetCommonRank_Ranking_C2S, { rankType }) as GetCommonRankR_Ranking_S2C).selfRank;

describe('boss of the day', () => {
  test('can be fought without a limit, is never beaten, and pays each reward once a day', () => {
    const [ann] = players;
    fightDailyBoss(ann);
    const { info } = fightDailyBoss(ann);
    const records = ann.receivedPushes(SBattleInfoP_Battle_S2C);
    const damages = records.map(({ hurt = 0 }) => hurt);
    const reachedTiers = damages.map(
      (damage) => damageTargetsOf(Module.TrialBoss, 1).filter(({ hurt }) => hurt <= damage).length,
    );
    expect([info?.maxHurt, reachedTiers[0] > 0]).toEqual([Math.max(...damages), true]);
    const isPaid = records.map(({ clientReward }) => clientReward !== undefined);
    expect(isPaid).toEqual([true, reachedTiers[1] > reachedTiers[0]]);
    expect(records.every(({ rounds }) => rounds!.length <= 8)).toBe(true);
    for (const { teams, entityResults } of records) {
      const [boss] = teams![1].entities!;
      expect(entityResults!.find(({ entityId }) => entityId === boss.entityId)!.life).toBeGreaterThan(0);
    }
    expect(ownRankOf(ann, Ranking.RankingTypeTrialBossHurt)?.key).toBe(info?.maxHurt);

    time += DAY * 1000;
    const next = ann.ask(
      TrialBossProto.GetTrialBossInfo_TrialBoss_C2S,
      {},
    ) as TrialBossProto.GetTrialBossInfoR_TrialBoss_S2C;
    expect(next.info?.maxHurt ?? 0).toBe(0);
    fightDailyBoss(ann);
    expect(ann.receivedPushes(SBattleInfoP_Battle_S2C).at(-1)?.clientReward).toBeDefined();
  });

  test('is fought by robots at different hours', () => {
    const rankedCount = () => {
      const { ranks } = players[0].ask(GetCommonRank_Ranking_C2S, {
        rankType: Ranking.RankingTypeTrialBossHurt,
      }) as GetCommonRankR_Ranking_S2C;
      return ranks?.length ?? 0;
    };
    time = Date.parse('2026-01-06T00:30+08:00');
    const early = rankedCount();
    time += 20 * HOUR * 1000;
    expect(early).toBeLessThan(rankedCount());
  });
});

describe('boss of the week', () => {
  test("can only be fought by guild members, and ranks guilds by their members' total damage", () => {
    const [ann, bob] = players;
    const damages = players.map((player) => fightWeeklyBoss(player).info!.maxHurt!);
    const { key = 0, guildBaseInfo } = ownRankOf(ann, Ranking.RankingTypeGuildServerBossHurt)!;
    expect([guildBaseInfo?.id, key >= damages[0] + damages[1]]).toEqual([8, true]);
    bob.ask(QuitGuild_Guild_C2S, {});
    expect(fightWeeklyBoss(bob).err).toBe(BossError.NoGuild);
    expect(ownRankOf(ann, Ranking.RankingTypeGuildServerBossHurt)?.key).toBe(key - damages[1]);
  });

  test('allows three tries a day, sells more for diamonds, and charges a repeated purchase once', () => {
    const [ann] = players;
    for (let i = 0; i < 3; i++) expect(fightWeeklyBoss(ann).err ?? 0).toBe(0);
    expect(fightWeeklyBoss(ann).err).toBe(BossError.NoTriesLeft);
    const buy = (done: number, num = 1) =>
      ann.ask(ServerBossProto.BuyTimes_ServerBoss_C2S, { num, done }) as ServerBossProto.BuyTimesR_ServerBoss_S2C;
    const [first, again] = [buy(0), buy(0)];
    expect([first.clientCost?.money?.[0]?.num, first.info?.times]).toEqual([50, 1]);
    expect(again.err).toBe(ShopError.Changed);
    expect(buy(1, 0).err).toBe(ErrorCode.DamagedRequest);
    time += DAY * 1000;
    expect(fightWeeklyBoss(ann).info?.times).toBe(2);
  });

  test('ranks players, and pays players and guilds once at the end of the week, even if the server was off', () => {
    const [ann, bob] = players;
    const [annResult, bobResult] = [fightWeeklyBoss(ann), fightWeeklyBoss(bob)];
    const ownRanks = players.map((player) => ownRankOf(player, Ranking.RankingTypePlayerServerBossHurt)!);
    expect(ownRanks.map(({ key }) => key)).toEqual([annResult.info?.maxHurt, bobResult.info?.maxHurt]);
    expect(ownRanks[0].rank! < ownRanks[1].rank!).toBe((annResult.info!.maxHurt ?? 0) > (bobResult.info!.maxHurt ?? 0));

    // The server is off when the week ends, and during another week in which no player fights.
    const end = nextWeek(time / 1000);
    time = (end + 8 * DAY) * 1000;
    for (const player of players) {
      const { mails } = player.ask(GetMailList_Mail_C2S, {}) as GetMailListR_Mail_S2C;
      const rankingMails = Array.from(mails ?? []).filter(({ key }) => key === 9 || key === 10);
      // One mail for the player's own rank, and one for that of the guild.
      expect(rankingMails.map(({ key }) => key).sort()).toEqual([10, 9]);
      for (const { propertys, attachs } of rankingMails)
        expect([JSON.parse(propertys!)[0] > 0, JSON.parse(attachs!).length]).toEqual([true, 1]);
    }
    const info = ann.ask(
      ServerBossProto.GetServerBossInfo_ServerBoss_C2S,
      {},
    ) as ServerBossProto.GetServerBossInfoR_ServerBoss_S2C;
    expect([info.info?.maxHurt ?? 0, info.bossInfo?.code]).toEqual([0, serverBossOfWeek(weekOf(time / 1000))]);
  });
});
