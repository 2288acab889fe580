import { toList } from '#extension/collection/List';
import type { BaseBtNodeParser } from '../../behaviorTree/BaseBtNodeParser';
import { defineNodeType } from '../../behaviorTree/defineNodeType';
import { ParentBtNodeParser } from '../../behaviorTree/ParentBtNodeParser';
import { treeOfSkill } from '../skillTrees';

/** Plays the next skill that the unit uses in the same turn, and completes when that skill has ended. */
export const playNextSkill = defineNodeType(
  'PlayNextSkillBtNodeVo',
  class PlayNextSkillParser extends ParentBtNodeParser {
    private next: BaseBtNodeParser | undefined;

    protected override onStart(): void {
      const [currentResult] = this._skillVoList;
      const results = this._skillVoList.filter(
        ({ sourceId, skillId }) => sourceId === currentResult.sourceId && skillId !== currentResult.skillId,
      );
      const tree = treeOfSkill(results[0]?.skillId ?? 0);
      // Passes only the results of other skills, so that a skill never plays itself again.
      this.next = tree && this.createChild(tree, toList(results));
    }

    protected override onUpdate(dt: number): void {
      if (!this.next || this.tickChild(this.next, dt)) this.complete();
    }
  },
);
