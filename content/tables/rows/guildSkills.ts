import { tableRows } from '#config/AssetWriter';
import { MAX_JUNIOR_TYPE } from '#config/guild/skills';
import { GuildSkillLO, GuildSkillResetLO } from '#config/tables/guild';
import { PROFESSION_CONFIG } from '#define/Profession';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { diamonds, guildContribution } from '../items';

/** Skills of each profession, from first to last: [name, icon, description]. */
const GUILD_SKILLS = [
  ['磨爪', 'fist', '沙发见了都害怕'],
  ['大胃', 'heal', '吃饱了才有力气挨打'],
  ['厚皮', 'guard', '洗澡水都渗不进去'],
  ['猛扑', 'dash', '目标：快递员的裤脚'],
  ['啃骨', 'bone', '牙好，胃口就好'],
  ['抖毛', 'leaf', '方圆三米，无一幸免'],
  ['死咬', 'bite', '拖鞋到嘴，绝不松口'],
  ['午睡', 'sleep', '睡得越久，活得越久'],
  ['铁骨', 'muscle', '撞到桌角，桌角会疼'],
  ['长嚎', 'song', '整条街都跟着唱'],
  ['熊心', 'stars', '连吸尘器都不怕了'],
  ['寒毛', 'frost', '雪地里打滚也不冷'],
  ['怒火', 'fire', '谁动了我的饭盆？'],
  ['雷霆', 'bolt', '打雷时不再躲床底'],
] as const;

/** Attributes that skills raise. Each skill raises two of them, in turn. */
const ATTRIBUTES = [Attr.AtkShare, Attr.LifeShare, Attr.DefenceShare] as const;

/** Ten-thousandths that each level of a skill adds to both of its attributes. The first level adds the most. */
const GAINS_BY_LEVEL = [120, 30, 25, 20, 20];
/** Guild contribution for the first level of the first skill. Later skills and levels cost more. */
const FIRST_PRICE = 50;

const priceOf = (type: number, level: number) => 10 * Math.round((FIRST_PRICE * 1.1 ** (type - 1) * level ** 1.2) / 10);

/**
 * Returns the guild level that is required for a skill at a certain level. New guilds can already teach the first
 * levels of the junior skills.
 */
const guildLevelFor = (type: number, level: number) => level + (type > MAX_JUNIOR_TYPE ? 2 : 0);

const skillRowsOf = (professionType: number) =>
  GUILD_SKILLS.flatMap(([name, icon, desc], i) =>
    GAINS_BY_LEVEL.map((_, k) => {
      const [type, level] = [i + 1, k + 1];
      const gain = GAINS_BY_LEVEL.slice(0, level).reduce((sum, step) => sum + step, 0);
      return {
        id: professionType * 1000 + type * 10 + level,
        type,
        // The first level of a skill requires the previous skill, which never costs more.
        condition: level === 1 && type > 1 ? ([[type - 1, 1]] as const) : ('' as const),
        guildLevel: guildLevelFor(type, level),
        level,
        desc,
        costs: [guildContribution(priceOf(type, level))],
        attrAdd: [0, 1].map(
          (attributeOffset) => [ATTRIBUTES[(i + attributeOffset) % ATTRIBUTES.length], gain] as const,
        ),
        icon,
        name,
        professionType,
        zoneBossUnlock: 0,
      };
    }),
  );

export default [
  tableRows(
    GuildSkillLO,
    Object.entries(PROFESSION_CONFIG).flatMap(([profession, { name }]) =>
      name ? skillRowsOf(Number(profession)) : [],
    ),
  ),
  // Prices in diamonds for resetting guild skills. The first reset is free.
  tableRows(
    GuildSkillResetLO,
    [0, 50, 100, 200].map((price, i) => ({ num: i + 1, costs: price ? [diamonds(price)] : [] })),
  ),
];
