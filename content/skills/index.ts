import { effectsOfTree } from '#rules/battle/skillTrees';
import type { BtNodeVo } from '#rules/behaviorTree/defineNodeType';
import type { ContentFile } from '../build/StepResult';
import { SKILL_EFFECTS } from '../characters/effects/battle';
import type { Character } from '../characters/roster';
import type { SkillAction } from '../tables/skillActions';
import { ENEMIES, LEADER_SKILLS, PLAYER_HEROES } from '../tables/units';
import { LEADER_ATTACK, STYLE_NAMES, STYLES, type StyleName, styleOf } from './styles';
import { attackTree, skillTree, torchAttackTree } from './trees';

// Returns the label of the behaviour tree for an ordinary attack. The table rows of skills refer to behaviour trees by
// these labels.

export const attackTreeLabel = (style: StyleName) => `attack_${style}`;
/** Label of the behaviour tree that all torch skills share. It throws fire. */
export const TORCH_TREE_LABEL = 'torch';
export const leaderTreeLabel = (action: SkillAction) => `leader_${action}`;
/**
 * Returns the label of a skill's behaviour tree. The tree depends on the skill's action and on the unit's attack style.
 */
export const skillTreeLabel = (action: SkillAction, unit: Character) => `${action}_${styleOf(unit)}`;

export const SKILL_TREES: Readonly<Record<string, BtNodeVo>> = {
  [TORCH_TREE_LABEL]: torchAttackTree(),
  ...Object.fromEntries(STYLE_NAMES.map((style) => [attackTreeLabel(style), attackTree(STYLES[style])])),
  ...Object.fromEntries(
    [...PLAYER_HEROES, ...ENEMIES].map((unit) => {
      const { action } = unit.skill;
      return [skillTreeLabel(action, unit), skillTree(action, STYLES[styleOf(unit)])];
    }),
  ),
  ...Object.fromEntries(LEADER_SKILLS.map(({ action }) => [leaderTreeLabel(action), skillTree(action, LEADER_ATTACK)])),
};

export function skillFiles(): ContentFile[] {
  const unknown = Object.values(SKILL_TREES)
    .flatMap(effectsOfTree)
    .find((name) => !(name in SKILL_EFFECTS));
  if (unknown) throw new Error(`Unknown effect "${unknown}"`);
  return [{ path: 'resources/skills/data.json', data: JSON.stringify(SKILL_TREES) }];
}
