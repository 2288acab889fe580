import { tableRows } from '#config/AssetWriter';
import { EquipLO, EquipSuitLO, EquipUpgradeCostsLO, EquipUpsectionCostsLO } from '#config/tables/equip';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { equipLevelPrice, gearAttributes, MAX_HERO_LEVEL, numbersUpTo, RANK_ENDS } from '../growth';
import { food, item } from '../items';

/** The four pieces of equipment, each with the attribute that it raises. */
const EQUIPMENT_PIECES = [
  ['sword', '利剑', Attr.Atk],
  ['helmet', '头盔', Attr.Life],
  ['armor', '铠甲', Attr.Defence],
  ['boots', '战靴', Attr.Speed],
] as const;

/** Sections of a piece of equipment, each with the price to reach it. */
const EQUIPMENT_SECTIONS = [
  ['学徒', ''],
  ['卫兵', [item('stone', 5)]],
  ['骑士', [item('stone', 20)]],
  ['统领', [item('gear', 5)]],
  ['将军', [item('gear', 8)]],
  ['元帅', [item('gear', 12)]],
] as const;

const pieceCode = (piece: number) => 50001 + piece;

/**
 * Bonus for wearing several pieces that have reached the same section: two pieces add life, and four also add attack.
 */
const suitRows = (section: number) => [
  { id: section * 10 + 2, section, num: 2, attr: [[Attr.LifeShare, 300 * section] as const] },
  { id: section * 10 + 4, section, num: 4, attr: [[Attr.AtkShare, 300 * section] as const] },
];

export default [
  tableRows(
    EquipLO,
    EQUIPMENT_PIECES.map((_, piece) => ({ code: pieceCode(piece) })),
  ),
  tableRows(
    EquipSuitLO,
    EQUIPMENT_SECTIONS.flatMap((_, section) => (section ? suitRows(section) : [])),
  ),
  tableRows(
    EquipUpgradeCostsLO,
    EQUIPMENT_PIECES.flatMap(([, , attr], piece) =>
      numbersUpTo(MAX_HERO_LEVEL).map((level) => ({
        code: pieceCode(piece),
        level,
        costs: [food(equipLevelPrice(level))],
        attr: gearAttributes(3.5 * level).filter(([type]) => type === attr || attr === Attr.Speed),
      })),
    ),
  ),
  tableRows(
    EquipUpsectionCostsLO,
    EQUIPMENT_PIECES.flatMap(([icon, name], piece) =>
      EQUIPMENT_SECTIONS.map(([sectionName, costs], section) => ({
        code: pieceCode(piece),
        level: section,
        costs,
        equipLevel: section ? RANK_ENDS[section - 1] : 0,
        name: `${sectionName}${name}`,
        desc: `${sectionName}才配得上的${name}。`,
        icon,
        color: section + 2,
      })),
    ),
  ),
];
