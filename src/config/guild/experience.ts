import { GuildLevelUpgradeLO } from '../tables/guild';

/** Experience that a guild gains when a member signs in or fights the boss. */
export const GUILD_EXP = { signIn: 50, strike: 20 } as const;

/** Returns the guild's level and experience after a gain of `gained` experience. */
export function addGuildExp(guild: { readonly level: number; readonly exp: number }, gained: number) {
  let { level, exp } = guild;
  exp += gained;
  for (let row = GuildLevelUpgradeLO.get(level); row && exp >= row.exp; row = GuildLevelUpgradeLO.get(level)) {
    if (!GuildLevelUpgradeLO.get(level + 1)) break;
    exp -= row.exp;
    level++;
  }
  return { level, exp };
}
