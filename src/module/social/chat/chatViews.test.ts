import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { TabBarItemComponent } from '#component/tab/TabBarItemComponent';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { TimerManager } from '#core/time/TimerManager';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { BROADCAST } from '#define/Chat';
import { assets } from '#engine/assets/AssetStore';
import { EditBox } from '#engine/form/EditBox';
import { engine } from '#engine/frame/Engine';
import { Prefab } from '#engine/layout/Prefab';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { RichText } from '#engine/text/RichText';
import { UILayerType } from '#extension/view/layers';
import { EChatChannelType_Chat_Enum as Channel, ChatInfo_Chat_S2C, SendMessage_Chat_C2S } from '#proxy/ChatProto';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { JoinMailBlackList_Mail_C2S } from '#proxy/MailProto';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { broadcast } from '#sandbox/features/chat/broadcast';
import { sayPrivately } from '#sandbox/features/chat/privateTalks';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { setSwitches } from '#test/harness/setSwitches';
import { PlayerHooks } from '../../player/PlayerHooks';
import { ChatDataComponent } from './ChatDataComponent';
import { ChatMainPanel, type ChatTarget } from './ChatMainPanel';
import { ChatMessageList } from './ChatMessageList';
import { ChatModule } from './ChatModule';
import type { ShownPartner } from './ChatPartnerItem';
import { ChatView } from './ChatView';
import { GuildChatView } from './GuildChatView';

const { EChatChannelTypeWorld: World, EChatChannelTypePrivate: Private, EChatChannelTypeGuild: Guild } = Channel;

let play: FeatureHarness;
beforeEach(() => {
  setSwitches({ CloseWorldChat: 0 });
  play = createFeatureHarness((...players) => {
    for (const player of players) advanceToStage(player, 15);
  });
});
afterEach(() => {
  play.end();
  vi.restoreAllMocks();
});

const open = async (data?: ChatTarget) => {
  UIMgr.Ins.open(ChatMainPanel, UILayerType.View, data);
  await play.waitUntilIdle();
};
const column = () => UIMgr.Ins.getView(ChatMainPanel)!.component('talk', ChatMessageList);
const rows = () =>
  column().list!.dataProvider.map((entry) => (entry as { textFlow: string }).textFlow.replace(/<[^>]+>/g, ''));
const say = (channelType: Channel, content: string) =>
  play.otherClient.ask(SendMessage_Chat_C2S, { channelType, content, playerId: play.player.id });
const connectAgain = () => {
  play.connect();
  AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameSuccess, {});
  return play.waitUntilIdle();
};
const input = () => play.find('editBox_input').getComponent(EditBox)!;

test('Return sends the message, and a refused message returns to the input box', async () => {
  await open();
  input().focus();
  input().type('<b>大家好</b>/001');
  input().submit();
  expect([input().string, input().isEditing]).toEqual(['', true]);
  await play.waitUntilIdle();
  const words = play.find('gp_self').find('rt_content')!.getComponent(RichText)!.string;
  expect(words).toContain('&lt;b&gt;大家好&lt;/b&gt;<img src="chat/ui/emoji/bq_icon_expression001"');

  await play.tapAndWait('btn_send');
  for (let i = 0; i < 5; i++) {
    input().type(`${i}`);
    input().submit();
  }
  await play.waitUntilIdle();
  expect([play.shownMessages, input().string]).toEqual([['请输入内容', '说得太快了，喝口水再说吧'], '4']);
});

test('a player who may not write yet can read, and sees when writing unlocks', async () => {
  UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => false);
  await open();
  say(World, '大家好');
  await play.waitUntilIdle();
  expect([rows().at(-1), input().placeholder]).toEqual(['大家好', '通关第14关后可以发言']);
  input().type('我也在');
  await play.tapAndWait('btn_send');
  expect([play.shownMessages, input().string]).toEqual([['通关第14关后开启'], '我也在']);
});

