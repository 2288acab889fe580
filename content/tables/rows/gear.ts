/*
 * Creates the rows for equipment, runes, treasures and toys from short lists. Codes and type
 * numbers are derived from the position in a list, so new entries belong at the end: inserting one
 * earlier would give existing codes to other things. Each kind has its own range of codes,
 * starting at 50001, 60101, 70011 and 80001.
 */
import { rows } from '#config/AssetWriter';
import { EquipLO, EquipUpgradeCostsLO, EquipUpsectionCostsLO } from '#config/tables/equip';
import { MagicalLO, RuneLO, RuneUnlockLO } from '#config/tables/magical';
import { HeroArtifactLO } from '#config/tables/toy';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { equipLevelPrice, gearAttributes, upTo } from '../growth';
import { food, thing } from '../things';

/** The four pieces of a suit, each with what it raises. */
const PIECES = [
  ['sword', '利剑', Attr.Atk],
  ['helmet', '头盔', Attr.Life],
  ['armor', '铠甲', Attr.Defence],
  ['boots', '战靴', Attr.Speed],
] as const;
/** The sections that a piece goes through. */
const MAKES = ['学徒', '卫兵', '骑士', '统领', '将军', '元帅'];
/**
 * Six sections of 20 levels give each piece 120 levels. Section 0 needs no level, and section 5
 * needs level 100.
 */
const LEVELS_A_MAKE = 20;

/**
 * Links the rows of a piece across the three equipment tables. `piece` counts from 0, so the codes
 * run from 50001 to 50004.
 */
const pieceCode = (piece: number) => 50001 + piece;

/** [icon, name, words]; each rune gives one attribute. */
const RUNES = [
  ['flame', '烈焰符文', Attr.Atk, 400],
  ['heart', '生命符文', Attr.Life, 4000],
  ['stone', '磐石符文', Attr.Defence, 160],
  ['feather', '疾风符文', Attr.Speed, 100],
] as const;

/**
 * [icon, name, colour, description]. The colour is also used as the star points.
 */
const TREASURES = [
  ['crown', '万犬之王冠', 7, '戴上它的狗狗，连影子都威风凛凛。'],
  ['dragon', '小龙雕像', 7, '据说会在月圆之夜打呼噜。'],
  ['volcano', '熔岩香炉', 6, '温度刚好，适合烤肉。'],
  ['crystal_ball', '占卜水晶', 5, '能看见明天的晚饭。'],
  ['ring', '誓约之戒', 5, '小狗之间最郑重的约定。'],
  ['telescope', '远望镜', 4, '隔着三座山也能看见骨头。'],
  ['lantern', '夜行灯笼', 4, '照亮回家的路。'],
  ['shell', '潮声海螺', 3, '贴近耳朵能听见大海。'],
] as const;

/**
 * [icon, name, colour]. The colour scales the attributes: at five stars, a toy of colour 7 gets
 * gearAttributes(175), one of colour 3 gets gearAttributes(75).
 */
const TOYS = [
  ['toy_robot', '铁皮机器人', 7],
  ['toy_horse', '旋转木马', 6],
  ['toy_train', '小火车', 6],
  ['toy_bear', '抱抱熊', 5],
  ['toy_kite', '追风筝', 5],
  ['toy_drum', '战鼓', 5],
  ['toy_disc', '飞盘', 4],
  ['toy_boomerang', '回旋镖', 4],
  ['toy_yoyo', '悠悠球', 4],
  ['toy_duck', '橡皮鸭', 3],
  ['toy_tennis', '网球', 3],
  ['toy_slipper', '主人的拖鞋', 3],
] as const;
/**
 * A toy with the last star has no costs and 0 as its next code, which ends the chain. Getting
 * there from one star takes 10 + 20 + 30 + 40 = 100 yarn.
 */
const TOY_STARS = 5;
/**
 * `toy` counts from 0 and `star` from 1: the first toy starts at 60101, and the twelfth ends at
 * 61205.
 */
const toyCode = (toy: number, star: number) => 60000 + (toy + 1) * 100 + star;

/**
 * Each piece keeps only its own attribute from gearAttributes, except the boots, which keep all
 * that it returns. Sections 1 and 2 cost 20 and 40 stones; from section 3 on the price is in
 * gears, from 60 up to 100. A rune's value grows linearly: the heart rune at level 3 has the code
 * 70023 and gives 3 * 4000 = 12000 life. The conditions for the four rune positions are 28, 36, 44
 * and 52.
 */
export default [
  rows(
    EquipLO,
    PIECES.map((_, piece) => ({ code: pieceCode(piece) })),
  ),
  rows(
    EquipUpgradeCostsLO,
    PIECES.flatMap(([, , attr], piece) =>
      upTo(MAKES.length * LEVELS_A_MAKE).map((level) => ({
        code: pieceCode(piece),
        level,
        costs: [food(equipLevelPrice(level))],
        attr: gearAttributes(5 + 3 * level).filter(([type]) => type === attr || attr === Attr.Speed),
      })),
    ),
  ),
  rows(
    EquipUpsectionCostsLO,
    PIECES.flatMap(([icon, name], piece) =>
      MAKES.map((make, section) => ({
        code: pieceCode(piece),
        level: section,
        costs: section ? [thing(section < 3 ? 'stone' : 'gear', 20 * section)] : '',
        equipLevel: section * LEVELS_A_MAKE,
        name: `${make}${name}`,
        desc: `${make}才配得上的${name}。`,
        icon,
        color: section + 2,
      })),
    ),
  ),
  rows(
    RuneLO,
    RUNES.flatMap(([icon, name, attr, value], type) =>
      upTo(5).map((level) => ({
        code: 70000 + (type + 1) * 10 + level,
        name,
        icon,
        level,
        attr: [[attr, value * level]] as const,
        type: type + 1,
      })),
    ),
  ),
  rows(
    RuneUnlockLO,
    upTo(4).map((pos) => ({ pos, condition: 20 + 8 * pos })),
  ),
  rows(
    MagicalLO,
    TREASURES.map(([icon, name, color, desc], i) => ({ code: 80001 + i, name, desc, icon, color, starPoint: color })),
  ),
  rows(
    HeroArtifactLO,
    TOYS.flatMap(([icon, name, color], toy) =>
      upTo(TOY_STARS).map((star) => ({
        code: toyCode(toy, star),
        name,
        subType: toy + 1,
        sectionLevel: star,
        sectionMax: TOY_STARS,
        icon,
        desc: '狗将抱着它睡觉，醒来更有精神。',
        color,
        baseAttr: gearAttributes(color * 5 * star),
        sectionSkill: 0,
        sectionSkillDesc: '',
        handbookShow: star === 1 ? '1' : '',
        starPoint: color,
        nextCode: star < TOY_STARS ? toyCode(toy, star + 1) : 0,
        costs: star < TOY_STARS ? [thing('yarn', 10 * star)] : '',
        exType: 0,
        exAttr: '',
        exSkill: '',
        exSkillDesc: '',
        iconBig: icon,
      })),
    ),
  ),
];
