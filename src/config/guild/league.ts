import { ConstLO } from '../tables/constant';

/** What is known of a guild. */
interface Applicant {
  readonly num?: number;
  readonly fightCap?: number;
  /** What its members have earned for it within a week. */
  readonly active?: number;
}

/** What the league asks for: how much of it a guild has, if that is known, and how much it needs. */
export const leagueNeeds = ({ num = 0, fightCap = 0, active }: Applicant) =>
  [
    [num, ConstLO.value('GuildWarEnrollMemberNum') ?? 0],
    [fightCap, ConstLO.value('GuildWarEnrollFightCapNum') ?? 0],
    [active, ConstLO.value('GuildWarEnrollActiveNum') ?? 0],
  ] as const;

export const mayPlayInLeague = (guild: Applicant): boolean =>
  leagueNeeds(guild).every(([value = 0, needed]) => value >= needed);
