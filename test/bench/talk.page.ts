/*
 * Adds chat messages one at a time to the open chat window and times each together with the frame
 * that follows. After several unmeasured rounds, it compares heap, textures and the number of
 * scene nodes before and after one more round. A list that reuses its rows should end that round
 * with as many nodes as before.
 */
import { UIMgr } from '#core/manager/UIMgr';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { UILayerType } from '#extension/view/layers';
import { ChatModule } from '#module/social/chat/ChatModule';
import { ChatInfo_Chat_S2C } from '#proxy/ChatProto';
import { findView } from '../gallery/views';
import { limitRow, median } from './measure';
import { countTextures, measureMemory } from './pageMemory';
import { openSmallStage, runFrames } from './smallStage';

const MESSAGE_COUNT = 1000;

/**
 * Counts the node itself as 1 plus everything below it, so a node with two childless children
 * gives 3.
 */
const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child), 1);

/** Measures 1,000 new chat messages while the chat is open. */
export default async function measureChat() {
  countTextures();
  await openSmallStage();
  const { type, makeData } = await findView('ChatMainPanel');
  UIMgr.Ins.open(type, UILayerType.View, makeData(new URLSearchParams()));
  await runFrames(60);
  const measureState = () => ({ ...measureMemory(), nodes: countNodes(engine.root) });
  // Serves as the pattern for the new messages, which repeat these in turn. With no existing
  // messages, the new ones would carry only a `msgId`.
  const existingMessages = ChatModule.Ins.getDataProvider(1).map(({ info }) => info);
  // Lives outside `addMessages`, so the ids keep growing over all rounds and no two added messages
  // share one.
  let msgId = existingMessages.length;

  const addMessages = async () => {
    const times: number[] = [];
    for (let i = 0; i < MESSAGE_COUNT; i++) {
      // Copies the pattern into a new object each time. The new id comes last and therefore
      // replaces the copied one.
      const info = Object.assign(new ChatInfo_Chat_S2C(), existingMessages[i % existingMessages.length], {
        msgId: ++msgId,
      });
      const start = performance.now();
      ChatModule.Ins.AddNewMsg(info);
      const messageTime = performance.now() - start;
      const [frame] = await runFrames(1);
      // Adds the time of the call to the script time of the frame. Time that `runFrames` spends
      // waiting for loading is not part of either.
      times.push(messageTime + frame);
    }
    return median(times);
  };
  // Adds some messages without measuring them, because the first messages also compile code and fill caches.
  for (let round = 0; round < 3; round++) await addMessages();
  // Both states are taken with the chat open, so the difference covers only the 1,000 messages in
  // between.
  const before = measureState();
  const time = await addMessages();
  const after = measureState();
  return [
    limitRow('the frame that shows a new chat message', time, 2),
    limitRow(`heap kept by ${MESSAGE_COUNT} new messages`, (after.heap - before.heap) / 1024, 200, 'KB'),
    limitRow(
      'nodes and textures kept by the new chat messages',
      after.nodes - before.nodes + after.textures - before.textures,
      0,
      '',
    ),
  ];
}
