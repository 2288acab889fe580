import { ConstLO } from '../tables/constant';
import { GuildLevelUpgradeLO } from '../tables/guild';

/** Whoever would like to join. */
interface Applicant {
  readonly now: number;
  /** Epoch seconds; 0 for who never left a guild. */
  readonly lastQuitGuildDt: number;
  readonly fightCap: number;
}

/** As lists of guilds tell of one. */
interface Open {
  readonly level?: number;
  readonly num?: number;
  readonly requireInfo?: { readonly requireFightCap?: number };
}

export const HURDLES = {
  Full: '人数已满',
  TooWeak: '您的战力不符合需求',
} as const;

export const mostMembers = ({ level = 1 }: Open): number => GuildLevelUpgradeLO.get(level)?.mLimit ?? 0;

export const isFull = (guild: Open): boolean => (guild.num ?? 0) >= mostMembers(guild);

/** Seconds after leaving a guild in which no other one takes the player. */
export const quitPause = (): number => ConstLO.value('QuitGuildTimeLimit') ?? 0;

/** What keeps somebody from joining a guild: the first thing that does. */
export function hurdleTo(
  guild: Open,
  { now, lastQuitGuildDt, fightCap }: Applicant,
): 'TooEarly' | keyof typeof HURDLES | undefined {
  if (lastQuitGuildDt > 0 && now <= lastQuitGuildDt + quitPause()) return 'TooEarly';
  if (isFull(guild)) return 'Full';
  if ((guild.requireInfo?.requireFightCap ?? 0) > fightCap) return 'TooWeak';
  return undefined;
}
