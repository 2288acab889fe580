/*
 * Sends up to two independent requests, one for the join settings and one for the flag, and treats
 * their answers as one result. The typed recruiting text goes through checkTypedText first, which
 * receives `send` as its continuation.
 */
import type { FlagPictures } from '#component/widget/GuildFlag';
import { checkTypedText } from '#core/sdk/checkText';
import { PopMgr } from '#core/tip/PopMgr';
import type { BaseView } from '#core/view/BaseView';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { GuildProxy } from '../GuildProxy';
import type { JoinSettings } from './JoinForm';

interface ChangedSettings {
  readonly joinSettings?: JoinSettings;
  readonly flag?: FlagPictures;
}

/** Sends the changed settings, and shows a message once the server has accepted all of them. */
export function saveSettings(
  view: BaseView,
  { joinSettings, flag }: ChangedSettings,
  onSaved: () => void = () => {},
): void {
  // Needs at least one entry, because the button is unlocked from a request's answer.
  const requests: ((onEnd: OnEnd) => void)[] = [];
  if (joinSettings) requests.push((onEnd) => GuildProxy.Ins.ModifyRequireRequest(joinSettings, [], onEnd));
  if (flag) requests.push((onEnd) => GuildProxy.Ins.ChangeAvatarRequest(flag, [], onEnd));
  const send = () => {
    const unlockButton = view.lockButton('confirmBtn');
    const onSavedIfShown = view.whileShown(onSaved);
    let [pendingCount, failedCount] = [requests.length, 0];
    // Runs once per request. With two requests, the first answer lowers pendingCount to 1 and
    // returns; the second unlocks the button, and reports success if neither failed.
    const onEnd: OnEnd = (failure) => {
      pendingCount--;
      if (failure !== undefined) failedCount++;
      if (pendingCount > 0) return;
      unlockButton();
      if (failedCount > 0) return;
      PopMgr.Ins.show('修改成功');
      onSavedIfShown();
    };
    for (const request of requests) request(onEnd);
  };
  checkTypedText(view, 'confirmBtn', joinSettings?.inviteContent ?? '', send);
}
