import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { singleton } from '#extension/base/singleton';
import { UILayerType } from '#extension/view/layers';
import { UIMgr } from '../manager/UIMgr';
import { openTip } from './openTip';

/** On which side of its control a tooltip stands when there is room. Layouts store the numbers. */
export enum TooltipType {
  Above,
  Below,
}

export interface Tooltip {
  text: string;
  control: Node;
  type: TooltipType;
}

/** Shows a short text beside a control, one at a time. */
@RefClass
export class TooltipMgr {
  static get Ins(): TooltipMgr {
    return singleton(TooltipMgr);
  }

  /** It goes by itself after a while, or at the next touch. */
  show(text: string, control: Node, type = TooltipType.Above): void {
    openTip<Tooltip>('TooltipView', UILayerType.Tooltip, { text, control, type });
  }

  hide(): void {
    UIMgr.Ins.close('TooltipView');
  }
}
