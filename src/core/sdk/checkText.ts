import type { PerformType } from '#define/PerformType';
import { PopMgr } from '../tip/PopMgr';

import { SDKMgr } from './SDKMgr';

/** Calls back once the host has accepted what the player typed; it is asked while the switch is on. */
export function checkText(text: string, callback: () => void, performSwitch: PerformType): void {
  if (!SDKMgr.Ins.isOn(performSwitch)) {
    callback();
    return;
  }
  SDKMgr.Ins.sdk.checkText(text, (isAccepted) => {
    if (isAccepted) callback();
    else PopMgr.Ins.refuse('内容未通过检查，请修改后再试');
  });
}
