/**
 * Servers that the player can choose, with the name of the list that contains each. All of them are this one game
 * server, which separates their players by server number.
 */
export const SERVERS = (['荆棘谷', '荆棘谷', '荆棘谷', '月牙湾', '月牙湾'] as const).map((list, i) => ({
  list,
  area: i + 1,
  name: `${list}${i + 1}服`,
}));
