import { DECLARATIONS } from '#config/guild/declarations';
import { isFreeFlagPart } from '#config/guild/flags';
import { ConstLO } from '#config/tables/constant';
import { GuildAvatarLO, GuildIconLO, GuildLevelUpgradeLO, GuildRandomNameLO } from '#config/tables/guild';
import { UnlockLO } from '#config/tables/module';
import { dayOf } from '#define/days';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EGuildPositionType_Guild_Enum as Position } from '#proxy/GuildProto';
import { initialStateOf, robotIds } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';
import type { Guild } from './guilds';

interface RobotGuildPlan {
  readonly level: number;
  readonly members: number;
  /** Number of bosses that the guild has beaten. It needs some days for the next one. */
  readonly killed: number;
  readonly agreeAll?: boolean;
  readonly requireFightCap?: number;
}

/** The initial guilds, from the strongest players to new ones. The last guild is full. */
const ROBOT_GUILD_PLANS: readonly RobotGuildPlan[] = [
  { level: 8, members: 20, killed: 50, requireFightCap: 300_000 },
  { level: 7, members: 18, killed: 40, requireFightCap: 100_000 },
  { level: 6, members: 17, killed: 30 },
  { level: 6, members: 16, killed: 26 },
  { level: 5, members: 16, killed: 20 },
  { level: 5, members: 15, killed: 18 },
  { level: 4, members: 15, killed: 14 },
  { level: 4, members: 14, killed: 12, agreeAll: true },
  { level: 3, members: 14, killed: 9, agreeAll: true },
  { level: 3, members: 12, killed: 7, agreeAll: true },
  { level: 2, members: 11, killed: 4, agreeAll: true },
  { level: 2, members: 22, killed: 5 },
];

/** Positions of the first members: a leader, two vice leaders and three elders. */
const FIRST_POSITIONS = [
  Position.EGuildPositionTypePresident,
  ...Array<Position>(2).fill(Position.EGuildPositionTypeVicePresident),
  ...Array<Position>(3).fill(Position.EGuildPositionTypePresbyter),
];

/** Days in which a guild gains the experience for one level. */
const DAYS_PER_LEVEL = 30;
const INITIAL_ACTION_DAYS = 2;

/** Ids of the robots in each guild, the strongest first. */
let memberIdsByGuild: readonly (readonly number[])[] | undefined;

function assignRobotsToGuilds(): readonly (readonly number[])[] {
  const unlockStage = UnlockLO.get(Module.Guild)?.condition?.[1] ?? 0;
  const availableRobots = robotIds
    .map((id) => ({ id, stage: initialStateOf(id).stage }))
    .filter(({ stage }) => stage > unlockStage);
  availableRobots.sort((a, b) => b.stage - a.stage);
  return ROBOT_GUILD_PLANS.map(({ members }) => availableRobots.splice(0, members).map(({ id }) => id));
}

export const madeMembers = (guildId: number): readonly number[] => {
  memberIdsByGuild ??= assignRobotsToGuilds();
  return memberIdsByGuild[guildId - 1] ?? [];
};

export const madeGuildIds: readonly number[] = ROBOT_GUILD_PLANS.map((_, i) => i + 1);

/** Returns the id of the guild in which a robot is at first, or 0 if there is none. */
export const initialGuildOf = (playerId: number): number =>
  madeGuildIds.find((id) => madeMembers(id).includes(playerId)) ?? 0;

const guildCache = new Map<number, { day: number; guild: Guild }>();

/**
 * Returns a guild without real players. The caller must not change it. It is cached for a day, because the base info of
 * each player contains their guild.
 */
export function madeGuild({ now }: World, id: number): Guild | undefined {
  const plan = ROBOT_GUILD_PLANS[id - 1];
  const day = dayOf(now);
  const cached = guildCache.get(id);
  if (!plan || cached?.day === day) return cached?.guild;
  const guild = createRobotGuild(id, plan, day);
  guildCache.set(id, { day, guild });
  return guild;
}

function createRobotGuild(id: number, plan: RobotGuildPlan, day: number): Guild {
  const { level, killed: beatenBosses, agreeAll = false, requireFightCap = 0 } = plan;
  const names = GuildRandomNameLO.store.getValues();
  const clothes = GuildIconLO.store.getValues().filter(isFreeFlagPart);
  const emblems = GuildAvatarLO.store.getValues().filter(isFreeFlagPart);
  return {
    id,
    // Makes each name unique: when the adjectives start again, the nouns are shifted.
    name: `${names[id % names.length].adjective}${names[(3 * id + Math.floor(id / names.length)) % names.length].noun}`,
    icon: clothes[id % clothes.length].icon,
    avatar: emblems[id % emblems.length].avatar,
    notice: DECLARATIONS[id - 1],
    inviteContent: ConstLO.get('GuildDefaultInviteContent')?.constValue ?? '',
    agreeAll,
    requireFightCap,
    level,
    exp: Math.floor(((day % DAYS_PER_LEVEL) / DAYS_PER_LEVEL) * (GuildLevelUpgradeLO.get(level)?.exp ?? 0)),
    members: Object.fromEntries(
      madeMembers(id).map((playerId, i) => [playerId, FIRST_POSITIONS[i] ?? Position.EGuildPositionTypeOridinary]),
    ),
    applicants: [],
    calledDt: 0,
    logs: [],
    killedId: beatenBosses,
    earned: {},
    // The robots' actions of the last two days are carried out when the guild is stored.
    madeDay: day - INITIAL_ACTION_DAYS,
    madeDeeds: {},
  };
}
