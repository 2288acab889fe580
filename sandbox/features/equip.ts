import * as EquipProto from '#proxy/EquipProto';
import { feature } from '../Feature';
import { type Player, statePart } from '../Player';

interface Equip {
  uuid: string;
  code: number;
  level: number;
  sectionLevel: number;
  heroUuid: string;
}

const owned = statePart('equips', (): Equip[] => []);

export const equips = (player: Player) => ({ equipList: owned(player) });

export const equip = feature(EquipProto, {
  GetEquipInfo: ({ player }) => equips(player),
});
