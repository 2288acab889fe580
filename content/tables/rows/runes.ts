import { tableRows } from '#config/AssetWriter';
import { SLOTS_PER_COLOUR } from '#config/growth/gear/runes';
import { RuneLO, RuneSuitLO, RuneUnlockLO } from '#config/tables/magical';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { RUNE_LEVELS, RUNES, runeCode } from '../gear';
import { runeSuitSkillId } from '../gearSkills';
import { gearAttributes, numbersUpTo } from '../growth';
import { item } from '../items';

/** Points that a rune adds to an attribute, by the rune's level. They keep up with the growing strength of heroes. */
const POINTS_BY_LEVEL = [0, 45, 85, 140, 220, 330];
/** Returns the bonus to a rune's second attribute, in ten-thousandths. */
const percentageBonus = (attr: Attr, level: number) => (attr === Attr.CritHurt ? 250 : 100) * (1 + level);

/**
 * Number of runes of one colour that a hero must wear to get the skill of that colour. All of these runes must have at
 * least the skill's level.
 */
const SUIT_SIZE = 4;

/**
 * Kind of fragments into which a rune breaks, by the rune's level. Three runes give enough fragments for a rune of the
 * next level.
 */
const FRAGMENTS_BY_LEVEL = [
  'runeShard2',
  'runeShard2',
  'runeShard3',
  'runeShard4',
  'runeShard5',
  'runeShard5',
] as const;

const FIRST_SLOT_STAGE = 28;

export default [
  tableRows(
    RuneLO,
    RUNES.flatMap(({ icon, name, type, attr: [percentageAttribute, pointAttribute] }, kind) =>
      numbersUpTo(RUNE_LEVELS).map((level) => ({
        code: runeCode(kind, level),
        name,
        icon,
        level,
        attr: [
          [percentageAttribute, percentageBonus(percentageAttribute, level)] as const,
          ...gearAttributes(POINTS_BY_LEVEL[level]).filter(([attr]) => attr === pointAttribute),
        ],
        type,
        remains: [item(FRAGMENTS_BY_LEVEL[level], 3)],
      })),
    ),
  ),
  tableRows(
    RuneSuitLO,
    numbersUpTo(RUNE_LEVELS).flatMap((level) =>
      [1, 2, 3].map((type) => ({
        level,
        suit: [[type, SUIT_SIZE]] as const,
        skill: [runeSuitSkillId(type, level)],
      })),
    ),
  ),
  // Conditions that unlock the slots for runes. Each boss opens one slot. The colours of the slots take turns.
  tableRows(
    RuneUnlockLO,
    numbersUpTo(3 * SLOTS_PER_COLOUR).map((pos) => {
      const [color, slotInColor] = [Math.floor((pos - 1) / SLOTS_PER_COLOUR), (pos - 1) % SLOTS_PER_COLOUR];
      return { pos, condition: FIRST_SLOT_STAGE + 4 * (3 * slotInColor + color) };
    }),
  ),
];
