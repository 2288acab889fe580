import { NameLO } from '#config/tables/item';

/** An adjective and a noun of the name table. */
export function randomName(): string {
  const rows = NameLO.store.getValues();
  return `${rows.getRandom()?.adjective ?? ''}${rows.getRandom()?.noun ?? ''}`;
}
