import { HeroLO } from '#config/tables/hero';
import { AvatarLO } from '#config/tables/item';
import { NUMBER_UNITS } from '#define/NumberUnits';
import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { DirectionType } from '../behaviorTree/DirectionType';
import {
  BATTLE_ENTITY_POS,
  BATTLE_ENTITY_POS_CANYON,
  BATTLE_ENTITY_POS_HANGUP,
  BATTLE_TORCH_ENTITY_POS,
  type PositionsBySlot,
} from './positions';

const POSITIONS_BY_BATTLE_TYPE: { readonly [type in EBattleType_Battle_Enum]?: PositionsBySlot } = {
  [EBattleType_Battle_Enum.EBattleTypeHangUpSystem]: BATTLE_ENTITY_POS_HANGUP,
  [EBattleType_Battle_Enum.EBattleTypeCanyon]: BATTLE_ENTITY_POS_CANYON,
};

/**
 * Decodes the four-digit ids of units. The first digit is the side, and the last two are the slot: 1 to 10 for heroes,
 * 96 for their leader, 97 and 99 for torches, 98 for the special unit of the canyon, 0 for the middle of the side. The
 * second digit is 1 if the client created the id.
 */
export class BattleUtils {
  /** Returns 1 for the attacking side on the left, 2 for the defending side. */
  static GetCampByID(entityId: number): number {
    return Math.floor(entityId / 1000);
  }

  static getPosTagByID(entityId: number): number {
    return entityId % 100;
  }

  static getDirectionByID(entityId: number): DirectionType {
    return BattleUtils.GetCampByID(entityId) === 1 ? DirectionType.Front : DirectionType.Back;
  }

  static GetPosByID(entityId: number, battleType: EBattleType_Battle_Enum, out?: Vec3): Vec3 {
    const slot = BattleUtils.getPosTagByID(entityId);
    const isTorch = slot === 97 || slot === 99;
    const positions = isTorch ? BATTLE_TORCH_ENTITY_POS : (POSITIONS_BY_BATTLE_TYPE[battleType] ?? BATTLE_ENTITY_POS);
    const [x, y] = positions[`${BattleUtils.GetCampByID(entityId)}${slot}`] ?? positions[0];
    return PosUtils.Ins.implXYZ(x, y, 0, out);
  }

  static getHeroCfg(code: number): HeroLO | undefined {
    return HeroLO.get(code);
  }

  /** Returns the art of a unit. If the unit wears a skin, returns the art of the skin. */
  static getAvatarCfg(code: number, dermaCode = 0): AvatarLO | undefined {
    return AvatarLO.get(dermaCode || (HeroLO.get(code)?.avatarCode ?? 0));
  }

  /**
   * Formats life or damage: whole numbers up to 9999, then one decimal with a unit, such as 386.2万. Further decimals
   * are cut off, not rounded.
   */
  static dealNumDisplay(value: number): string {
    const unit = NUMBER_UNITS.find(({ size }) => Math.abs(value) >= size);
    return unit ? `${Math.trunc((value * 10) / unit.size) / 10}${unit.name}` : String(Math.trunc(value));
  }
}
