import { rows } from '#config/AssetWriter';
import { JUNIOR_MAX_TYPE } from '#config/guild/skills';
import { GuildSkillLO, GuildSkillResetLO } from '#config/tables/guild';
import { PROFESSION_CONFIG } from '#define/Profession';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { devotion, diamonds } from '../things';

/** The same for each profession, from the first to the last: [name, icon, what it raises]. */
const SKILLS = [
  ['磨爪', 'fist', Attr.AtkShare],
  ['大胃', 'heal', Attr.LifeShare],
  ['厚皮', 'guard', Attr.DefenceShare],
  ['猛扑', 'dash', Attr.AtkShare],
  ['啃骨', 'bone', Attr.LifeShare],
  ['抖毛', 'leaf', Attr.DefenceShare],
  ['死咬', 'bite', Attr.AtkShare],
  ['午睡', 'sleep', Attr.LifeShare],
  ['铁骨', 'muscle', Attr.DefenceShare],
  ['长嚎', 'song', Attr.AtkShare],
  ['熊心', 'stars', Attr.LifeShare],
  ['寒毛', 'frost', Attr.DefenceShare],
  ['怒火', 'fire', Attr.AtkShare],
  ['雷霆', 'bolt', Attr.LifeShare],
] as const;

const WORDS: Partial<Record<Attr, string>> = {
  [Attr.AtkShare]: '攻击',
  [Attr.LifeShare]: '生命',
  [Attr.DefenceShare]: '防御',
};

/** What each level of a skill adds, in hundredths of a hundredth: the first step is the greatest. */
const GAINS = [150, 80, 60, 50, 40];
/** 贡献 for the first level of the first skill; later skills and levels cost more. */
const FIRST_PRICE = 50;

const priceOf = (type: number, level: number) => 10 * Math.round((FIRST_PRICE * 1.1 ** (type - 1) * level ** 1.2) / 10);

/** Guilds that have just begun teach the first levels of the junior skills. */
const guildLevelFor = (type: number, level: number) => level + (type > JUNIOR_MAX_TYPE ? 2 : 0);

const skillsOf = (professionType: number, name: string) =>
  SKILLS.flatMap(([skill, icon, attr], i) =>
    GAINS.map((_, k) => {
      const [type, level] = [i + 1, k + 1];
      const gain = GAINS.slice(0, level).reduce((sum, step) => sum + step, 0);
      return {
        id: professionType * 1000 + type * 10 + level,
        type,
        // Whoever can pay for a skill could have paid for the one before it.
        condition: level === 1 && type > 1 ? ([[type - 1, 1]] as const) : ('' as const),
        guildLevel: guildLevelFor(type, level),
        level,
        desc: `${name}的${WORDS[attr]}提高${gain / 100}%。`,
        costs: [devotion(priceOf(type, level))],
        attrAdd: [[attr, gain]] as const,
        icon,
        name: skill,
        professionType,
        zoneBossUnlock: 0,
      };
    }),
  );

export default [
  rows(
    GuildSkillLO,
    Object.entries(PROFESSION_CONFIG).flatMap(([profession, { name }]) =>
      name ? skillsOf(Number(profession), name) : [],
    ),
  ),
  // The first one is free.
  rows(
    GuildSkillResetLO,
    [0, 50, 100, 200].map((price, i) => ({ num: i + 1, costs: price ? [diamonds(price)] : [] })),
  ),
];
