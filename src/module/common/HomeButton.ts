import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';

export enum BUTTON_TYPE {
  ICON_WITH_TIME,
  ICON,
  LEFT_BOTTOM,
}

/** Where buttons stand on the home screen: the nodes that hold them. */
export type ButtonGroup =
  'TOP' | 'RIGHT' | 'RIGHT2' | 'LEFT_FIX' | 'LEFT_TOP' | 'LEFT' | 'LEFT_BOTTOM' | 'CENTER_BOTTOM' | 'RIGHT_BOTTOM';

/** A button of the home screen. */
export interface HomeButton {
  readonly icon: string;
  readonly buttonType: BUTTON_TYPE;
  readonly label?: string;
  /** The red dot that it follows. */
  readonly noticeType?: number;
  /** It shows once this module is unlocked. */
  readonly unlockModule?: Module;
  /** What it leads to: a module, or the name of a class. A button that leads nowhere stays hidden. */
  readonly target?: string | Module;
  /** Whether there is something behind it now; always, without it. */
  readonly isOpenFunc?: () => boolean;
  readonly clickFunc: () => void;
  /** Seconds left. */
  readonly timerFunc?: () => number;
  /** For a button that the order of the groups doesn't name: it comes last there. */
  readonly group?: ButtonGroup;
}

/** By their ids. A feature exports its own from a file `homeButtons.ts`. */
export type HomeButtons = Readonly<Record<string, HomeButton>>;

/** For a button that opens a window. */
export const toView = (target: string, data?: unknown) => ({
  target,
  clickFunc: () => void UIMgr.Ins.openByName(target, UILayerType.View, data),
});
