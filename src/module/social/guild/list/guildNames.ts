/*
 * Joins two independent random draws, one adjective and one noun, into a suggested guild name.
 */
import { GuildRandomNameLO } from '#config/tables/guild';
import { List } from '#extension/collection/List';

/** Rows may hold only one of both. */
export function suggestName(): string {
  const rows = GuildRandomNameLO.store.getValues();
  // The fallback to an empty array makes flatMap skip rows without an adjective.
  const adjectives = new List(...rows.flatMap(({ adjective }) => adjective || []));
  const nouns = new List(...rows.flatMap(({ noun }) => noun || []));
  return `${adjectives.getRandom() ?? ''}${nouns.getRandom() ?? ''}`;
}
