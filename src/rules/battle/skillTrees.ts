import { SkillBaseLO } from '#config/tables/skill';
import type { BtNodeVo } from '../tree/nodeKind';

export type SkillTrees = Readonly<Record<string, BtNodeVo>>;

let trees: SkillTrees = {};

/** Whoever has loaded the trees of the skills puts them here. */
export function setSkillTrees(loaded: SkillTrees): void {
  trees = loaded;
}

/** The tree that shows a skill; nothing when it has none, or while they load. */
export const treeOfSkill = (skillId: number): BtNodeVo | undefined => trees[SkillBaseLO.get(skillId)?.label ?? ''];

const effects = new WeakMap<BtNodeVo, readonly string[]>();

/** The effects that a tree can show. */
export function effectsOfTree(tree: BtNodeVo): readonly string[] {
  let names = effects.get(tree);
  if (!names) {
    names = [...JSON.stringify(tree).matchAll(/"EffectPath":"(\w+)"/g)].map(([, name]) => name);
    effects.set(tree, names);
  }
  return names;
}

export function effectsOfSkill(skillId: number): readonly string[] {
  const tree = treeOfSkill(skillId);
  return tree ? effectsOfTree(tree) : [];
}
