/*
 * Builds three independent tables: the experience for each player level, the word pairs for names,
 * and the descriptions of attributes. Ids, levels and priorities count from 1 in the order of
 * their source.
 */
import { tableRows } from '#config/AssetWriter';
import { AttributeDescLO } from '#config/tables/attribute';
import { NameLO, PlayerLevelUpgradeLO } from '#config/tables/item';
import { ATTR_CONFIG } from '#define/Attribute';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { playerLevelExp } from '../growth';

const MAX_PLAYER_LEVEL = 200;

/**
 * Split at single spaces, so each line but the last needs its trailing space; without it, two
 * words would merge and the later ones would move up by one.
 */
const NAME_ADJECTIVES =
  '奔跑的 威武的 贪吃的 毛茸茸的 机灵的 爱笑的 勇敢的 迷糊的 圆滚滚的 闪电般的 ' +
  '温柔的 倔强的 飞天的 爱睡的 骄傲的 神秘的 热血的 可靠的 淘气的 优雅的 ' +
  '逍遥的 豪爽的 孤独的 快乐的 无敌的 低调的 暴躁的 幸运的 咆哮的 乘风的';
/**
 * Paired with the adjectives by position, 30 of each. A missing noun would leave `undefined` in
 * its row, and a surplus one would be dropped.
 */
const NAME_NOUNS =
  '柴柴 柯基 哈士奇 斗牛犬 贵宾 边牧 斑点狗 金毛 萨摩耶 小奶狗 ' +
  '大骨头 飞盘手 拆家王 看门将 追尾巴 挖坑侠 牧羊人 铲屎官 狗元帅 小团子 ' +
  '毛线球 肉包子 雪橇手 啃骨王 摇尾官 扑蝶人 短腿侠 大耳朵 黑鼻头 小梅花';

/** Full names of attributes. Attributes whose short names say enough aren't listed. */
const ATTRIBUTE_NAMES: Readonly<Record<number, string>> = {
  [Attr.Speed]: '出手速度',
  [Attr.Anger]: '初始怒气',
  [Attr.Crit]: '暴击率',
  [Attr.CritHurt]: '暴击伤害',
  [Attr.Tough]: '抗暴击率',
  [Attr.Hit]: '命中率',
  [Attr.Miss]: '闪避率',
  [Attr.Hurt]: '伤害加成',
  [Attr.FreeHurt]: '伤害减免',
  [Attr.Precise]: '抗格挡率',
  [Attr.Parry]: '格挡率',
  [Attr.FreeControl]: '控制抵抗',
  [Attr.ArmorBreak]: '无视防御',
  [Attr.SockBlood]: '攻击吸血',
  [Attr.AntiInjury]: '反弹伤害',
  [Attr.Crue]: '治疗效果',
  [Attr.BeCrue]: '受治疗效果',
  [Attr.SkillHurt]: '技能伤害加成',
  [Attr.BeSkillHurt]: '技能伤害减免',
};

/**
 * `Object.entries` returns keys as strings, hence the conversion to numbers.
 */
export default [
  tableRows(
    PlayerLevelUpgradeLO,
    Array.from({ length: MAX_PLAYER_LEVEL }, (_, i) => ({ level: i + 1, exp: playerLevelExp(i + 1) })),
  ),
  tableRows(
    NameLO,
    NAME_ADJECTIVES.split(' ').map((adjective, i) => ({ id: i + 1, adjective, noun: NAME_NOUNS.split(' ')[i] })),
  ),
  tableRows(
    AttributeDescLO,
    Object.entries(ATTR_CONFIG).map(([type, { name }], i) => ({
      type: Number(type),
      shortDesc: name,
      desc: ATTRIBUTE_NAMES[Number(type)] ?? name,
      isShow: 1,
      priority: i + 1,
      showOffset: 0,
    })),
  ),
];
