import { GashaponType_Common_Enum } from '#proxy/CommonProto';
import { dayOf } from '../day';
import type { Player } from '../Player';
import { statePart } from '../State';

const FREE_DRAWS_A_DAY = 1;

const state = statePart('gashapon', () => ({ freeDrawDay: 0 }));

export function pools(player: Player) {
  const hasFreeDraw = state(player).freeDrawDay < dayOf(player.now);
  return { infos: [{ type: GashaponType_Common_Enum.High, freeTimes: hasFreeDraw ? FREE_DRAWS_A_DAY : 0 }] };
}
