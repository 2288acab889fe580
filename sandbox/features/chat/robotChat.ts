import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { pickRandom } from '#sandbox/common/pickRandom';
import { isOnline } from '#sandbox/common/presence';
import { delayedJob, eachSecond } from '#sandbox/core/JobScheduler';
import { isRobot, robotIds } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';
import { WORLD_CHAT_KEY } from './channels';
import { chooseAnswer, chooseChatText } from './robotTexts';
import { sendChatMessage } from './sendChatMessage';
import { storedMessagesOf } from './storedMessages';

/** Seconds between two messages that robots write by themselves. */
const MESSAGE_INTERVAL = 60;
/** Seconds for which robots stay silent after real players have talked with each other. */
const SILENCE_AFTER_TALK = 300;
/** Seconds until a robot answers a message. */
export const ANSWER_DELAY = 4;

/** Time from which robots may write by themselves again, in epoch seconds. */
const silentUntil = new WeakMap<World, number>();

function sendRobotMessage(world: World, text: string): void {
  const robot = pickRandom(robotIds.map((id) => world.findPlayer(id)).filter(isOnline));
  sendChatMessage(robot, Channel.EChatChannelTypeWorld, { key: WORLD_CHAT_KEY, players: world.onlinePlayers }, text);
  silentUntil.set(world, world.now + MESSAGE_INTERVAL);
}

eachSecond((world) => {
  if (world.now < (silentUntil.get(world) ?? 0) || world.onlinePlayers.length === 0) return;
  sendRobotMessage(world, chooseChatText(world));
});

const answerJob = delayedJob('worldAnswer', (world, channel: string) => {
  const question = storedMessagesOf(world, channel).findLast(({ from }) => from && !isRobot(from));
  sendRobotMessage(world, chooseAnswer(world, question?.content ?? ''));
});

/**
 * Lets a robot answer a real player's message in the world channel if no other real player has written lately. If
 * several real players talk with each other, robots stay silent for a while.
 */
export function answerWorldMessage(world: World): void {
  const onlineIds = new Set(world.onlinePlayers.map(({ id }) => id));
  const recentMessages = storedMessagesOf(world, WORLD_CHAT_KEY).filter(
    ({ from = 0, sendDt }) => onlineIds.has(from) && sendDt > world.now - SILENCE_AFTER_TALK,
  );
  const isConversation = recentMessages.some(
    (message, i) =>
      i > 0 &&
      message.from !== recentMessages[i - 1].from &&
      message.sendDt <= recentMessages[i - 1].sendDt + MESSAGE_INTERVAL,
  );
  silentUntil.set(world, world.now + (isConversation ? SILENCE_AFTER_TALK : MESSAGE_INTERVAL));
  if (isConversation) answerJob.cancel(world, WORLD_CHAT_KEY);
  else answerJob.schedule(world, WORLD_CHAT_KEY, world.now + ANSWER_DELAY);
}
