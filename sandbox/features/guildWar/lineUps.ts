import { mayManage } from '#config/guild/positions';
import { ConstLO } from '#config/tables/constant';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { aboutNum, ROUTE_NAMES, ROUTE_PLACES, ROUTES } from '#rules/guildWar/routes';
import { roundAt, startOf } from '#rules/guildWar/schedule';
import { isMade, luckOf } from '#sandbox/core/origins';
import type { World } from '#sandbox/core/World';
import { say } from '../chat/say';
import { findGuild, type Guild, memberIds, membersOf, positionIn } from '../guild/guilds';
import { cycleAt } from './calendar';
import { isPlayed, league } from './league';
import { type Entry, opponentOf, type Round } from './rounds';
import { tellWar } from './tell';

/** Made members have all enrolled after this part of the time for it; later their leader looks for himself. */
const ENROLLED_BY = 0.6;
const ROCKET_AFTER = 0.7;

const onRoute = (entries: readonly Entry[], route: number): number =>
  entries.filter((entry) => entry.route === route).length;

/** Where the fewest stand; nothing when all places are taken. */
export function emptiestRoute(entries: readonly Entry[]): number | undefined {
  const [route] = [...ROUTES].sort((a, b) => onRoute(entries, a) - onRoute(entries, b));
  return onRoute(entries, route) < ROUTE_PLACES ? route : undefined;
}

export const isFull = (entries: readonly Entry[], route: number): boolean => onRoute(entries, route) >= ROUTE_PLACES;

/** The weakest fight first, unless a leader has sent somebody forward. */
export const inLine = <T extends Pick<Entry, 'movedDt'>>(all: readonly T[], strengthOf: (one: T) => number): T[] =>
  [...all].sort((a, b) => (b.movedDt ?? 0) - (a.movedDt ?? 0) || strengthOf(a) - strengthOf(b));

/** How far the time to enrol has gone, from 0 to 1. */
function progressOf(world: World): number {
  const round = roundAt(cycleAt(world, world.now), world.now)!;
  const [first, last] = [Status.Adjust, Status.LockTeam].map((phase) => startOf(round, phase));
  return (world.now - first) / (last - first);
}

/** Who has enrolled by now. Made members come one by one. */
export function entriesOf(world: World, round: Round, guild: Guild): Entry[] {
  round.entries[guild.id] ??= [];
  const entries = round.entries[guild.id];
  if (!isPlayed(guild)) return entries;
  const progress = progressOf(world);
  for (const id of memberIds(guild).filter(isMade)) {
    if (entries.some((entry) => entry.id === id)) continue;
    const route = emptiestRoute(entries);
    const comesAt = ENROLLED_BY * luckOf(id, round.startDt, 'guildWarEnrol').next();
    if (route && comesAt <= progress) entries.push({ id, route });
  }
  return entries;
}

/** A made leader sends up a rocket when nobody else has, and tells what it shows. */
export function lookAhead(world: World, round: Round, guild: Guild): void {
  const leaderId = memberIds(guild).find((id) => isMade(id) && mayManage(positionIn(guild, id)));
  if (!leaderId || round.lit[guild.id] || progressOf(world) < ROCKET_AFTER || !hasRocket(world, guild)) return;
  const index = ROUTES[luckOf(leaderId, round.startDt, 'guildWarRocket').below(ROUTES.length)];
  fireRocket(world, round, guild, index);
  const channel = { key: `guild-${guild.id}`, players: membersOf(world, guild) };
  const text = `照明火箭看到对手${ROUTE_NAMES[index]}大约有${aboutNum(round.lit[guild.id].num)}人，大家看看要不要换线！`;
  say(world.findPlayer(leaderId), Channel.EChatChannelTypeGuild, channel, text);
}

export const hasRocket = (world: World, guild: Guild): boolean =>
  (league(world).rockets[guild.id] ?? 0) < (ConstLO.value('GuildWarRocketTime') ?? 0);

/** Lights a route of the opponent. */
export function fireRocket(world: World, round: Round, guild: Guild, index: number): void {
  const { rockets } = league(world);
  rockets[guild.id] = (rockets[guild.id] ?? 0) + 1;
  round.lit[guild.id] = { index, num: enemiesOn(world, round, guild, index) };
  tellWar(world, guild.id);
}

function enemiesOn(world: World, round: Round, guild: Guild, route: number): number {
  const enemy = findGuild(world, opponentOf(round, guild.id));
  if (!enemy) return 0;
  if (isPlayed(enemy)) return onRoute(entriesOf(world, round, enemy), route);
  return shares(round, enemy, entriesOf(world, round, guild).length)[route - 1];
}

/**
 * How a made guild spreads so many members: never evenly, or nobody would need to look. It has planned that from the start.
 */
export function shares({ startDt }: Round, { id }: Guild, num: number): number[] {
  const luck = luckOf(id, startDt, 'guildWarShares');
  const weights = [0.5, 0.3, 0.2].map((weight) => ({ weight, order: luck.next() })).sort((a, b) => a.order - b.order);
  const counts = weights.map(({ weight }) => Math.min(ROUTE_PLACES, Math.floor(weight * num)));
  for (let left = num - counts.reduce((sum, each) => sum + each, 0); left > 0; left--) {
    const free = ROUTES.map((route) => route - 1).filter((i) => counts[i] < ROUTE_PLACES);
    if (!free.length) break;
    counts[free.reduce((best, i) => (weights[i].weight > weights[best].weight ? i : best))]++;
  }
  return counts;
}
