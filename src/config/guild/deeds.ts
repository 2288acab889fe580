import { GuildLevelUpgradeLO } from '../tables/guild';

/** What a deed adds to the guild's experience. */
export const GUILD_EXP = { signIn: 50, strike: 20 } as const;

/** Level and experience within it, after some more. */
export function grow(guild: { readonly level: number; readonly exp: number }, gained: number) {
  let { level, exp } = guild;
  exp += gained;
  for (let row = GuildLevelUpgradeLO.get(level); row && exp >= row.exp; row = GuildLevelUpgradeLO.get(level)) {
    if (!GuildLevelUpgradeLO.get(level + 1)) break;
    exp -= row.exp;
    level++;
  }
  return { level, exp };
}
