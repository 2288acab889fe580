import { JumpMgr } from '#core/jump/JumpMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { LogMgr } from '#extension/event/LogMgr';
import { BUTTON_TYPE, type ButtonGroup, type HomeButton, type HomeButtons } from '../../common/HomeButton';
import { HANDUP_BTN_GROUP_CONFIG } from './HangUpToolsBtnConfig';

const buttonFiles: Record<string, HomeButtons> = import.meta.glob('../../**/homeButtons.ts', {
  eager: true,
  import: 'default',
});

const { ICON_WITH_TIME, ICON, LEFT_BOTTOM } = BUTTON_TYPE;

/** Buttons on the home screen that lead to the game's features. */
export class MainBtnConfig {
  /** Buttons of all features, by their ids. */
  static readonly BTN_CONFIG: HomeButtons = Object.assign({}, ...Object.values(buttonFiles));

  static readonly BTN_PREFAB_BY_TYPE: Readonly<Record<BUTTON_TYPE, string>> = {
    [ICON_WITH_TIME]: 'hangup/prefabs/view/mainButton2',
    [ICON]: 'hangup/prefabs/view/mainButton',
    [LEFT_BOTTOM]: 'hangup/prefabs/view/mainButton',
  };

  /** Ids of the buttons in a group, in their order. */
  static buttonIdsOf(group: ButtonGroup): string[] {
    const others = Object.entries(MainBtnConfig.BTN_CONFIG).filter(([, button]) => button.group === group);
    return [...HANDUP_BTN_GROUP_CONFIG[group], ...others.map(([id]) => id)];
  }

  static isShown(id: string): boolean {
    const { unlockModule, target, isOpenFunc }: HomeButton = MainBtnConfig.BTN_CONFIG[id];
    if (target !== undefined && !JumpMgr.Ins.hasTarget(target)) return false;
    return UnlockMgr.Ins.checkPass(unlockModule).allow && (callButtonFunction(isOpenFunc, false) ?? true);
  }

  /** Seconds that the button counts down; 0 if it has no countdown. */
  static getSecondsLeft({ timerFunc }: HomeButton): number {
    return callButtonFunction(timerFunc, 0) ?? 0;
  }
}

/**
 * Calls a function from a button's configuration, if there is one. If it throws an error, logs the error and returns
 * `fallback`, so that the other buttons still work.
 */
function callButtonFunction<T>(rule: (() => T) | undefined, fallback: T): T | undefined {
  try {
    return rule?.();
  } catch (error) {
    LogMgr.logError('Function of a home screen button failed:', error);
    return fallback;
  }
}
