import { GuildRandomNameLO } from '#config/tables/guild';
import { List } from '#extension/collection/List';

/** For who can't think of one. Some rows hold only one part of a name. */
export const randomGuildName = (): string => `${randomPart('adjective')}${randomPart('noun')}`;

function randomPart(part: 'adjective' | 'noun'): string {
  const words = GuildRandomNameLO.store.getValues().map((row) => row[part]);
  return new List(...words.filter(Boolean)).getRandom() ?? '';
}
