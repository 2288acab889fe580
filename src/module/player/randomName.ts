import { NameLO } from '#config/tables/item';

/** Returns a random combination of an adjective and a noun from the name table. */
export function randomName(): string {
  const rows = NameLO.store.getValues();
  return `${rows.getRandom()?.adjective ?? ''}${rows.getRandom()?.noun ?? ''}`;
}
