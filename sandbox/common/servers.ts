/** By the lists that show them. All of them are the one game server, which keeps their players apart by their numbers. */
export const SERVERS = (['荆棘谷', '荆棘谷', '荆棘谷', '月牙湾', '月牙湾'] as const).map((list, i) => ({
  ...{ list, area: i + 1 },
  name: `${list}${i + 1}服`,
}));
