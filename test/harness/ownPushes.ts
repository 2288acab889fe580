import { onTestFinished } from 'vitest';
import { moduleIdOf } from '#proxy/serverModules';
import { Session } from '#sandbox/core/Session';

type Push = Parameters<Session['sendPush']>[0];

/** How other servers treat pushes that a request causes for its own sender. Our server sends them before the answer. */
export enum OwnPushes {
  /**
   * Leaves out pushes that only our server has, and those of the request's own protocol module. The others are sent,
   * such as the progress of tasks.
   */
  Few,
  /** Sends all pushes after the answer. */
  Late,
}

/** Pushes whose content is in no answer. Every server sends them. */
const NEEDED = [
  'SBattleInfoP',
  'NewMessageP',
  'CommonActivityInfoP',
  'ActivityListP',
  'ActivityBaseInfoP',
  'PushRechargeP',
  'SeasonBattleExtInfoP',
];

const nameOf = ({ messageClass }: Push) => messageClass.name.split('_')[0];

let kind: OwnPushes | undefined;
let module = 0;
let late: Push[] = [];

/** Applies a treatment of pushes until the end of the test. */
export function sendOwnPushes(how: OwnPushes): void {
  kind = how;
  onTestFinished(() => {
    kind = undefined;
  });
}

/** Private members of `Session`. */
interface Inner {
  readonly held?: Push[];
  take(frame: { readonly module: number }): void;
}

const session = Session.prototype;
const inner = session as unknown as Inner;
const { sendPush } = session;
const { take } = inner;

session.sendPush = function (push) {
  const isOwn = (this as unknown as Inner).held !== undefined;
  const { messageClass } = push;
  // Only our server has test commands, so nothing is left out for them.
  const isSpared =
    module !== moduleIdOf('Test') &&
    (messageClass.extra || (messageClass.module.id === module && !NEEDED.includes(nameOf(push))));
  if (isOwn && kind === OwnPushes.Late) late.push(push);
  else if (!isOwn || kind === undefined || !isSpared) sendPush.call(this, push);
};

inner.take = function (this: Session & Inner, frame) {
  ({ module } = frame);
  take.call(this, frame);
  const due = late;
  late = [];
  for (const push of due) sendPush.call(this, push);
};
