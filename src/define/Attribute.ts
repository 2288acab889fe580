import { TEAM_ATTRIBUTE_OFFSET } from '#config/growth/attributes';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';

export interface AttributeConfig {
  readonly name: string;
  readonly icon: string;
  /**
   * Whether the value is a ratio, which is stored in ten-thousandths and shown in percent. Other values are stored in
   * hundredths.
   */
  readonly isRatio: boolean;
}

const ATTR_NAMES_AND_ICONS: Readonly<Record<Attr, readonly [name: string, icon: string]>> = {
  [Attr.Atk]: ['攻击', 'attack'],
  [Attr.Life]: ['生命', 'life'],
  [Attr.Defence]: ['防御', 'defence'],
  [Attr.Speed]: ['速度', 'speed'],
  [Attr.Anger]: ['怒气', 'damage'],
  [Attr.AtkShare]: ['攻击加成', 'attack'],
  [Attr.LifeShare]: ['生命加成', 'life'],
  [Attr.DefenceShare]: ['防御加成', 'defence'],
  [Attr.SpeedShare]: ['速度加成', 'speed'],
  [Attr.AngerShare]: ['怒气加成', 'damage'],
  [Attr.Crit]: ['暴击', 'critical'],
  [Attr.CritHurt]: ['暴伤', 'critical_damage'],
  [Attr.Tough]: ['韧性', 'resistance'],
  [Attr.Hit]: ['命中', 'hit'],
  [Attr.Miss]: ['闪避', 'dodge'],
  [Attr.Hurt]: ['增伤', 'damage'],
  [Attr.FreeHurt]: ['减伤', 'protection'],
  [Attr.Precise]: ['精准', 'pierce'],
  [Attr.Parry]: ['格挡', 'block'],
  [Attr.ParryCoff]: ['格挡强度', 'block'],
  [Attr.FreeControl]: ['免控', 'control'],
  [Attr.ArmorBreak]: ['破甲', 'pierce'],
  [Attr.SockBlood]: ['吸血', 'healing'],
  [Attr.AntiInjury]: ['反伤', 'protection'],
  [Attr.Crue]: ['治疗', 'healing'],
  [Attr.BeCrue]: ['受疗', 'healing'],
  [Attr.SkillHurt]: ['技伤', 'damage'],
  [Attr.BeSkillHurt]: ['技免', 'protection'],
  [Attr.SkillHurtAdd]: ['技能增伤', 'damage'],
  [Attr.SkillHurtFree]: ['技能减伤', 'protection'],
  [Attr.FreeHurtRate2]: ['额外减伤', 'protection'],
  [Attr.BuffControl]: ['控制', 'control'],
  [Attr.Tenacity]: ['坚韧', 'resistance'],
  [Attr.HurtRate2]: ['额外增伤', 'damage'],
  [Attr.FinalHurtAdd]: ['最终增伤', 'damage'],
  [Attr.FinalFreeHurt]: ['最终减伤', 'protection'],
  [Attr.AngerSkillHurt]: ['怒技增伤', 'damage'],
  [Attr.CritHurtFree]: ['暴伤减免', 'protection'],
};

export const ATTR_CONFIG: Readonly<Record<number, AttributeConfig>> = Object.fromEntries(
  Object.entries(ATTR_NAMES_AND_ICONS).flatMap(([key, [name, icon]]) => {
    const type = Number(key);
    const display = { icon: ResPathUtils.getCommonTexturePath(`attr/${icon}`), isRatio: type > Attr.Anger };
    return [
      [type, { name, ...display }],
      [TEAM_ATTRIBUTE_OFFSET + type, { name: `全队${name}`, ...display }],
    ];
  }),
);
