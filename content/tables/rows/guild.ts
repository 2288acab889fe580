/*
 * Builds the tables for guild levels, suggested names and the two kinds of flag parts. The part
 * lists also feed flagPartsOf, which supplies the same parts as boss rewards, so a part's code,
 * its unlock text and the boss that grants it come from one entry.
 */
import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { GuildAvatarLO, GuildIconLO, GuildLevelUpgradeLO, GuildRandomNameLO } from '#config/tables/guild';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';

/** [name, icon, boss whose defeat unlocks the part]. Parts without a boss are available to all guilds. */
type FlagPart = readonly [name: string, icon: string, boss?: number];

/**
 * The position sets both the code and the number in the icon's file name, so new cloths belong at
 * the end. The black cloth at index 5 has code 140006 and icon gonghui_img_tuan6.
 */
const FLAG_CLOTHS: readonly FlagPart[] = [
  ['赤旗', 'cloth0'],
  ['碧旗', 'cloth1'],
  ['金旗', 'cloth2'],
  ['紫旗', 'cloth3'],
  ['蓝旗', 'cloth4'],
  ['黑旗', 'cloth5', 5],
  ['粉旗', 'cloth6', 15],
];
const EMBLEMS: readonly FlagPart[] = [
  ['梅花爪', 'paw'],
  ['大骨头', 'bone'],
  ['王冠', 'crown'],
  ['盾牌', 'shield'],
  ['火焰', 'flame'],
  ['星星', 'star'],
  ['小火箭', 'rocket', 3],
  ['火山', 'volcano', 9],
  ['巨龙', 'dragon', 25],
];
/**
 * Codes count up from these values by list index. The tables and the boss rewards must share them,
 * or a reward would name a different part.
 */
const [FIRST_CLOTH, FIRST_EMBLEM] = [140001, 150001];

/**
 * The default of 0 gives parts without a boss an empty condition.
 */
const describeCondition = (boss = 0): string => (boss ? `击败试炼BOSS第${boss}名` : '');

/**
 * Matching happens inside flatMap so that i remains the index in the full list. Filtering first
 * would shift the codes. Boss 5 yields only cloth 140006, and a boss without parts yields an empty
 * list.
 */
const partsUnlockedBy = (boss: number, type: Entity, firstCode: number, parts: readonly FlagPart[]): EntityTriple[] =>
  parts.flatMap((part, i): EntityTriple[] => (part[2] === boss ? [[type, firstCode + i, 1]] : []));

/** Returns the parts for guild flags that a guild unlocks by beating a boss. */
export const flagPartsOf = (boss: number): EntityTriple[] => [
  ...partsUnlockedBy(boss, Entity.EEntityTypeGuildIcon, FIRST_CLOTH, FLAG_CLOTHS),
  ...partsUnlockedBy(boss, Entity.EEntityTypeGuildAvatar, FIRST_EMBLEM, EMBLEMS),
];

/**
 * Adjectives and nouns are paired by index, so both lists need the same length.
 */
const NAME_ADJECTIVES = ['咆哮', '钢牙', '飞毛腿', '黄金', '雷霆', '月下', '无畏', '烈焰', '北风', '骨头'];
const NAME_NOUNS = ['军团', '犬舍', '联队', '骑士团', '猎手', '守望者', '兄弟会', '小分队', '冒险团', '合唱团'];

/**
 * Level 1 has mLimit 20 and exp 1000, level 20 has 58 and 400,000.
 */
export default [
  tableRows(
    GuildLevelUpgradeLO,
    Array.from({ length: 20 }, (_, i) => ({ level: i + 1, mLimit: 20 + 2 * i, exp: 1000 * (i + 1) ** 2 })),
  ),
  tableRows(
    GuildRandomNameLO,
    NAME_ADJECTIVES.map((adjective, i) => ({ id: i + 1, adjective, noun: NAME_NOUNS[i] })),
  ),
  tableRows(
    GuildIconLO,
    FLAG_CLOTHS.map(([name, item_icon, boss], i) => ({
      id: FIRST_CLOTH + i,
      icon: `gonghui_img_tuan${i + 1}`,
      icon_name: name,
      condition: describeCondition(boss),
      item_icon,
      desc: `联盟旗帜的底色：${name}。`,
    })),
  ),
  tableRows(
    GuildAvatarLO,
    EMBLEMS.map(([name, item_icon, boss], i) => ({
      id: FIRST_EMBLEM + i,
      avatar: `gonghui_img_qizi${i + 1}`,
      avatar_name: name,
      condition: describeCondition(boss),
      item_icon,
      desc: `联盟旗帜的徽记：${name}。`,
    })),
  ),
];
