import { ConstLO } from '../tables/constant';

/** A guild that wants to take part in the league. */
interface Applicant {
  readonly num?: number;
  readonly fightCap?: number;
  /** Experience that the members earned for the guild in the last seven days. */
  readonly active?: number;
}

/**
 * Returns the conditions for taking part in the league. Each condition is a pair: the guild's value and the required
 * minimum. `active` is undefined while its value is unknown.
 */
export const getLeagueRequirements = ({ num = 0, fightCap = 0, active }: Applicant) =>
  [
    [num, ConstLO.value('GuildWarEnrollMemberNum') ?? 0],
    [fightCap, ConstLO.value('GuildWarEnrollFightCapNum') ?? 0],
    [active, ConstLO.value('GuildWarEnrollActiveNum') ?? 0],
  ] as const;

export const canJoinLeague = (guild: Applicant): boolean =>
  getLeagueRequirements(guild).every(([value = 0, needed]) => value >= needed);
