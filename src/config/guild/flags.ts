import { GuildAvatarLO, GuildIconLO } from '../tables/guild';

/** A cloth or an emblem. */
export type FlagPart = GuildIconLO | GuildAvatarLO;

/** What isn't says how it is won. */
export const isFree = ({ condition }: FlagPart): boolean => !condition;

export const clothOf = (icon = ''): GuildIconLO | undefined => GuildIconLO.store.find((row) => row.icon === icon);

export const emblemOf = (avatar = ''): GuildAvatarLO | undefined =>
  GuildAvatarLO.store.find((row) => row.avatar === avatar);

export const pictureOf = (part: FlagPart): string => ('icon' in part ? part.icon : part.avatar);
