import { GuildRandomNameLO } from '#config/tables/guild';
import { List } from '#extension/collection/List';
import { GuildModule } from './GuildModule';

/** Maximum number of draws to find a name that no known guild has. */
const TRIES = 30;

/**
 * Returns a random guild name. Some table rows hold only one half of a name; without both halves the result is empty.
 */
export function randomGuildName(): string {
  const taken = new Set(GuildModule.Ins.guildInfo.map(({ name }) => name));
  let found = draw();
  for (let tries = 1; tries < TRIES && taken.has(found); tries++) found = draw();
  return found;
}

function draw(): string {
  const [adjective, noun] = [randomPart('adjective'), randomPart('noun')];
  return adjective && noun ? adjective + noun : '';
}

function randomPart(part: 'adjective' | 'noun'): string | undefined {
  const words = GuildRandomNameLO.store.getValues().map((row) => row[part]);
  return new List(...words.filter(Boolean)).getRandom();
}
