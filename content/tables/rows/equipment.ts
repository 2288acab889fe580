import { tableRows } from '#config/AssetWriter';
import { EquipLO, EquipSuitLO, EquipUpgradeCostsLO, EquipUpsectionCostsLO } from '#config/tables/equip';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { equipLevelPrice, gearAttributes, numbersUpTo, RANK_ENDS, TOP_LEVEL } from '../growth';
import { food, item } from '../items';

/** The four pieces of equipment, each with the attribute that it raises. */
const PIECES = [
  ['sword', '利剑', Attr.Atk],
  ['helmet', '头盔', Attr.Life],
  ['armor', '铠甲', Attr.Defence],
  ['boots', '战靴', Attr.Speed],
] as const;

/** Sections of a piece of equipment, each with the price to reach it. */
const MAKES = [
  ['学徒', ''],
  ['卫兵', [item('stone', 5)]],
  ['骑士', [item('stone', 20)]],
  ['统领', [item('gear', 5)]],
  ['将军', [item('gear', 8)]],
  ['元帅', [item('gear', 12)]],
] as const;

const pieceCode = (piece: number) => 50001 + piece;

/** Bonus for wearing several pieces of a section: two add life, four also add attack. */
const suit = (section: number) => [
  { id: section * 10 + 2, section, num: 2, attr: [[Attr.LifeShare, 300 * section] as const] },
  { id: section * 10 + 4, section, num: 4, attr: [[Attr.AtkShare, 300 * section] as const] },
];

export default [
  tableRows(
    EquipLO,
    PIECES.map((_, piece) => ({ code: pieceCode(piece) })),
  ),
  tableRows(
    EquipSuitLO,
    MAKES.flatMap((_, section) => (section ? suit(section) : [])),
  ),
  tableRows(
    EquipUpgradeCostsLO,
    PIECES.flatMap(([, , attr], piece) =>
      numbersUpTo(TOP_LEVEL).map((level) => ({
        code: pieceCode(piece),
        level,
        costs: [food(equipLevelPrice(level))],
        attr: gearAttributes(3.5 * level).filter(([type]) => type === attr || attr === Attr.Speed),
      })),
    ),
  ),
  tableRows(
    EquipUpsectionCostsLO,
    PIECES.flatMap(([icon, name], piece) =>
      MAKES.map(([make, costs], section) => ({
        code: pieceCode(piece),
        level: section,
        costs,
        equipLevel: section ? RANK_ENDS[section - 1] : 0,
        name: `${make}${name}`,
        desc: `${make}才配得上的${name}。`,
        icon,
        color: section + 2,
      })),
    ),
  ),
];
