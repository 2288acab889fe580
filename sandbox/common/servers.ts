/**
 * Servers that the player can choose. `list` is the name of the server list that contains the server. In fact, this one
 * game server runs all of them, and separates the players by server number.
 */
export const SERVERS = (['荆棘谷', '荆棘谷', '荆棘谷', '月牙湾', '月牙湾'] as const).map((list, i) => ({
  list,
  area: i + 1,
  name: `${list}${i + 1}服`,
}));