test('the list scrolls to new messages, unless the player is reading older ones', async () => {
  await open();
  const { scrollerView: view } = column().list!;
  const hear = async (count: number) => {
    for (let i = 0; i < count; i++) {
      const info = { ...ChatModule.Ins.newest?.info, msgId: (ChatModule.Ins.newest?.info.msgId ?? 0) + 1 };
      ChatModule.Ins.AddNewMsg(Object.assign(new ChatInfo_Chat_S2C(), info, { content: `第${info.msgId}句` }));
    }
    await play.waitUntilIdle();
  };
  say(World, '一');
  await play.waitUntilIdle();
  await hear(60);
  expect(rows().length, 'messages and the row with the time').toBe(50);
  expect(view!.getScrollOffset().y).toBeCloseTo(view!.getMaxScrollOffset().y);

  view!.scrollToOffset(0, 1500);
  await play.waitUntilIdle();
  const seen = () => {
    const top = view!.node.worldRect().y + view!.node.height;
    const row = column().list!.content!.children.find((node) => node.worldRect().y < top - 80)!;
    return [row.find('rt_content')!.getComponent(RichText)!.string, Math.round(row.worldRect().y)];
  };
  const before = seen();
  await hear(5);
  expect([seen(), play.find('new_msg_tip').active]).toEqual([before, true]);
  await play.tapAndWait('new_msg_tip');
  expect(view!.getScrollOffset().y).toBeCloseTo(view!.getMaxScrollOffset().y);
});

test('a private chat opens with the chosen player and shows only their messages', async () => {
  const title = () => play.find('lb_curPrivatePeople').getComponent(Label)!.string;
  await open({ targetType: Private, targetPlayerId: 1001 });
  expect(title(), 'a player who has never written').toMatch(/^正在与 .+ 对话$/);
  say(Private, '在吗');
  await play.waitUntilIdle();
  expect(rows()).toEqual([]);
  expect(ChatModule.Ins.hasUnread(play.other.id)).toBe(true);
  PlayerHooks.Ins.talkTo?.(play.other.id);
  await play.waitUntilIdle();
  expect([rows().at(-1), title()]).toEqual(['在吗', `正在与 冒险者${play.other.id} 对话`]);
  expect(ChatModule.Ins.hasUnread(play.other.id)).toBe(false);

  // Without a chosen player, the panel opens an existing chat, even if it arrives only after a reconnect.
  UIMgr.Ins.close(ChatMainPanel);
  play.enter();
  play.network.cut();
  await open({ targetType: Private });
  await connectAgain();
  expect(rows().at(-1)).toBe('在吗');

  // Removing a chat opens the next one, until there is none left.
  while (play.shownMessages.length === 0) await play.tapAndWait('btn_removePrivate');
  expect([play.shownMessages, play.find('gp_private').active]).toEqual([['没有私聊对象'], false]);
});

test('a private chat stays open until the player chooses another one or removes it', async () => {
  const { player, other, network } = play;
  const whisper = (id: number) => {
    player.world.transact(() => sayPrivately(player.world.findPlayer(id), player.id, '在吗'));
    return play.waitUntilIdle();
  };
  say(World, '大家好');
  await whisper(1001);
  await whisper(1003);
  await open({ targetType: Private });
  await whisper(other.id);
  await whisper(1002);
  const list = () => play.find('list_privateTalkHeads').getComponent(ScrollerListComponent)!;
  const heads = () => list().dataProvider as ShownPartner[];
  const partner = () => heads().find(({ chosen }) => chosen)?.playerId;
  expect(partner(), 'the first player with a private chat').toBe(1001);
  ChatModule.Ins.fetch(Private, 1);
  await play.waitUntilIdle();
  expect(partner(), 'after older messages were loaded').toBe(1001);
  network.cut();
  await connectAgain();
  expect(partner(), 'after a reconnect').toBe(1001);

  network.isStalled = true;
  play.tap('btn_removePrivate');
  await play.tapAndWait(list().getItemByIndex(heads().findIndex(({ playerId }) => playerId === other.id))!);
  network.isStalled = false;
  await play.waitUntilIdle();
  expect(heads().some(({ playerId }) => playerId === 1001)).toBe(false);
  expect(partner(), 'after another chat was removed').toBe(other.id);
});

