import { GuildRandomNameLO } from '#config/tables/guild';
import { List } from '#extension/collection/List';
import { GuildModule } from './GuildModule';

/** So often it looks for one that no guild has, as far as the player knows. */
const TRIES = 30;

/** For who can't think of one. Some rows hold only one part of a name; without both parts there is none. */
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
