import { GuildRandomNameLO } from '#config/tables/guild';

/** For who can't think of one. */
export function randomGuildName(): string {
  const rows = GuildRandomNameLO.store.getValues();
  return `${rows.getRandom()?.adjective ?? ''}${rows.getRandom()?.noun ?? ''}`;
}
