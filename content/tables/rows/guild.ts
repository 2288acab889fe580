import { rows } from '#config/AssetWriter';
import { GuildAvatarLO, GuildIconLO, GuildLevelUpgradeLO, GuildRandomNameLO } from '#config/tables/guild';

const GROUNDS = ['赤旗', '碧旗', '金旗', '紫旗'];
const EMBLEMS = ['梅花爪', '大骨头', '王冠', '盾牌', '火焰', '星星'];

const ADJECTIVES = ['咆哮', '钢牙', '飞毛腿', '黄金', '雷霆', '月下', '无畏', '烈焰', '北风', '骨头'];
const NOUNS = ['军团', '犬舍', '联队', '骑士团', '猎手', '守望者', '兄弟会', '小分队', '冒险团', '合唱团'];
const EMBLEM_ICONS = ['paw', 'bone', 'crown', 'shield', 'flame', 'star'];

export default [
  rows(
    GuildLevelUpgradeLO,
    Array.from({ length: 20 }, (_, i) => ({ level: i + 1, mLimit: 20 + 2 * i, exp: 1000 * (i + 1) ** 2 })),
  ),
  rows(
    GuildRandomNameLO,
    ADJECTIVES.map((adjective, i) => ({ id: i + 1, adjective, noun: NOUNS[i] })),
  ),
  rows(
    GuildIconLO,
    GROUNDS.map((name, i) => ({
      id: 140001 + i,
      icon: `gonghui_img_tuan${i + 1}`,
      icon_name: name,
      condition: '',
      item_icon: 'balloon',
      desc: `联盟旗帜的底色：${name}。`,
    })),
  ),
  rows(
    GuildAvatarLO,
    EMBLEMS.map((name, i) => ({
      id: 150001 + i,
      avatar: `gonghui_img_qizi${i + 1}`,
      avatar_name: name,
      condition: '',
      item_icon: EMBLEM_ICONS[i],
      desc: `联盟旗帜的徽记：${name}。`,
    })),
  ),
];
