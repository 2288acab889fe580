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
const ESSENTIAL_PUSHES = [
  'SBattleInfoP',
  'NewMessageP',
  'CommonActivityInfoP',
  'ActivityListP',
  'ActivityBaseInfoP',
  'PushRechargeP',
  'SeasonBattleExtInfoP',
];

const nameOf = ({ messageClass }: Push) => messageClass.name.split('_')[0];

let treatment: OwnPushes | undefined;
let module = 0;
let latePushes: Push[] = [];

/** Applies a treatment of pushes until the end of the test. */
export function sendOwnPushes(newTreatment: OwnPushes): void {
  treatment = newTreatment;
  onTestFinished(() => {
    treatment = undefined;
  });
}

/** Private members of `Session`. */
interface SessionInternals {
  readonly heldPushes?: Push[];
  handleRequest(frame: { readonly module: number }): void;
}

const session = Session.prototype;
const sessionInternals = session as unknown as SessionInternals;
const { sendPush } = session;
const { handleRequest } = sessionInternals;

session.sendPush = function (push) {
  const isOwn = (this as unknown as SessionInternals).heldPushes !== undefined;
  const { messageClass } = push;
  // Only our server has test commands, so nothing is left out for them.
  const isOmitted =
    module !== moduleIdOf('Test') &&
    (messageClass.extra || (messageClass.module.id === module && !ESSENTIAL_PUSHES.includes(nameOf(push))));
  if (isOwn && treatment === OwnPushes.Late) latePushes.push(push);
  else if (!isOwn || treatment === undefined || !isOmitted) sendPush.call(this, push);
};

sessionInternals.handleRequest = function (this: Session & SessionInternals, frame) {
  ({ module } = frame);
  handleRequest.call(this, frame);
  const duePushes = latePushes;
  latePushes = [];
  for (const push of duePushes) sendPush.call(this, push);
};
