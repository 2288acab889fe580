import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { singleton } from '#extension/base/singleton';
import { UILayerType } from '#extension/view/layers';
import { UIMgr } from '../manager/UIMgr';
import { openTip } from './openTip';

/** Side of the control on which its tooltip is preferably shown. Layouts store these numbers. */
export enum TooltipType {
  Above,
  Below,
}

export interface Tooltip {
  text: string;
  control: Node;
  type: TooltipType;
}

/** Shows tooltips, which are short texts beside a control. Only one tooltip is visible at a time. */
@RefClass
export class TooltipMgr {
  static get Ins(): TooltipMgr {
    return singleton(TooltipMgr);
  }

  /** Shows a tooltip. It closes after a while, or at the next touch. */
  show(text: string, control: Node, type = TooltipType.Above): void {
    openTip<Tooltip>('TooltipView', UILayerType.Tooltip, { text, control, type });
  }

  hide(): void {
    UIMgr.Ins.close('TooltipView');
  }
}
