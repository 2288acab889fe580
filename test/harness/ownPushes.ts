import { onTestFinished } from 'vitest';
import { moduleIdOf } from '#proxy/serverModules';
import { Session } from '#sandbox/core/Session';

type Push = Parameters<Session['sendPush']>[0];

/**
 * Ways in which other servers send the pushes that a request causes for the player who sent it. The local server sends
 * them before the answer.
 */
export enum OwnPushes {
  /**
   * Leaves out pushes that only the local server has, and pushes of the same protocol module as the request. Sends all
   * others, such as the progress of tasks.
   */
  Few,
  /** Sends all pushes after the answer. */
  Late,
}

/** Pushes that every server sends, because no answer contains their content. */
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

let currentBehaviour: OwnPushes | undefined;
let module = 0;
let latePushes: Push[] = [];

/** Changes how the server sends pushes, until the end of the test. */
export function changeOwnPushes(newBehaviour: OwnPushes): void {
  currentBehaviour = newBehaviour;
  onTestFinished(() => {
    currentBehaviour = undefined;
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
  // Whether other servers leave out this push. Pushes of test commands are always sent, because other servers don't
  // have these commands.
  const isOmitted =
    module !== moduleIdOf('Test') &&
    (messageClass.extra || (messageClass.module.id === module && !ESSENTIAL_PUSHES.includes(nameOf(push))));
  if (isOwn && currentBehaviour === OwnPushes.Late) latePushes.push(push);
  else if (!isOwn || currentBehaviour === undefined || !isOmitted) sendPush.call(this, push);
};

sessionInternals.handleRequest = function (this: Session & SessionInternals, frame) {
  ({ module } = frame);
  handleRequest.call(this, frame);
  const duePushes = latePushes;
  latePushes = [];
  for (const push of duePushes) sendPush.call(this, push);
};
