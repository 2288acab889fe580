import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { AudioConfig } from '#define/AudioConfig';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { EChatChannelType_Chat_Enum as Channel, ChatInfo_Chat_S2C, SendMessage_Chat_C2S } from '#proxy/ChatProto';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { MailProxy } from '../mail/MailProxy';
import { ChatModule, ChatModuleEventType, PRIVATE_NOTICE } from './ChatModule';
import { ChatProxy } from './ChatProxy';

const { EChatChannelTypeWorld: World, EChatChannelTypePrivate: Private } = Channel;

let harness: FeatureHarness;
beforeEach(() => {
  harness = createFeatureHarness((...players) => {
    for (const player of players) advanceToStage(player, 15);
  });
});
afterEach(() => harness.end());

const sendFromOther = (channelType: Channel, content: string) =>
  harness.otherClient.ask(SendMessage_Chat_C2S, { channelType, content, playerId: harness.player.id });
const shownTexts = (channel: Channel, partner = 0) =>
  ChatModule.Ins.getDataProvider(channel, partner).map(({ info }) => info.content);

test('no message is missing or doubled after lists, pushes and a reconnect', async () => {
  sendFromOther(World, '一');
  await harness.waitUntilIdle();
  ChatModule.Ins.fetch(World);
  sendFromOther(World, '二');
  await harness.waitUntilIdle();
  harness.network.breakConnections();
  sendFromOther(World, '三');
  sendFromOther(Private, '在吗');
  harness.connect();
  AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameSuccess, {});
  await harness.waitUntilIdle();
  expect([shownTexts(World), shownTexts(Private)]).toEqual([['一', '二', '三'], ['在吗']]);
  expect(ChatModule.Ins.newestMessage?.info.content).toBe('在吗');
});

test('messages without id or receiver are merged and assigned to the right chat', () => {
  const { player, otherPlayer } = harness;
  let sendDt = 0;
  const createMessage = (from: { id: number }, content: string, channelType = World) => {
    const fromPlayer = { playerId: from.id, name: content };
    return Object.assign(new ChatInfo_Chat_S2C(), { channelType, fromPlayer, content, sendDt: ++sendDt });
  };
  const receiveList = (...messages: ChatInfo_Chat_S2C[]) =>
    ChatModule.Ins.handleMessageList({ channelType: messages[0].channelType, msgId: 0 }, messages);
  const [one, two, three, four] = ['一', '二', '三', '四'].map((text) => createMessage(otherPlayer, text));
  receiveList(one, two);
  ChatModule.Ins.AddNewMsg(three);
  receiveList(two, three, four);
  expect(shownTexts(World)).toEqual(['一', '二', '三', '四']);
  receiveList(createMessage(otherPlayer, '九'), createMessage(otherPlayer, '十'));
  expect(shownTexts(World), 'messages are missing between the old ones and the list').toEqual(['九', '十']);

  receiveList(createMessage(player, '在吗', Private), createMessage(otherPlayer, '在', Private));
  ChatModule.Ins.setPrivateReceiver(1001);
  ChatModule.Ins.AddNewMsg(createMessage(player, '你好', Private));
  expect([shownTexts(Private, otherPlayer.id), shownTexts(Private, 1001)]).toEqual([['在吗', '在'], ['你好']]);
  expect(ChatModule.Ins.newestMessage?.info.content).toBe('你好');
});

test('everyone who has written is listed for private chats, and an unread private message lights the red dot', async () => {
  const playSound = vi.spyOn(AudioMgr.Ins, 'playSound');
  const otherId = harness.otherPlayer.id;
  const partners = () => ChatModule.Ins.GetPrivatePlayerList().map(({ playerId }) => playerId);
  const hasRedDot = () => NoticeMgr.Ins.hasRedDot(PRIVATE_NOTICE);
  sendFromOther(World, '大家好');
  await harness.waitUntilIdle();
  expect([partners(), hasRedDot()]).toEqual([[otherId], false]);
  expect(playSound).not.toHaveBeenCalled();
  sendFromOther(Private, '在吗');
  await harness.waitUntilIdle();
  expect([hasRedDot(), ChatModule.Ins.hasUnread(otherId)]).toEqual([true, true]);
  ChatProxy.Ins.SendMessageRequest({ channelType: Private, playerId: otherId, content: '在' });
  await harness.waitUntilIdle();
  expect(shownTexts(Private, otherId)).toEqual(['在吗', '在']);
  expect(playSound.mock.calls).toEqual([[AudioConfig.Message]]);

  for (let i = 1; i <= 25; i++) {
    const fromPlayer = { playerId: 5000 + i, name: `${i}` };
    ChatModule.Ins.AddNewMsg(
      Object.assign(new ChatInfo_Chat_S2C(), { msgId: 900 + i, channelType: World, fromPlayer }),
    );
  }
  expect([partners().length, partners().includes(otherId)], 'players with a private chat stay listed').toEqual([
    20,
    true,
  ]);

  ChatProxy.Ins.RemoveChatListRequest({ tPlayerId: otherId });
  await harness.waitUntilIdle();
  expect([shownTexts(Private), partners().includes(otherId), hasRedDot()]).toEqual([[], false, false]);
});

test('messages of players on the black list are hidden, including earlier ones', async () => {
  let updateCount = 0;
  ChatModule.Ins.addListener(ChatModuleEventType.UpdateMessageList, () => updateCount++);
  sendFromOther(World, '一');
  sendFromOther(Private, '在吗');
  await harness.waitUntilIdle();
  expect(ChatModule.Ins.hasUnread(harness.otherPlayer.id)).toBe(true);
  const before = updateCount;
  MailProxy.Ins.JoinMailBlackListRequest({ playerId: harness.otherPlayer.id });
  await harness.waitUntilIdle();
  sendFromOther(World, '二');
  await harness.waitUntilIdle();
  expect([shownTexts(World), updateCount > before, ChatModule.Ins.hasUnread(harness.otherPlayer.id)]).toEqual([
    [],
    true,
    false,
  ]);
  MailProxy.Ins.TickOutMailBlackListRequest({ playerId: harness.otherPlayer.id });
  await harness.waitUntilIdle();
  expect(shownTexts(World)).toEqual(['一', '二']);
});

test('the chat is empty after switching accounts', async () => {
  sendFromOther(Private, '在吗');
  await harness.waitUntilIdle();
  harness.enter(harness.otherPlayer);
  expect([shownTexts(Private), NoticeMgr.Ins.hasRedDot(PRIVATE_NOTICE), ChatModule.Ins.GetPrivatePlayerList()]).toEqual(
    [[], false, []],
  );
});
