import type { EntityTriple } from '#config/schema/entities';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { Quality } from '../characters/looks';

// This file lists the gear of heroes besides their equipment. Saved games refer to these entries by index, so add new
// ones at the end.

/** The nine kinds of runes: red ones hit harder, green ones heal, blue ones protect. */
export const RUNES = [
  { icon: 'rune/flame', name: '烈焰符文', type: 1, attr: [Attr.CritHurt, Attr.Atk] },
  { icon: 'rune/claws', name: '利爪符文', type: 1, attr: [Attr.Crit, Attr.Atk] },
  { icon: 'rune/fangs', name: '獠牙符文', type: 1, attr: [Attr.Hurt, Attr.Atk] },
  { icon: 'rune/clover', name: '幸运符文', type: 2, attr: [Attr.BeCrue, Attr.Life] },
  { icon: 'rune/leg', name: '鸡腿符文', type: 2, attr: [Attr.SockBlood, Attr.Life] },
  { icon: 'rune/paw', name: '爱心符文', type: 2, attr: [Attr.Crue, Attr.Life] },
  { icon: 'rune/house', name: '狗窝符文', type: 3, attr: [Attr.FreeHurt, Attr.Defence] },
  { icon: 'rune/shield', name: '盾牌符文', type: 3, attr: [Attr.Parry, Attr.Defence] },
  { icon: 'rune/wall', name: '石墙符文', type: 3, attr: [Attr.Tough, Attr.Defence] },
] as const;
export const RUNE_LEVELS = 5;
export const runeCode = (runeKind: number, level: number) => 70000 + (runeKind + 1) * 10 + level;
/** One rune of each kind. */
export const runesOfLevel = (level: number): EntityTriple[] =>
  RUNES.map((_, runeKind) => [Entity.EEntityTypeRune, runeCode(runeKind, level), 1]);

/**
 * Returns the two attributes of a toy or relic. The second attribute has half the value of the first. It is life, or
 * attack if the first attribute is life.
 */
export const mainAndSecondAttribute = (attr: Attr, value: number) =>
  [
    [attr, value],
    [attr === Attr.LifeShare ? Attr.AtkShare : Attr.LifeShare, value / 2],
  ] as const;

interface Relic {
  icon: string;
  name: string;
  color: Quality;
  desc: string;
  /** Attribute that grows with each level. */
  attr: Attr;
}

export const RELICS: readonly Relic[] = [
  { icon: 'crown', name: '万犬之王冠', color: 7, desc: '戴上它的狗狗，连影子都威风凛凛。', attr: Attr.AtkShare },
  { icon: 'dragon', name: '小龙雕像', color: 7, desc: '据说会在月圆之夜打呼噜。', attr: Attr.LifeShare },
  { icon: 'volcano', name: '熔岩香炉', color: 6, desc: '温度刚好，适合烤肉。', attr: Attr.AtkShare },
  { icon: 'crystal_ball', name: '占卜水晶', color: 5, desc: '能看见明天的晚饭。', attr: Attr.LifeShare },
  { icon: 'ring', name: '誓约之戒', color: 5, desc: '小狗之间最郑重的约定。', attr: Attr.DefenceShare },
  { icon: 'telescope', name: '远望镜', color: 4, desc: '隔着三座山也能看见骨头。', attr: Attr.AtkShare },
  { icon: 'lantern', name: '夜行灯笼', color: 4, desc: '照亮回家的路。', attr: Attr.DefenceShare },
  { icon: 'shell', name: '潮声海螺', color: 3, desc: '贴近耳朵能听见大海。', attr: Attr.LifeShare },
];
export const relicCode = (relic: number) => 80001 + relic;
export const relicsUpToQuality = (color: Quality): EntityTriple[] =>
  RELICS.flatMap((each, i) => (each.color <= color ? [[Entity.EEntityTypeMagical, relicCode(i), 1] as const] : []));

