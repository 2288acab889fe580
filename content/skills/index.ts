import { effectsOfTree } from '#rules/battle/skillTrees';
import type { BtNodeVo } from '#rules/behaviorTree/defineNodeType';
import type { ContentFile } from '../build/StepResult';
import { SKILL_EFFECTS } from '../characters/effects/battle';
import type { Character } from '../characters/roster';
import type { SkillAction } from '../tables/skillActions';
import { ENEMIES, LEADER_SKILLS, PLAYER_HEROES } from '../tables/units';
import { LEADER_ATTACK, STYLE_NAMES, STYLES, type StyleName, styleOf } from './styles';
import { attackTree, skillTree, torchAttackTree } from './trees';

// The `label` in a skill's row is the name of its tree in `SKILL_TREES`.

export const attackLabel = (style: StyleName) => `attack_${style}`;
/** All torch skills share one tree, which throws fire. */
export const TORCH_LABEL = 'torch';
export const leaderLabel = (action: SkillAction) => `leader_${action}`;
/** The same skill action has one tree for each attack style. */
export const skillLabel = (action: SkillAction, unit: Character) => `${action}_${styleOf(unit)}`;

export const SKILL_TREES: Readonly<Record<string, BtNodeVo>> = {
  [TORCH_LABEL]: torchAttackTree(),
  ...Object.fromEntries(STYLE_NAMES.map((style) => [attackLabel(style), attackTree(STYLES[style])])),
  ...Object.fromEntries(
    [...PLAYER_HEROES, ...ENEMIES].map((unit) => {
      const { action } = unit.skill;
      return [skillLabel(action, unit), skillTree(action, STYLES[styleOf(unit)])];
    }),
  ),
  ...Object.fromEntries(LEADER_SKILLS.map(({ action }) => [leaderLabel(action), skillTree(action, LEADER_ATTACK)])),
};

export function skillFiles(): ContentFile[] {
  const unknown = Object.values(SKILL_TREES)
    .flatMap(effectsOfTree)
    .find((name) => !(name in SKILL_EFFECTS));
  if (unknown) throw new Error(`Unknown effect "${unknown}"`);
  return [{ path: 'resources/skills/data.json', data: JSON.stringify(SKILL_TREES) }];
}
