import { GuildRandomNameLO } from '#config/tables/guild';
import { List } from '#extension/collection/List';
import { GuildModule } from './GuildModule';

/** Maximum number of attempts to find a random name that no known guild has. */
const MAX_TRIES = 30;

/**
 * Returns a random guild name that consists of two halves. Returns an empty text if one of the halves is missing in the
 * tables.
 */
export function randomGuildName(): string {
  const takenNames = new Set(GuildModule.Ins.guildInfo.map(({ name }) => name));
  let candidate = drawName();
  for (let tries = 1; tries < MAX_TRIES && takenNames.has(candidate); tries++) candidate = drawName();
  return candidate;
}

function drawName(): string {
  const [adjective, noun] = [drawNamePart('adjective'), drawNamePart('noun')];
  return adjective && noun ? adjective + noun : '';
}

function drawNamePart(part: 'adjective' | 'noun'): string | undefined {
  const words = GuildRandomNameLO.store.getValues().map((row) => row[part]);
  return new List(...words.filter(Boolean)).getRandom();
}
