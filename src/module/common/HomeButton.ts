import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';

export enum BUTTON_TYPE {
  ICON_WITH_TIME,
  ICON,
  LEFT_BOTTOM,
}

/** Groups of buttons on the home screen, named after the nodes that contain them. */
export type ButtonGroup =
  'TOP' | 'RIGHT' | 'RIGHT2' | 'LEFT_FIX' | 'LEFT_TOP' | 'LEFT' | 'LEFT_BOTTOM' | 'CENTER_BOTTOM' | 'RIGHT_BOTTOM';

export interface HomeButton {
  readonly icon: string;
  readonly buttonType: BUTTON_TYPE;
  readonly label?: string;
  /** Red dot that the button shows. */
  readonly noticeType?: number;
  /** Module that must be unlocked before the button is shown. */
  readonly unlockModule?: Module;
  /** Module or view class that the button opens. The button stays hidden while the target doesn't exist. */
  readonly target?: string | Module;
  /** Whether the button is available now. Without this function, it always is. */
  readonly isOpenFunc?: () => boolean;
  readonly clickFunc: () => void;
  /** Returns the remaining time in seconds. */
  readonly timerFunc?: () => number;
  /**
   * Group of a button that isn't in the fixed button order of the home screen. Such buttons come last in their group.
   */
  readonly group?: ButtonGroup;
}

/** Buttons by id. A feature exports its own from a file `homeButtons.ts`. */
export type HomeButtons = Readonly<Record<string, HomeButton>>;

/** Properties of a button that opens a view. */
export const viewButton = (target: string, data?: unknown) => ({
  target,
  clickFunc: () => void UIMgr.Ins.openByName(target, UILayerType.View, data),
});
