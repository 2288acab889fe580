import { GuildAvatarLO, GuildIconLO } from '../tables/guild';

/** Background or emblem of a guild flag. */
export type FlagPart = GuildIconLO | GuildAvatarLO;

/** Whether every guild can use the part. For other parts, `condition` says how to unlock them. */
export const isFreeFlagPart = ({ condition }: FlagPart): boolean => !condition;

export const flagBackgroundOf = (icon = ''): GuildIconLO | undefined =>
  GuildIconLO.store.find((row) => row.icon === icon);

export const flagEmblemOf = (avatar = ''): GuildAvatarLO | undefined =>
  GuildAvatarLO.store.find((row) => row.avatar === avatar);

export const getFlagPartPicture = (part: FlagPart): string => ('icon' in part ? part.icon : part.avatar);