test('the row of players scrolls to the chosen one once, not after every message', async () => {
  const hear = (id: number) => {
    const line = { msgId: 1000 + id, channelType: World, fromPlayer: { playerId: id, name: `${id}` } };
    ChatModule.Ins.AddNewMsg(Object.assign(new ChatInfo_Chat_S2C(), line));
  };
  for (let id = 5000; id < 5015; id++) hear(id);
  await open({ targetType: Private, targetPlayerId: 5014 });
  const list = play.find('list_privateTalkHeads').getComponent(ScrollerListComponent)!;
  const { scrollerView: view } = list;
  const place = list.dataProvider.findIndex((head) => (head as ShownPartner).chosen);
  const [row, head] = [list.node, list.getItemByIndex(place)!].map((node) => node.worldRect());
  expect([head.x >= row.x, head.x + head.width <= row.x + row.width]).toEqual([true, true]);
  view!.scrollToOffset(0, 0);
  hear(5015);
  await play.waitUntilIdle();
  expect(Math.abs(view!.getScrollOffset().x), 'the list stays where the player has scrolled to').toBe(0);
});

test('a text typed for one player is not sent to another', async () => {
  const { player, other, otherClient } = play;
  const talkTo = (targetPlayerId: number) => open({ targetType: Private, targetPlayerId });
  await talkTo(other.id);
  input().type('只给你看');
  await talkTo(1001);
  expect(input().string).toBe('');
  await talkTo(other.id);
  expect(input().string).toBe('只给你看');

  // The host platform's text check is slow, and the receiver has blocked the player.
  setSwitches({ CloseWorldChat: 0, CheckTextValid: 1 });
  const check = vi.spyOn(SDKMgr.Ins.sdk, 'checkText').mockImplementation(() => {});
  otherClient.ask(JoinMailBlackList_Mail_C2S, { playerId: player.id });
  input().submit();
  input().submit();
  expect(check).toHaveBeenCalledOnce();
  await talkTo(1001);
  input().type('你好');
  check.mock.calls[0][1](true);
  await play.waitUntilIdle();
  expect([play.shownMessages, input().string, rows()]).toEqual([['对方拒收了你的消息'], '你好', []]);
  await talkTo(other.id);
  expect(input().string).toBe('只给你看');
});

test('each channel keeps its own unsent text, also the private channel before a player is chosen', async () => {
  await open();
  input().type('大家好');
  const typedIn = async (channel: Channel) => {
    const tabs = play.find('tabBar').getComponentsInChildren(TabBarItemComponent);
    await play.tapAndWait(tabs.find(({ data }) => data?.index === channel)!.node);
    return input().string;
  };
  expect(await typedIn(Channel.SameServer)).toBe('');
  // The server hasn't answered yet which private chats exist.
  play.network.isStalled = true;
  expect(await typedIn(Private)).toBe('');
  input().type('只给你看');
  expect([await typedIn(Channel.SameServer), await typedIn(World), await typedIn(Private)]).toEqual([
    '',
    '大家好',
    '只给你看',
  ]);
});

test('the compact chat has only the world channel without a guild, and enforces a pause between messages', async () => {
  UIMgr.Ins.open(ChatView, UILayerType.View);
  await play.waitUntilIdle();
  const view = UIMgr.Ins.getView(ChatView)!;
  expect(view.component('tabbar', TabBarComponent).data.map(({ text }) => text)).toEqual(['世界']);
  const now = vi.spyOn(TimerManager.Ins, 'getServerTime');
  const start = TimerManager.Ins.getServerTime();
  const write = (text: string, after: number) => {
    now.mockReturnValue(start + after);
    input().type(text);
    input().submit();
    return play.shownMessages.splice(0);
  };
  expect([write('', 0), write('一', 0), write('二', 3), write('二', 5), write('二', 5.1)]).toEqual([
    ['不能发送空消息'],
    [],
    ['口舌干燥的，请休息2秒'],
    ['口舌干燥的，请休息0秒'],
    [],
  ]);
});

