import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { pick } from '#sandbox/common/pick';
import { isOnline } from '#sandbox/common/presence';
import { delayedJob, eachSecond } from '#sandbox/core/JobScheduler';
import { isRobot, robotIds } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';
import { WORLD } from './channels';
import { linesOf } from './lines';
import { say } from './say';
import { answerTo, nextSaying } from './sayings';

/** Seconds between two messages that robots write by themselves. */
const MESSAGE_INTERVAL = 60;
/** Seconds for which robots stay silent after real players have talked with each other. */
const SILENCE_AFTER_TALK = 300;
/** Seconds until a robot answers a message. */
export const ANSWER_DELAY = 4;

/** Time from which robots may write by themselves again, in epoch seconds. */
const silence = new WeakMap<World, number>();

function speak(world: World, text: string): void {
  const speaker = pick(robotIds.map((id) => world.findPlayer(id)).filter(isOnline));
  say(speaker, Channel.EChatChannelTypeWorld, { key: WORLD, players: world.onlinePlayers }, text);
  silence.set(world, world.now + MESSAGE_INTERVAL);
}

eachSecond((world) => {
  if (world.now < (silence.get(world) ?? 0) || world.onlinePlayers.length === 0) return;
  speak(world, nextSaying(world));
});

const answer = delayedJob('worldAnswer', (world, channel: string) => {
  const asked = linesOf(world, channel).findLast(({ from }) => from && !isRobot(from));
  speak(world, answerTo(world, asked?.content ?? ''));
});

/**
 * Called when a real player has written in the world channel. A robot answers if the player is alone. If several
 * players talk with each other, robots stay silent for a while.
 */
export function answerWorldMessage(world: World): void {
  const present = new Set(world.onlinePlayers.map(({ id }) => id));
  const said = linesOf(world, WORLD).filter(
    ({ from = 0, sendDt }) => present.has(from) && sendDt > world.now - SILENCE_AFTER_TALK,
  );
  const isTalk = said.some(
    (line, i) => i > 0 && line.from !== said[i - 1].from && line.sendDt <= said[i - 1].sendDt + MESSAGE_INTERVAL,
  );
  silence.set(world, world.now + (isTalk ? SILENCE_AFTER_TALK : MESSAGE_INTERVAL));
  if (isTalk) answer.cancel(world, WORLD);
  else answer.schedule(world, WORLD, world.now + ANSWER_DELAY);
}
