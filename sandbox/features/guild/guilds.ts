import {
  type EGuildActionLogType_Guild_Enum as Log,
  EGuildPositionType_Guild_Enum as Position,
} from '#proxy/GuildProto';
import { Refusal } from '#sandbox/core/ErrorCode';
import type { Player } from '#sandbox/core/Player';
import { records } from '#sandbox/core/records';
import { statePart, worldPart } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { GuildError } from '#sandbox/refusals/guild';
import { homeOf, madeGuild, madeGuildIds } from './madeGuilds';

export interface Guild {
  id: number;
  name: string;
  /** Pictures of the flag: its ground and its emblem. */
  icon: string;
  avatar: string;
  notice: string;
  inviteContent: string;
  agreeAll: boolean;
  requireFightCap: number;
  level: number;
  /** Within the level. */
  exp: number;
  /** The members are kept here alone. */
  members: Record<number, Position>;
  applicants: number[];
  /** When it last called for members. */
  calledDt: number;
  logs: { dt: number; playerId: number; logType: Log }[];
  /** The last boss that the guild has beaten. */
  killedId: number;
  /** The experience of its last days, by their number. */
  earned: Record<number, number>;
  /** How many of their deeds the made members have done on the day that was last looked at. */
  madeDay: number;
  madeDeeds: Record<number, number>;
}

const guilds = records(
  'guild',
  (): Guild => ({
    id: 0,
    name: '',
    icon: '',
    avatar: '',
    notice: '',
    inviteContent: '',
    agreeAll: false,
    requireFightCap: 0,
    level: 1,
    exp: 0,
    members: {},
    applicants: [],
    calledDt: 0,
    logs: [],
    killedId: 0,
    earned: {},
    madeDay: 0,
    madeDeeds: {},
  }),
);

/** Those that were there from the start have small ones. */
const numbers = worldPart('guildNumbers', () => ({ last: 1000 }));

/** Where a player belongs, and where he would like to. */
export const belonging = statePart('guild', ({ id }) => ({
  guildId: homeOf(id),
  lastQuitDt: 0,
  applications: [] as number[],
  /** Today. */
  signIns: 0,
}));

/** One that nobody plays in comes from its number and the date, and isn't stored. */
export const findGuild = (world: World, id: number): Guild | undefined =>
  guilds.find(world, id) ?? madeGuild(world, id);

/** For whoever changes it. */
export function openGuild(world: World, id = 0): Guild {
  const stored = guilds.find(world, id);
  if (stored) return stored;
  const made = madeGuild(world, id);
  if (!made) throw new Refusal(GuildError.NoSuchGuild);
  return guilds.put(world, id, structuredClone(made));
}

export const putGuild = (world: World, guild: Partial<Guild> & { id: number }): Guild =>
  guilds.put(world, guild.id, guild);

export const removeGuild = (world: World, { id }: Guild): void => guilds.remove(world, id);

/** No number comes twice: old ones may still be named by applications and links. */
export const newGuildId = (world: World): number => ++numbers(world).last;

const idsOf = (world: World): readonly number[] => [
  ...new Set([...madeGuildIds, ...guilds.all(world).map(({ id }) => id)]),
];

export const allGuilds = (world: World): readonly Guild[] => idsOf(world).map((id) => findGuild(world, id)!);

export const guildOf = (player: Player): Guild | undefined => {
  const { guildId } = belonging(player);
  return guildId ? findGuild(player.world, guildId) : undefined;
};

/** For requests that only members make. */
export function ownGuild(player: Player): Guild {
  const { guildId } = belonging(player);
  if (!guildId) throw new Refusal(GuildError.NoGuild);
  return openGuild(player.world, guildId);
}

export const positionIn = ({ members }: Guild, playerId: number): Position =>
  members[playerId] ?? Position.EGuildPositionTypeNone;

export const memberIds = ({ members }: Guild): readonly number[] => Object.keys(members).map(Number);

export const membersOf = (world: World, guild: Guild): readonly Player[] =>
  memberIds(guild).map((id) => world.findPlayer(id));

/** 0 for none. */
export const leaderOf = (guild: Guild): number =>
  memberIds(guild).find((id) => guild.members[id] === Position.EGuildPositionTypePresident) ?? 0;
