import { tableRows } from '#config/AssetWriter';
import { SLOTS_PER_COLOUR } from '#config/growth/gear/runes';
import { RuneLO, RuneSuitLO, RuneUnlockLO } from '#config/tables/magical';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { RUNE_LEVELS, RUNES, runeCode } from '../gear';
import { runeSuitSkill } from '../gearSkills';
import { gearAttributes, numbersUpTo } from '../growth';
import { item } from '../items';

/** Points that a rune adds to an attribute, by the rune's level. They grow along with the heroes. */
const POINTS = [0, 45, 85, 140, 220, 330];
/** Ten-thousandths that a rune adds to its other attribute. */
const shareOf = (attr: Attr, level: number) => (attr === Attr.CritHurt ? 250 : 100) * (1 + level);

/** Number of runes of one colour for the colour's skill. All of them must have the skill's level or a higher one. */
const SUIT_SIZE = 4;

/**
 * Kind of fragments that remain of a rune, by its level. Three runes leave enough fragments for a rune of the next
 * level.
 */
const SHARDS = ['runeShard2', 'runeShard2', 'runeShard3', 'runeShard4', 'runeShard5', 'runeShard5'] as const;

const FIRST_STAGE = 28;

export default [
  tableRows(
    RuneLO,
    RUNES.flatMap(({ icon, name, type, attr: [share, points] }, kind) =>
      numbersUpTo(RUNE_LEVELS).map((level) => ({
        code: runeCode(kind, level),
        name,
        icon,
        level,
        attr: [
          [share, shareOf(share, level)] as const,
          ...gearAttributes(POINTS[level]).filter(([attr]) => attr === points),
        ],
        type,
        remains: [item(SHARDS[level], 3)],
      })),
    ),
  ),
  tableRows(
    RuneSuitLO,
    numbersUpTo(RUNE_LEVELS).flatMap((level) =>
      [1, 2, 3].map((type) => ({
        level,
        suit: [[type, SUIT_SIZE]] as const,
        skill: [runeSuitSkill(type, level)],
      })),
    ),
  ),
  // Each boss opens one slot, with the colours in turn.
  tableRows(
    RuneUnlockLO,
    numbersUpTo(3 * SLOTS_PER_COLOUR).map((pos) => {
      const [color, place] = [Math.floor((pos - 1) / SLOTS_PER_COLOUR), (pos - 1) % SLOTS_PER_COLOUR];
      return { pos, condition: FIRST_STAGE + 4 * (3 * place + color) };
    }),
  ),
];
