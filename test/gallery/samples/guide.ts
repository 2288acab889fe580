/*
 * Puts a node into the engine's scene and returns a guide step whose touch area is built on that
 * node, so the position from the URL decides where the guide points.
 */
import { GuideOperationType } from '#define/Guide';
import { engine } from '#engine/frame/Engine';
import { Node } from '#engine/scene/Node';
import type { GuideTarget } from '#module/guide/GuideEvaluator';
import { GuideTouchArea } from '#module/guide/GuideTouchArea';
import type { Samples } from '../views';

/** Creates a guide step that points at an enemy. `?x=240&y=400` sets the position of the enemy. */
function createGuideSign(urlParams = new URLSearchParams()): GuideTarget {
  const enemyNode = new Node('foe');
  // The defaults apply only to a missing parameter; an empty one becomes 0.
  enemyNode.setPosition(Number(urlParams.get('x') ?? 196), Number(urlParams.get('y') ?? 36));
  engine.root.addChild(enemyNode);
  return {
    stepId: 101,
    area: new GuideTouchArea(enemyNode, { x: 0, y: 0 }, ['round', '130']),
    tipTexts: ['快点它！', '嘘！大盗猫来偷狗粮！\n<color=#d44c31>用手指点它</color>，把它打跑！'],
    isFirst: true,
    guideType: GuideOperationType.EVENT_INTERACT,
  };
}

export default { GuideView: createGuideSign } satisfies Samples;
