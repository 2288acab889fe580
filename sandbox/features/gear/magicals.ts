import { type MagicalEntry, MagicalUtil, type StarPosition } from '#config/growth/gear/MagicalUtil';
import { MagicalLO } from '#config/tables/magical';
import { EEntityType_Common_Enum, MODULE_Common_Enum } from '#proxy/CommonProto';
import { PushMagicalListP_Magical_S2C } from '#proxy/MagicalProto';
import type { Amounts } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';
import { GearInventory, type GearPiece } from './GearInventory';
import { createRobotGear } from './robotGear';

export interface OwnedMagical extends GearPiece {
  level: number;
  exp: number;
  starLevel: number;
  entries: MagicalEntry[];
  positions: (Required<StarPosition> & { isShow: boolean })[];
  /**
   * Number of relics that were spent on this one, by their code. The player gets them back when this relic is reset.
   */
  eaten: Amounts;
  isEngraved: boolean;
  /** Whether the client shows the relic as locked. A locked relic can't be spent on others. */
  isLocked: boolean;
}

/** Highest number of stars that the player has ever given each relic, by code. */
export const magicalHistory = playerState('treasureHistory', (): Amounts => ({}));

export function recordMagical(player: Player, code: number, starLevel = 0): void {
  const history = magicalHistory(player);
  history[code] = Math.max(history[code] ?? 0, starLevel);
}

/** Minimum and maximum number of random attributes that a relic gets. */
const ENTRY_COUNT_RANGE = [2, 4] as const;

const randomInteger = (min: number, max: number) => min + Math.floor(Math.random() * (max - min + 1));

/** Draws the random attributes of a relic, without duplicates. */
function drawEntries(code: number): MagicalEntry[] {
  const pool = MagicalUtil.getEntryPool(code);
  return Array.from({ length: Math.min(pool.length, randomInteger(...ENTRY_COUNT_RANGE)) }, () => {
    const [{ type, min, max, skill }] = pool.splice(randomInteger(0, pool.length - 1), 1);
    return { type, value: randomInteger(min, max), skillId: skill };
  });
}

const createMagicalFields = (code: number, isAlone: boolean) => ({
  level: 1,
  exp: 0,
  starLevel: 0,
  eaten: {},
  isEngraved: false,
  isLocked: false,
  entries: isAlone ? drawEntries(code) : [],
  positions: MagicalUtil.getStartPositions(code).map((position) => ({ ...position, isShow: false })),
});

/** Inventory of relics. A relic that leaves its stack gets random attributes, which make it unique. */
export const magicals = new GearInventory<OwnedMagical>({
  type: EEntityType_Common_Enum.EEntityTypeMagical,
  name: 'magical',
  recordField: 'magicals',
  createFields: createMagicalFields,
  isUnchanged: ({ isLocked }) => !isLocked,
  isUnique: true,
  robotPiecesOf: (player) =>
    createRobotGear(player, MODULE_Common_Enum.Magical, (hero, index) => {
      const magicalRows = MagicalLO.store.getValues();
      const { code } = magicalRows[index % magicalRows.length];
      const level = Math.min(MagicalUtil.getMagicalMaxLevel(code), Math.ceil(hero.level / 5));
      return [{ ...createMagicalFields(code, false), code, level }];
    }),
  pushPieces: (client, magicalList) => client.push(PushMagicalListP_Magical_S2C, { magicalList }),
  onGain: (player, code) => recordMagical(player, code),
});
