import { SkillBaseLO } from '#config/tables/skill';
import type { BtNodeVo } from '../behaviorTree/defineNodeType';

export type SkillTrees = Readonly<Record<string, BtNodeVo>>;

let trees: SkillTrees = {};

/** Sets the behaviour trees of the skills once they have loaded. */
export function setSkillTrees(loaded: SkillTrees): void {
  trees = loaded;
}

/**
 * Returns the behaviour tree that shows a skill. Returns undefined if the skill has none, or if the trees haven't
 * loaded yet.
 */
export const treeOfSkill = (skillId: number): BtNodeVo | undefined => trees[SkillBaseLO.get(skillId)?.label ?? ''];

const effectsByTree = new WeakMap<BtNodeVo, readonly string[]>();

/** Names of the effects that a tree can show. */
export function effectsOfTree(tree: BtNodeVo): readonly string[] {
  let names = effectsByTree.get(tree);
  if (!names) {
    names = [...JSON.stringify(tree).matchAll(/"EffectPath":"(\w+)"/g)].map(([, name]) => name);
    effectsByTree.set(tree, names);
  }
  return names;
}

export function effectsOfSkill(skillId: number): readonly string[] {
  const tree = treeOfSkill(skillId);
  return tree ? effectsOfTree(tree) : [];
}