test('a tap on a message shows a report button, which opens the info of the sender', async () => {
  say(World, '大家好');
  UIMgr.Ins.open(ChatView, UILayerType.View);
  await play.waitUntilIdle();
  const view = UIMgr.Ins.getView(ChatView)!;
  const row = view.root!.getComponentsInChildren(ChatDataComponent).find(({ node }) => node.activeInHierarchy)!.node;
  const report = row.find('btn_jubao')!;
  await play.tapAndWait(row.find('img_bg')!);
  const isOffered = report.active;
  await play.tapAndWait(report);
  expect([isOffered, report.active, play.isOpen('OtherPlayerInfoPanel')]).toEqual([true, false, true]);
});

test('the home screen shows the latest message, opens its channel, and shows broadcasts one after the other', async () => {
  say(World, '大家好');
  await play.waitUntilIdle();
  const shown = () => play.find('rt_line')!.getComponent(RichText)!.string;
  expect(shown()).toContain(`冒险者${play.other.id}：</color><color=ffffff>大家好`);
  await play.tapAndWait('gp_chat');
  expect(UIMgr.Ins.isOpen(ChatMainPanel)).toBe(true);

  const { world } = play.player;
  world.transact(() => {
    for (const chapter of ['平原', '河谷']) broadcast(play.other, BROADCAST.ChapterFinished, chapter);
  });
  await play.waitUntilIdle();
  const news = () => play.find('rich_txt')!.getComponent(RichText)!.string;
  expect(news()).toContain('平原');
  await play.until('the second broadcast is shown', () => news().includes('河谷'));
  await play.until('all broadcasts were shown', () => !play.find('chat_broadcast_msg_view')!.active);
});

test('the chat strip of the guild hall shows each message from its first line', async () => {
  const layout = await assets.loadPath('chat/prefabs/view/guildChatView', Prefab);
  const root = layout.instantiate();
  engine.root.addChild(root);
  const hall = new GuildChatView();
  hall.init(root);
  hall.show();
  const fromPlayer = { playerId: 7, name: '老斗船长' };
  const topOf = (node: Node) => Math.round(node.worldRect().y + node.worldRect().height);
  /** Adds a message. Returns the text of the upper row, and whether its first line is visible. */
  const hear = async (msgId: number, content: string) => {
    const line = { msgId, channelType: Guild, fromPlayer, content };
    ChatModule.Ins.AddNewMsg(Object.assign(new ChatInfo_Chat_S2C(), line));
    await play.waitUntilIdle();
    const rows = root.getComponentsInChildren(RichText).filter(({ enabledInHierarchy }) => enabledInHierarchy);
    const upper = rows.toSorted((a, b) => topOf(b.node) - topOf(a.node))[0];
    return [upper.string, topOf(upper.node) === topOf(root.find('chat_mini_list')!)];
  };
  const said = (content: string) => `<color=#eb8541>老斗船长：</color><color=ffffff>${content}</color>`;
  const long = '汪'.repeat(90);
  expect(await hear(1, 'BOSS只剩一口气了')).toEqual([said('BOSS只剩一口气了'), true]);
  expect(await hear(2, long), 'a message higher than the strip').toEqual([said(long), true]);
  expect(await hear(3, '一')).toEqual([said('一'), true]);
  expect(await hear(4, '二'), 'two short messages fit').toEqual([said('一'), true]);
  await play.tapAndWait('touchArea');
  expect([UIMgr.Ins.isOpen(ChatView), hall.isInit]).toEqual([true, true]);
  hall.hide();
  expect(root.active).toBe(false);
});
