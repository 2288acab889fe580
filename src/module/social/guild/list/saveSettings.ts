import type { Flag } from '#component/widget/GuildFlag';
import { checkTyped } from '#core/sdk/checkText';
import { PopMgr } from '#core/tip/PopMgr';
import type { BaseView } from '#core/view/BaseView';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { GuildProxy } from '../GuildProxy';
import type { JoinSettings } from './JoinForm';

interface Settings {
  readonly joining?: JoinSettings;
  readonly flag?: Flag;
}

/** Sends the changed settings, and shows a message once the server has accepted all of them. */
export function saveSettings(view: BaseView, { joining, flag }: Settings, onSaved: () => void = () => {}): void {
  const requests: ((onEnd: OnEnd) => void)[] = [];
  if (joining) requests.push((onEnd) => GuildProxy.Ins.ModifyRequireRequest(joining, [], onEnd));
  if (flag) requests.push((onEnd) => GuildProxy.Ins.ChangeAvatarRequest(flag, [], onEnd));
  const send = () => {
    const release = view.lockButton('confirmBtn');
    const finish = view.whileShown(onSaved);
    let [running, refused] = [requests.length, 0];
    const onEnd: OnEnd = (failure) => {
      running--;
      if (failure !== undefined) refused++;
      if (running > 0) return;
      release();
      if (refused > 0) return;
      PopMgr.Ins.show('修改成功');
      finish();
    };
    for (const request of requests) request(onEnd);
  };
  checkTyped(view, 'confirmBtn', joining?.inviteContent ?? '', send);
}