interface Toy {
  icon: string;
  name: string;
  color: Quality;
  desc: string;
  attr: Attr;
  /** Hero who gets the toy's bonus. If this is missing, every hero gets it. */
  bonusHero?: string;
  /** Skill that comes with the toy's bonus. */
  exclusiveSkill?: readonly [name: string, icon: string, attr: Attr, words: string];
}

// biome-ignore format: a toy a line
export const TOYS: readonly Toy[] = [
  { icon: 'toy_robot', name: '铁皮机器人', color: 7, desc: '拧三圈发条，能陪你巡逻一整夜。', attr: Attr.AtkShare, exclusiveSkill: ['机械之心', 'muscle', Attr.Hurt, '发条拧得越紧，牙口就越狠'] },
  { icon: 'toy_horse', name: '旋转木马', color: 6, desc: '转得再快，也追不上自己的尾巴。', attr: Attr.LifeShare, bonusHero: 'shiba_flame', exclusiveSkill: ['烈焰骑士', 'fire', Attr.Crit, '骑上木马，火苗都追不上'] },
  { icon: 'toy_train', name: '小火车', color: 6, desc: '呜——前方到站：厨房。', attr: Attr.AtkShare, bonusHero: 'corgi_cannon', exclusiveSkill: ['装甲列车', 'bomb', Attr.SkillHurt, '车头装上大炮，逢站必轰'] },
  { icon: 'toy_bear', name: '抱抱熊', color: 5, desc: '打雷的晚上，全靠它壮胆。', attr: Attr.LifeShare, bonusHero: 'samoyed_nurse', exclusiveSkill: ['温暖抱抱', 'heal', Attr.Crue, '先抱一抱，再贴创可贴'] },
  { icon: 'toy_kite', name: '追风筝', color: 5, desc: '线的另一头，拴着一只会飞的狗。', attr: Attr.AtkShare, bonusHero: 'husky_page', exclusiveSkill: ['乘风破浪', 'wings', Attr.SkillHurt, '顺风起飞，逆风也不撒嘴'] },
  { icon: 'toy_drum', name: '战鼓', color: 5, desc: '一敲全军吃饭，再敲全军冲锋。', attr: Attr.LifeShare, bonusHero: 'retriever_guard', exclusiveSkill: ['擂鼓助威', 'bark', Attr.FreeHurt, '鼓声一响，连疼都忘了'] },
  { icon: 'toy_disc', name: '飞盘', color: 4, desc: '扔出去的是飞盘，冲出去的是青春。', attr: Attr.AtkShare, bonusHero: 'corgi_rookie', exclusiveSkill: ['凌空接盘', 'dash', Attr.Crit, '跳得够高，就没有接不住的盘'] },
  { icon: 'toy_boomerang', name: '回旋镖', color: 4, desc: '终于不用自己捡回来了。', attr: Attr.AtkShare },
  { icon: 'toy_yoyo', name: '悠悠球', color: 4, desc: '看久了会一直点头。', attr: Attr.DefenceShare },
  { icon: 'toy_duck', name: '橡皮鸭', color: 3, desc: '洗澡时唯一的盟友。', attr: Attr.LifeShare },
  { icon: 'toy_tennis', name: '网球', color: 3, desc: '口水是它的荣誉勋章。', attr: Attr.AtkShare },
  { icon: 'toy_slipper', name: '主人的拖鞋', color: 3, desc: '左脚的。右脚的埋在花园里。', attr: Attr.DefenceShare, bonusHero: 'retriever_farmer', exclusiveSkill: ['忠诚看守', 'guard', Attr.Parry, '谁也别想碰这只拖鞋'] },
];
export const TOY_STARS = 5;
export const toyCode = (toy: number, star = 1) => 60000 + (toy + 1) * 100 + star;
export const toysOfQuality = (color: Quality): EntityTriple[] =>
  TOYS.flatMap((each, i) => (each.color === color ? [[Entity.EEntityTypeHeroArtifact, toyCode(i), 1] as const] : []));
