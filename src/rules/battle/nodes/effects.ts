import { PosUtils } from '#extension/pool/PosUtils';
import { ActionBtNodeParser } from '../../tree/ActionBtNodeParser';
import { deed } from '../../tree/deed';
import { nodeKind } from '../../tree/nodeKind';
import { BattleUtils } from '../BattleUtils';
import { BehaviorTreeUtils, EffectPositionBtType } from '../BehaviorTreeUtils';
import { effectOf } from '../effectOf';
import { EffectLayerBtType, type Offset } from './bulletData';

const EFFECT = {
  EffectPath: '',
  /** Its animation, '' for the usual one. */
  EffectName: '',
  PositionType: EffectPositionBtType.Self,
  EffectOffset: { x: 0, y: 0 } as Offset,
  Rotate: 0,
  Scale: 1,
  SpeedRate: 1,
  FlipX: false,
  FlipY: false,
  EffectLayerType: EffectLayerBtType.Top,
};

const effect = deed<typeof EFFECT>('PlayEffectBtNodeVo', (board, data, source, results) => {
  if (source === 0 || !data.EffectPath) return;
  const direction = BattleUtils.getDirectionByID(source);
  const size = data.PositionType === EffectPositionBtType.Self ? board.getEnitiyScale(source) : 1;
  const position = BehaviorTreeUtils.effectPositionSelecter(board, results, data.PositionType);
  const look = {
    animation: data.EffectName,
    x: position.x + data.EffectOffset.x * size * direction,
    y: position.y + data.EffectOffset.y * size,
    angle: data.Rotate,
    scale: data.Scale * size,
    flipX: data.FlipX,
    flipY: data.FlipY,
    layer: data.EffectLayerType,
    speed: data.SpeedRate,
    direction,
  };
  board.addEffect(effectOf(data.EffectPath, look));
  PosUtils.Ins.recover(position);
});
/** Something that shows for a while, wherever it was placed. */
export const playEffect = (data: Partial<typeof EFFECT> & { EffectPath: string }) => effect({ ...EFFECT, ...data });

/** Seconds in which the banner comes and goes. */
const SLIDES = 0.5;

/** Calls out the name of the skill, and lets it be read. */
export const playYellSkill = nodeKind(
  'PlayYellSkillBtNodeVo',
  class PlayYellSkillBtNodeParser extends ActionBtNodeParser<{ PlayTime: number }> {
    protected override doActionOnce(): void {
      this._duration = this._data.PlayTime + SLIDES;
      const [first] = this._skillVoList;
      if (first?.sourceId) this._blackboard.yellSkill(first.sourceId, first.skillId, this._duration);
    }
  },
);
