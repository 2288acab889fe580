import { PerformType } from '#define/PerformType';
import { PopMgr } from '../tip/PopMgr';
import type { BaseView } from '../view/BaseView';
import { SDKMgr } from './SDKMgr';

/**
 * Asks the host to check a text, and calls `callback` if the text is accepted. If the switch `performSwitch` is off,
 * every text is accepted without a check. `onEnd` is called after the check, whatever the result.
 */
export function checkText(
  text: string,
  callback: () => void,
  performSwitch: PerformType,
  onEnd: () => void = () => {},
): void {
  requestCheck(text, performSwitch, (isAccepted) => {
    onEnd();
    handleResult(isAccepted, callback);
  });
}

/**
 * Checks what the player typed into a view. The button is locked until the host answers. The result is ignored once the
 * view has closed or shows something else.
 */
export function checkTypedText(view: BaseView, button: string, text: string, callback: () => void): void {
  const release = view.lockButton(button);
  // The host may never answer, so closing the view also releases the button.
  view.addCleanup(release);
  const handleResultIfShown = view.whileShown(handleResult);
  requestCheck(text, PerformType.CheckTextValid, (isAccepted) => {
    release();
    handleResultIfShown(isAccepted, callback);
  });
}

function requestCheck(text: string, performSwitch: PerformType, done: (isAccepted: boolean) => void): void {
  if (SDKMgr.Ins.isSwitchOn(performSwitch)) SDKMgr.Ins.sdk.checkText(text, done);
  else done(true);
}

function handleResult(isAccepted: boolean, callback: () => void): void {
  if (isAccepted) callback();
  else PopMgr.Ins.showReason('内容未通过检查，请修改后再试');
}
