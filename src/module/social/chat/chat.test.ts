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

let play: FeatureHarness;
beforeEach(() => {
  play = createFeatureHarness((...players) => {
    for (const player of players) advanceToStage(player, 15);
  });
});
afterEach(() => play.end());

const say = (channelType: Channel, content: string) =>
  play.otherClient.ask(SendMessage_Chat_C2S, { channelType, content, playerId: play.player.id });
const texts = (channel: Channel, partner = 0) =>
  ChatModule.Ins.getDataProvider(channel, partner).map(({ info }) => info.content);

test('no message is missing or doubled after lists, pushes and a reconnect', async () => {
  say(World, '一');
  await play.waitUntilIdle();
  ChatModule.Ins.fetch(World);
  say(World, '二');
  await play.waitUntilIdle();
  play.network.cut();
  say(World, '三');
  say(Private, '在吗');
  play.connect();
  AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameSuccess, {});
  await play.waitUntilIdle();
  expect([texts(World), texts(Private)]).toEqual([['一', '二', '三'], ['在吗']]);
  expect(ChatModule.Ins.newest?.info.content).toBe('在吗');
});

test('messages without id or receiver are merged and assigned to the right chat', () => {
  const { player, other } = play;
  let sendDt = 0;
  const line = (from: { id: number }, content: string, channelType = World) => {
    const fromPlayer = { playerId: from.id, name: content };
    return Object.assign(new ChatInfo_Chat_S2C(), { channelType, fromPlayer, content, sendDt: ++sendDt });
  };
  const take = (...lines: ChatInfo_Chat_S2C[]) =>
    ChatModule.Ins.handleMessageList({ channelType: lines[0].channelType, msgId: 0 }, lines);
  const [one, two, three, four] = ['一', '二', '三', '四'].map((text) => line(other, text));
  take(one, two);
  ChatModule.Ins.AddNewMsg(three);
  take(two, three, four);
  expect(texts(World)).toEqual(['一', '二', '三', '四']);
  take(line(other, '九'), line(other, '十'));
  expect(texts(World), 'messages are missing between the old ones and the list').toEqual(['九', '十']);

  take(line(player, '在吗', Private), line(other, '在', Private));
  ChatModule.Ins.setPrivateReceiver(1001);
  ChatModule.Ins.AddNewMsg(line(player, '你好', Private));
  expect([texts(Private, other.id), texts(Private, 1001)]).toEqual([['在吗', '在'], ['你好']]);
  expect(ChatModule.Ins.newest?.info.content).toBe('你好');
});

test('everyone who has written is listed for private chats, and an unread private message lights the red dot', async () => {
  const playSound = vi.spyOn(AudioMgr.Ins, 'playSound');
  const bob = play.other.id;
  const partners = () => ChatModule.Ins.GetPrivatePlayerList().map(({ playerId }) => playerId);
  const isLit = () => NoticeMgr.Ins.isLit(PRIVATE_NOTICE);
  say(World, '大家好');
  await play.waitUntilIdle();
  expect([partners(), isLit()]).toEqual([[bob], false]);
  expect(playSound).not.toHaveBeenCalled();
  say(Private, '在吗');
  await play.waitUntilIdle();
  expect([isLit(), ChatModule.Ins.hasUnread(bob)]).toEqual([true, true]);
  ChatProxy.Ins.SendMessageRequest({ channelType: Private, playerId: bob, content: '在' });
  await play.waitUntilIdle();
  expect(texts(Private, bob)).toEqual(['在吗', '在']);
  expect(playSound.mock.calls).toEqual([[AudioConfig.Message]]);

  for (let i = 1; i <= 25; i++) {
    const fromPlayer = { playerId: 5000 + i, name: `${i}` };
    ChatModule.Ins.AddNewMsg(
      Object.assign(new ChatInfo_Chat_S2C(), { msgId: 900 + i, channelType: World, fromPlayer }),
    );
  }
  expect([partners().length, partners().includes(bob)], 'players with a private chat stay listed').toEqual([20, true]);

  ChatProxy.Ins.RemoveChatListRequest({ tPlayerId: bob });
  await play.waitUntilIdle();
  expect([texts(Private), partners().includes(bob), isLit()]).toEqual([[], false, false]);
});

test('messages of players on the black list are hidden, including earlier ones', async () => {
  let changes = 0;
  ChatModule.Ins.addListener(ChatModuleEventType.UpdateMessageList, () => changes++);
  say(World, '一');
  say(Private, '在吗');
  await play.waitUntilIdle();
  expect(ChatModule.Ins.hasUnread(play.other.id)).toBe(true);
  const before = changes;
  MailProxy.Ins.JoinMailBlackListRequest({ playerId: play.other.id });
  await play.waitUntilIdle();
  say(World, '二');
  await play.waitUntilIdle();
  expect([texts(World), changes > before, ChatModule.Ins.hasUnread(play.other.id)]).toEqual([[], true, false]);
  MailProxy.Ins.TickOutMailBlackListRequest({ playerId: play.other.id });
  await play.waitUntilIdle();
  expect(texts(World)).toEqual(['一', '二']);
});

test('the chat is empty after switching accounts', async () => {
  say(Private, '在吗');
  await play.waitUntilIdle();
  play.enter(play.other);
  expect([texts(Private), NoticeMgr.Ins.isLit(PRIVATE_NOTICE), ChatModule.Ins.GetPrivatePlayerList()]).toEqual([
    [],
    false,
    [],
  ]);
});
