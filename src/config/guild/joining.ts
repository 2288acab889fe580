import { ConstLO } from '../tables/constant';
import { GuildLevelUpgradeLO } from '../tables/guild';

/** A player who wants to join a guild. */
interface Applicant {
  readonly now: number;
  /** Time when the player last left a guild, in epoch seconds; 0 if never. */
  readonly lastQuitGuildDt: number;
  readonly fightCap: number;
}

/** Fields of a guild that decide whether a player can join. */
interface JoinableGuild {
  readonly level?: number;
  readonly num?: number;
  readonly requireInfo?: { readonly requireFightCap?: number };
}

export const JOIN_ERRORS = {
  Full: '人数已满',
  TooWeak: '您的战力不符合需求',
} as const;

export const getMaxMembers = ({ level = 1 }: JoinableGuild): number => GuildLevelUpgradeLO.get(level)?.mLimit ?? 0;

export const isGuildFull = (guild: JoinableGuild): boolean => (guild.num ?? 0) >= getMaxMembers(guild);

/** Returns the time that a player must wait after leaving a guild before joining another one, in seconds. */
export const getRejoinCooldown = (): number => ConstLO.value('QuitGuildTimeLimit') ?? 0;

/** Returns the first reason why the player can't join the guild. */
export function getJoinError(
  guild: JoinableGuild,
  { now, lastQuitGuildDt, fightCap }: Applicant,
): 'TooEarly' | keyof typeof JOIN_ERRORS | undefined {
  if (lastQuitGuildDt > 0 && now <= lastQuitGuildDt + getRejoinCooldown()) return 'TooEarly';
  if (isGuildFull(guild)) return 'Full';
  if ((guild.requireInfo?.requireFightCap ?? 0) > fightCap) return 'TooWeak';
  return undefined;
}
