import {
  GUILD_BOSS_ROUNDS,
  getChallengesPerDay,
  getGuildBossAction,
  getGuildBossCreep,
  guildBossLifeOf,
} from '#config/guild/boss';
import { GUILD_EXP } from '#config/guild/experience';
import { GuildTranscriptLO, GuildTranscriptRankingLO } from '#config/tables/guild';
import {
  EBattleResult_Battle_Enum as Result,
  SBattleInfoP_Battle_S2C,
  EBattleType_Battle_Enum as Type,
} from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import * as GuildTranscriptProto from '#proxy/GuildTranscriptProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { chargeDailyPurchase } from '#sandbox/common/chargeDailyPurchase';
import { countProgress } from '#sandbox/common/taskProgress';
import { grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { type ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { records } from '#sandbox/core/records';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { seededRandom } from '#sandbox/core/robots';
import { playerState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { GuildError } from '#sandbox/errors/guild';
import { simulateTeamFight } from '../battle/fights';
import { teamWithLeader } from '../battle/teams';
import { createBossTeam } from '../bosses/fightBoss';
import { sendMail } from '../mail';
import { baseInfoOf } from '../player/baseInfo';
import { earnGuildExp } from './experience';
import { type Guild, membersOf, requireOwnGuild } from './guilds';
import { pushGuildDetail } from './pushes';
import { addDailyRobotAction, runMissedRobotActions } from './robotActions';

/** Damage that players have done to a guild boss, by player id. Records of beaten bosses no longer change. */
const bossRecords = records('guildBoss', () => ({ hurts: {} as Record<number, number> }));

const bossKeyOf = (guild: Guild, id: number) => `${guild.id}-${id}`;

/**
 * Tries that the player has used and bought today. They don't depend on the guild, so changing guilds doesn't restore
 * them.
 */
const dailyTriesOf = playerState('guildBoss', () => ({ used: 0, bought: 0 }));
onPlayerEvent('dayReset', (player) => void Object.assign(dailyTriesOf(player), { used: 0, bought: 0 }));

const damageByPlayerOf = (world: World, guild: Guild, id = guild.killedId + 1): Readonly<Record<number, number>> =>
  bossRecords.find(world, bossKeyOf(guild, id))?.hurts ?? {};

const bossLifeLeft = (world: World, guild: Guild): number =>
  Object.values(damageByPlayerOf(world, guild)).reduce(
    (life, playerDamage) => life - playerDamage,
    guildBossLifeOf(guild.killedId + 1),
  );

function toBossRecord(world: World, guild: Guild, id = guild.killedId + 1) {
  const damageRanking = Object.entries(damageByPlayerOf(world, guild, id)).sort(([, a], [, b]) => b - a);
  return {
    id,
    life: id > guild.killedId ? bossLifeLeft(world, guild) : 0,
    lifeMax: guildBossLifeOf(id),
    ranks: damageRanking.map(([playerId, key], i) => ({
      rank: i + 1,
      key,
      playerBaseInfo: baseInfoOf(world.findPlayer(Number(playerId))),
    })),
  };
}

function triesInfoOf(player: Player, { killedId }: Guild) {
  const { used, bought } = dailyTriesOf(player);
  return { killedId, num: Math.max(0, getChallengesPerDay()[0] + bought - used), purchasedNum: bought };
}

const pushBoss = (world: World, guild: Guild, receivers = membersOf(world, guild)): void =>
  world.push(receivers, GuildTranscriptProto.GuildTranscriptBossP_GuildTranscript_S2C, {
    killedId: guild.killedId,
    boss: toBossRecord(world, guild),
  });

export function addBossTries(player: Player, num: number): void {
  const guild = requireOwnGuild(player);
  dailyTriesOf(player).used -= num;
  player.push(GuildTranscriptProto.GetGuildTranscriptInfoR_GuildTranscript_S2C, {
    info: triesInfoOf(player, guild),
    boss: toBossRecord(player.world, guild),
  });
}

const ERRORS_BY_ACTION: { readonly [step in ReturnType<typeof getGuildBossAction>]?: ErrorCode } = {
  over: GuildError.BossBeaten,
  spent: GuildError.NoTriesLeft,
};

handleRequests(GuildTranscriptProto, {
  GetGuildTranscriptInfo({ player, world }) {
    const guild = requireOwnGuild(player);
    runMissedRobotActions(world, guild);
    return { info: triesInfoOf(player, guild), boss: toBossRecord(world, guild) };
  },

  GetGuildTranscriptBoss: ({ player, world }, { id = 0 }) => ({
    boss: toBossRecord(world, requireOwnGuild(player), id),
  }),

  ChallengeGuildTranscript({ player, world }, { id = 0, num = 0, done }) {
    const guild = requireOwnGuild(player);
    runMissedRobotActions(world, guild);
    const row = GuildTranscriptLO.get(id);
    if (!row || id !== guild.killedId + 1) throw new RequestError(GuildError.BossBeaten);
    const currentAction = getGuildBossAction(guild.killedId, triesInfoOf(player, guild));
    // The request must fit the player's state: a purchase is refused while free tries are left, and a free try is
    // refused when a new one has to be bought.
    if (currentAction !== (num ? 'buy' : 'fight'))
      throw new RequestError(ERRORS_BY_ACTION[currentAction] ?? GuildError.TriesChanged);
    const dailyTries = dailyTriesOf(player);
    const offer = { moduleId: Module.GuildTranscript, bought: dailyTries.bought };
    const clientCost = num ? chargeDailyPurchase(player, offer, { num: 1, done }) : undefined;
    if (num) dailyTries.bought++;
    dailyTries.used++;
    countProgress(player, TaskSubType.GuildTranscriptTimes);
    const life = bossLifeLeft(world, guild);
    const boss = createBossTeam(player, getGuildBossCreep(row), life);
    const teams = [teamWithLeader(player, Module.GuildTranscript), boss] as const;
    const record = simulateTeamFight(world, Type.EBattleTypeGuildTranscript, teams, GUILD_BOSS_ROUNDS);
    // The damage is the life that the boss has lost between the start and the end of the fight. Life that the boss has
    // lost and healed again doesn't count.
    const unitResults = Array.from(record.entityResults ?? []);
    const remainingLife = unitResults.find(({ entityId }) => entityId === boss.entities[0].entityId)?.life ?? 0;
    const damage = life - Math.max(0, remainingLife);
    const result = damage > 0 ? Result.EBattleResultWin : record.result;
    player.push(SBattleInfoP_Battle_S2C, { ...record, result });
    damageBoss(guild, player, damage);
    pushGuildDetail(world, guild);
    pushBoss(
      world,
      guild,
      membersOf(world, guild).filter((member) => member !== player),
    );
    const clientReward = grant(player, row.challengeRewards?.triples ?? []);
    return { info: triesInfoOf(player, guild), boss: toBossRecord(world, guild), clientReward, clientCost };
  },
});

function damageBoss(guild: Guild, player: Player, damage: number, time = player.now): void {
  const { world } = player;
  const id = guild.killedId + 1;
  if (!GuildTranscriptLO.get(id)) return;
  const life = bossLifeLeft(world, guild);
  const damageByPlayer = { ...damageByPlayerOf(world, guild) };
  damageByPlayer[player.id] = (damageByPlayer[player.id] ?? 0) + Math.min(damage, life);
  bossRecords.put(world, bossKeyOf(guild, id), { hurts: damageByPlayer });
  if (damage >= life) defeatBoss(world, guild);
  earnGuildExp(guild, GUILD_EXP.strike, time);
}

/** Marks the boss as beaten. Pays all who have fought it, and the best ones an additional reward. */
function defeatBoss(world: World, guild: Guild): void {
  const { id, ranks } = toBossRecord(world, guild);
  guild.killedId = id;
  const reward = GuildTranscriptLO.get(id)?.killRewards?.triples ?? [];
  for (const { rank, playerBaseInfo } of ranks) {
    const player = world.findPlayer(playerBaseInfo.playerId);
    if (player.isRobot) continue;
    sendMail(player, { key: Mail.EMailTypeGuildKillReward, propertys: [id], attachs: reward, days: 15 });
    const rankTier = GuildTranscriptRankingLO.store.find(
      ({ rankUpper, rankLower }) => rankUpper <= rank && rank <= rankLower,
    );
    if (rankTier)
      sendMail(player, {
        key: Mail.EMailTypeGuildBossHurt,
        propertys: [id, rank],
        attachs: rankTier.rewards?.triples,
        days: 15,
      });
  }
}

const ROBOT_CHALLENGES_PER_DAY = 3;
/** Damage that a robot does to the boss per point of strength. Measured with real players. */
const DAMAGE_PER_STRENGTH = 4;

function simulateRobotHit(guild: Guild, member: Player, time: number): void {
  const randomFactor = 0.8 + 0.4 * seededRandom(member.id, time, 'guildBlow').next();
  damageBoss(guild, member, Math.round(DAMAGE_PER_STRENGTH * randomFactor * (baseInfoOf(member).fightCap ?? 0)), time);
}

addDailyRobotAction(ROBOT_CHALLENGES_PER_DAY, simulateRobotHit, (world, guild) => pushBoss(world, guild));
