/*
 * Answers the request for a player's equipment with the list from the player's state, which starts
 * empty and is only read here.
 */
import * as EquipProto from '#proxy/EquipProto';
import { feature } from '../Feature';
import type { Player } from '../Player';
import { statePart } from '../State';

interface Equip {
  uuid: string;
  code: number;
  level: number;
  sectionLevel: number;
  heroUuid: string;
}

const owned = statePart('equips', (): Equip[] => []);

export const equips = (player: Player) => ({ equipList: owned(player) });

feature(EquipProto, {
  GetEquipInfo: ({ player }) => equips(player),
});
