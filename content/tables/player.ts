import { rows } from '#config/AssetWriter';
import { AttributeDescLO, NameLO, PlayerLevelUpgradeLO } from '#config/tables/item';
import { playerLevelExp } from './growth';

const TOP_LEVEL = 200;

const ADJECTIVES =
  '奔跑的 威武的 贪吃的 毛茸茸的 机灵的 爱笑的 勇敢的 迷糊的 圆滚滚的 闪电般的 ' +
  '温柔的 倔强的 飞天的 爱睡的 骄傲的 神秘的 热血的 可靠的 淘气的 优雅的 ' +
  '逍遥的 豪爽的 孤独的 快乐的 无敌的 低调的 暴躁的 幸运的 咆哮的 乘风的';
const NOUNS =
  '柴柴 柯基 哈士奇 斗牛犬 贵宾 边牧 斑点狗 金毛 萨摩耶 小奶狗 ' +
  '大骨头 飞盘手 拆家王 看门将 追尾巴 挖坑侠 牧羊人 铲屎官 狗元帅 小团子 ' +
  '毛线球 肉包子 雪橇手 啃骨王 摇尾官 扑蝶人 短腿侠 大耳朵 黑鼻头 小梅花';

/** [attribute, short name, name]. Those above 10 are shares. */
const ATTRIBUTES = [
  [1, '攻击', '攻击'],
  [2, '生命', '生命'],
  [3, '防御', '防御'],
  [4, '速度', '出手速度'],
  [5, '怒气', '初始怒气'],
  [11, '暴击', '暴击率'],
  [12, '暴伤', '暴击伤害'],
  [13, '韧性', '抗暴击率'],
  [14, '命中', '命中率'],
  [15, '闪避', '闪避率'],
  [16, '增伤', '伤害加成'],
  [17, '减伤', '伤害减免'],
  [18, '精准', '抗格挡率'],
  [19, '格挡', '格挡率'],
  [20, '格挡强度', '格挡强度'],
  [21, '免控', '控制抵抗'],
  [22, '破甲', '无视防御'],
  [23, '吸血', '攻击吸血'],
  [24, '反伤', '反弹伤害'],
  [25, '治疗', '治疗效果'],
  [26, '受疗', '受治疗效果'],
  [27, '技伤', '技能伤害加成'],
  [28, '技免', '技能伤害减免'],
] as const;

export const PLAYER_TABLES = [
  rows(
    PlayerLevelUpgradeLO,
    Array.from({ length: TOP_LEVEL }, (_, i) => ({ level: i + 1, exp: playerLevelExp(i + 1) })),
  ),
  rows(
    NameLO,
    ADJECTIVES.split(' ').map((adjective, i) => ({ id: i + 1, adjective, noun: NOUNS.split(' ')[i] })),
  ),
  rows(
    AttributeDescLO,
    ATTRIBUTES.map(([type, shortDesc, desc], i) => ({
      type,
      shortDesc,
      desc,
      isShow: 1,
      priority: i + 1,
      showOffset: 0,
    })),
  ),
];
