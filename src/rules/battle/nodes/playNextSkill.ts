import { toList } from '#extension/collection/List';
import type { BaseBtNodeParser } from '../../tree/BaseBtNodeParser';
import { nodeKind } from '../../tree/nodeKind';
import { ParentBtNodeParser } from '../../tree/ParentBtNodeParser';
import { treeOfSkill } from '../skillTrees';

/** Goes on to the next skill that the unit uses in the same turn, and is over with that. */
export const playNextSkill = nodeKind(
  'PlayNextSkillBtNodeVo',
  class PlayNextSkillParser extends ParentBtNodeParser {
    private next: BaseBtNodeParser | undefined;

    protected override onStart(): void {
      const [now] = this._skillVoList;
      const results = this._skillVoList.filter(
        ({ sourceId, skillId }) => sourceId === now.sourceId && skillId !== now.skillId,
      );
      const tree = treeOfSkill(results[0]?.skillId ?? 0);
      // It sees only what is left, so that a skill never follows itself.
      this.next = tree && this.begin(tree, toList(results));
    }

    protected override onUpdate(dt: number): void {
      if (!this.next || this.run(this.next, dt)) this.complete();
    }
  },
);
