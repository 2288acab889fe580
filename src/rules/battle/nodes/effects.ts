/*
 * Defines two nodes that apply no hits: one places an effect on the field, the other shows a
 * skill's name and holds up the tree meanwhile. The effect node does its work in a single
 * callback, whereas the name node sets its duration when it starts and leaves the waiting to its
 * base class.
 */
import { PosUtils } from '#extension/pool/PosUtils';
import { ActionBtNodeParser } from '../../behaviorTree/ActionBtNodeParser';
import { defineNodeType } from '../../behaviorTree/defineNodeType';
import { instantNode } from '../../behaviorTree/instantNode';
import { BattleUtils } from '../BattleUtils';
import { BehaviorTreeUtils, EffectPositionBtType } from '../BehaviorTreeUtils';
import { effectOfNode } from '../effectOf';
import { EFFECT_DEFAULTS } from './effectData';

const PLACED_EFFECT_DEFAULTS = { ...EFFECT_DEFAULTS, PositionType: EffectPositionBtType.Self };

const effectNode = instantNode<typeof PLACED_EFFECT_DEFAULTS>(
  'PlayEffectBtNodeVo',
  (blackboard, data, source, results) => {
    // A source of 0 means that no unit acts, so there is no direction or scale to use.
    if (source === 0 || !data.EffectPath) return;
    const direction = BattleUtils.getDirectionByID(source);
    // Only an effect at the acting unit itself grows with that unit. With a scale of 2, a
    // direction of -1 and an x offset of 30, it appears 60 to the left.
    const size = data.PositionType === EffectPositionBtType.Self ? blackboard.getEnitiyScale(source) : 1;
    const position = BehaviorTreeUtils.effectPositionSelecter(blackboard, results, data.PositionType);
    const runtimeValues = {
      x: position.x + data.EffectOffset.x * size * direction,
      y: position.y + data.EffectOffset.y * size,
      scale: data.Scale * size,
      direction,
    };
    blackboard.addEffect(effectOfNode(data, runtimeValues));
    PosUtils.Ins.recover(position);
  },
);
/** Shows an effect at a chosen position. */
export const playEffect = (data: Partial<typeof PLACED_EFFECT_DEFAULTS> & { EffectPath: string }) =>
  effectNode({ ...PLACED_EFFECT_DEFAULTS, ...data });

/** Seconds in which the banner with the skill's name slides in and out. */
const BANNER_SLIDE_TIME = 0.5;

/** Shows the name of the skill and waits until it can be read. */
export const playYellSkill = defineNodeType(
  'PlayYellSkillBtNodeVo',
  class PlayYellSkillBtNodeParser extends ActionBtNodeParser<{ PlayTime: number }> {
    /**
     * The duration is set even if no result names a source; the node then waits without a banner.
     */
    protected override doActionOnce(): void {
      this._duration = this._data.PlayTime + BANNER_SLIDE_TIME;
      const [first] = this._skillVoList;
      if (first?.sourceId) this._blackboard.yellSkill(first.sourceId, first.skillId, this._duration);
    }
  },
);
