import { UIMgr } from '#core/manager/UIMgr';
import type { Node } from '#engine/scene/Node';
import { UILayerType } from '#extension/view/layers';
import { CommonRulerHelperView, type RuleHelp } from './CommonRulerHelperView';

/** Shows the rules of a feature, in a bubble that points at the help button. */
export const showRulesAt = (button: Node, rules: Omit<RuleHelp, 'worldPos'>): void =>
  void UIMgr.Ins.open(CommonRulerHelperView, UILayerType.View, { ...rules, worldPos: button.toWorld(0, 0) });
