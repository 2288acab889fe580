import { UIMgr } from '#core/manager/UIMgr';
import type { Node } from '#engine/scene/Node';
import type { BtnEvents, BtnEventType } from '#extension/component/GameButton';
import { UILayerType } from '#extension/view/layers';
import { CommonRulerHelperView, type RuleHelpData } from './CommonRulerHelperView';

type HelpContent = Omit<RuleHelpData, 'worldPos'>;
type TapEventArgs = BtnEvents[BtnEventType.OnTouchTap];

/** Shows the rules of a feature, in a bubble that points at the button. */
export const showRulesAt = (button: Node, rules: HelpContent): void =>
  void UIMgr.Ins.open(CommonRulerHelperView, UILayerType.View, { ...rules, worldPos: button.toWorld(0, 0) });

/** Returns the tap handler of a help button: `this.onTap('btn_help', helpHandler({ moduleId: Module.Canyon }))`. */
export const helpHandler =
  (rules: HelpContent) =>
  (_event: unknown, [button]: TapEventArgs): void =>
    showRulesAt(button.node, rules);
