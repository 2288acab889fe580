import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import type { GearSkill } from './gearSkills';

/**
 * Talents that heroes learn during a run of the canyon and lose when it ends: [name, icon, attribute, value at level
 * 1].
 */
const TALENT_TYPES = [
  ['甩干神功', 'storm', Attr.AtkShare, 200],
  ['鸭子救生圈', 'buoy', Attr.LifeShare, 300],
  ['橡胶雨衣', 'umbrella', Attr.DefenceShare, 400],
  ['脚底抹皂', 'soap', Attr.SpeedShare, 200],
  ['专戳泡泡', 'bubbles', Attr.Crit, 150],
  ['马桶搋子', 'plunger', Attr.CritHurt, 400],
  ['潜水眼镜', 'goggles', Attr.FreeHurt, 100],
  ['喝洗澡水', 'cup', Attr.SockBlood, 100],
] as const;

/**
 * Draw weights of talents with level 1, 2 and 3. Level 2 is twice as strong as level 1, and level 3 is three times as
 * strong.
 */
const LEVEL_WEIGHTS = [6, 3, 1];

export interface Talent extends GearSkill {
  kind: number;
  level: number;
  weight: number;
}

export const TALENTS: readonly Talent[] = TALENT_TYPES.flatMap(([name, icon, attr, value], i) =>
  LEVEL_WEIGHTS.map((weight, levelIndex) => ({
    id: 6500 + 10 * i + levelIndex + 1,
    name,
    icon,
    attr: [[attr, value * (levelIndex + 1)] as const],
    kind: i + 1,
    level: levelIndex + 1,
    weight,
  })),
);
