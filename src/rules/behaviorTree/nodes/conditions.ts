import { BaseBtNodeParser } from '../BaseBtNodeParser';
import { defineNodeType } from '../defineNodeType';

abstract class ConditionBtNodeParser<D extends object> extends BaseBtNodeParser<D> {
  protected abstract check(): boolean;

  protected override onStart(): void {
    this.complete(this.check());
  }
}

/** Whether the scene has stored the text `Text` under the key `Key`. */
export const hasText = defineNodeType(
  'CheckBlackBoardStringDataBtNodeVo',
  class CheckBlackBoardStringDataBtNodeParser extends ConditionBtNodeParser<{ Key: string; Text: string }> {
    protected override check(): boolean {
      return this._blackboard.readStringData(this._data.Key) === this._data.Text;
    }
  },
);

/** Whether the skill has a result of this effect. */
export const hasEffect = defineNodeType(
  'HasSkillEffectVo',
  class HasSkillEffectBtNodeParser extends ConditionBtNodeParser<{ AffectId: number }> {
    protected override check(): boolean {
      return this._skillVoList.some(({ effectId }) => effectId === this._data.AffectId);
    }
  },
);
