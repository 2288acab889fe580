import { effectsOfTree } from '#rules/battle/skillTrees';
import type { BtNodeVo } from '#rules/behaviorTree/defineNodeType';
import type { ContentFile } from '../build/StepResult';
import { SKILL_EFFECTS } from '../characters/effects/battle';
import type { Character } from '../characters/roster';
import type { SkillAction } from '../tables/skillActions';
import { ENEMIES, LEADER_SKILLS, PLAYER_HEROES } from '../tables/units';
import { LEADER_ATTACK, STYLE_NAMES, STYLES, type StyleName, styleOf } from './styles';
import { attack, skill, torchStrike } from './trees';

// The `label` in a skill's row is the name of its tree in `SKILL_TREES`.

export const attackLabel = (style: StyleName) => `attack_${style}`;
/** All torch skills share one tree, which throws fire. */
export const TORCH_LABEL = 'torch';
export const leaderLabel = (deed: SkillAction) => `leader_${deed}`;
/** The same skill action has one tree for each attack style. */
export const skillLabel = (deed: SkillAction, fighter: Character) => `${deed}_${styleOf(fighter)}`;

export const SKILL_TREES: Readonly<Record<string, BtNodeVo>> = {
  [TORCH_LABEL]: torchStrike(),
  ...Object.fromEntries(STYLE_NAMES.map((style) => [attackLabel(style), attack(STYLES[style])])),
  ...Object.fromEntries(
    [...PLAYER_HEROES, ...ENEMIES].map((fighter) => {
      const { deed } = fighter.skill;
      return [skillLabel(deed, fighter), skill(deed, STYLES[styleOf(fighter)])];
    }),
  ),
  ...Object.fromEntries(LEADER_SKILLS.map(({ deed }) => [leaderLabel(deed), skill(deed, LEADER_ATTACK)])),
};

export function skillFiles(): ContentFile[] {
  const unknown = Object.values(SKILL_TREES)
    .flatMap(effectsOfTree)
    .find((name) => !(name in SKILL_EFFECTS));
  if (unknown) throw new Error(`No effect is called "${unknown}".`);
  return [{ path: 'resources/skills/data.json', data: JSON.stringify(SKILL_TREES) }];
}
