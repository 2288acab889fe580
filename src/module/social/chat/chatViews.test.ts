/*
 * Drives the chat as a player does, by typing, tapping and scrolling, against a sandbox server
 * with a second client. Messages arrive either through that server or directly through
 * `ChatModule.AddNewMsg`, which allows many at once and free choice of sender. Views settle only
 * after `waitUntilIdle`, so a check of their content has to wait for it. Each test gets a new
 * harness, but the steps within a test build on each other: messages, chosen players and typed
 * texts remain from one step to the next.
 */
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
import { sendPrivateMessage } from '#sandbox/features/chat/privateMessages';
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

let harness: FeatureHarness;
beforeEach(() => {
  setSwitches({ CloseWorldChat: 0 });
  harness = createFeatureHarness((...players) => {
    // Writing is allowed only after stage 14, as the hint in the input box says, so both players
    // start beyond it.
    for (const player of players) advanceToStage(player, 15);
  });
});
afterEach(() => {
  harness.end();
  vi.restoreAllMocks();
});

/**
 * Tests also call this while the panel is already open, to switch it to another player.
 */
const openChat = async (data?: ChatTarget) => {
  UIMgr.Ins.open(ChatMainPanel, UILayerType.View, data);
  await harness.waitUntilIdle();
};
const messageList = () => UIMgr.Ins.getView(ChatMainPanel)!.component('talk', ChatMessageList);
/**
 * Reads the list's data instead of its nodes, so rows that are scrolled out of view count too.
 * Tags are removed, which leaves the plain text.
 */
const rows = () =>
  messageList().list!.dataProvider.map((entry) => (entry as { textFlow: string }).textFlow.replace(/<[^>]+>/g, ''));
const sendFromOther = (channelType: Channel, content: string) =>
  harness.otherClient.ask(SendMessage_Chat_C2S, { channelType, content, playerId: harness.player.id });
/**
 * Connecting alone doesn't tell the modules that the player is logged in again, so the event is
 * dispatched here by hand.
 */
const reconnect = () => {
  harness.connect();
  AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameSuccess, {});
  return harness.waitUntilIdle();
};
/**
 * Looks the box up again at each call, by a name that it has in both the main panel and the
 * compact chat.
 */
const inputBox = () => harness.find('editBox_input').getComponent(EditBox)!;

test('Return sends the message, and a refused message returns to the input box', async () => {
  await openChat();
  inputBox().focus();
  // Combines entered markup with an emoji code: the tags must appear as text, while the code must
  // still become an image.
  inputBox().onTyped('<b>大家好</b>/001');
  inputBox().onReturnKey();
  // Checked before the server has answered: the box is emptied at once and keeps the focus, so
  // that the player can go on typing.
  expect([inputBox().string, inputBox().isEditing]).toEqual(['', true]);
  await harness.waitUntilIdle();
  const shownText = harness.find('gp_self').find('rt_content')!.getComponent(RichText)!.string;
  expect(shownText).toContain('&lt;b&gt;大家好&lt;/b&gt;<img src="chat/ui/emoji/bq_icon_expression001"');

  // The box is empty here, which accounts for the first of the two notices expected below.
  await harness.tapAndWait('btn_send');
  // Sends five texts without waiting for an answer. Only the last one is refused, so there is a
  // single notice about speed and '4' is back in the box.
  for (let i = 0; i < 5; i++) {
    inputBox().onTyped(`${i}`);
    inputBox().onReturnKey();
  }
  await harness.waitUntilIdle();
  expect([harness.shownMessages, inputBox().string]).toEqual([['请输入内容', '说得太快了，喝口水再说吧'], '4']);
});

test("a player who can't write yet can still read, and sees when writing unlocks", async () => {
  // Replaces the unlock check, because the player's stage would already permit writing.
  UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => false);
  await openChat();
  sendFromOther(World, '大家好');
  await harness.waitUntilIdle();
  expect([rows().at(-1), inputBox().placeholder]).toEqual(['大家好', '通关第14关后可以发言']);
  inputBox().onTyped('我也在');
  await harness.tapAndWait('btn_send');
  // The text is still in the box, so a refused attempt costs the player nothing.
  expect([harness.shownMessages, inputBox().string]).toEqual([['通关第14关后开启'], '我也在']);
});

test('the list scrolls to new messages, unless the player is reading older ones', async () => {
  await openChat();
  const { scrollerView: view } = messageList().list!;
  const receiveMessages = async (count: number) => {
    for (let i = 0; i < count; i++) {
      // Copies the newest message and raises its id by one, so that each message follows the
      // previous one in the same channel.
      const info = {
        ...ChatModule.Ins.newestMessage?.info,
        msgId: (ChatModule.Ins.newestMessage?.info.msgId ?? 0) + 1,
      };
      ChatModule.Ins.AddNewMsg(Object.assign(new ChatInfo_Chat_S2C(), info, { content: `第${info.msgId}句` }));
    }
    await harness.waitUntilIdle();
  };
  sendFromOther(World, '一');
  await harness.waitUntilIdle();
  await receiveMessages(60);
  // More than 60 messages have arrived by now, so the list must have dropped the oldest ones.
  expect(rows().length, 'number of rows, including the one with the time').toBe(50);
  expect(view!.getScrollOffset().y).toBeCloseTo(view!.getMaxScrollOffset().y);

  // Moves the view away from the end, as a player does who reads older messages.
  view!.scrollToOffset(0, 1500);
  await harness.waitUntilIdle();
  // Finds the first row whose lower edge is more than 80 below the top of the view, which skips a
  // row that is almost scrolled out. The position is returned with the text, so that even a small
  // shift of the same row is noticed.
  const topVisibleRow = () => {
    const top = view!.node.worldRect().y + view!.node.height;
    const row = messageList().list!.content!.children.find((node) => node.worldRect().y < top - 80)!;
    return [row.find('rt_content')!.getComponent(RichText)!.string, Math.round(row.worldRect().y)];
  };
  const before = topVisibleRow();
  await receiveMessages(5);
  // The row being read must stay exactly where it was, and the tip tells of the new messages
  // instead.
  expect([topVisibleRow(), harness.find('new_msg_tip').active]).toEqual([before, true]);
  await harness.tapAndWait('new_msg_tip');
  expect(view!.getScrollOffset().y).toBeCloseTo(view!.getMaxScrollOffset().y);
});

test('a private chat opens with the chosen player and shows only their messages', async () => {
  const title = () => harness.find('lb_curPrivatePeople').getComponent(Label)!.string;
  // Player 1001 hasn't sent anything, so the name in the title can't come from a message.
  await openChat({ targetType: Private, targetPlayerId: 1001 });
  expect(title(), 'the title names a player who has never written').toMatch(/^正在与 .+ 对话$/);
  sendFromOther(Private, '在吗');
  await harness.waitUntilIdle();
  // The chat with 1001 is open, so a message from someone else must not appear in it. It only
  // counts as unread, until that player's chat is opened below.
  expect(rows()).toEqual([]);
  expect(ChatModule.Ins.hasUnread(harness.otherPlayer.id)).toBe(true);
  PlayerHooks.Ins.openPrivateChat?.(harness.otherPlayer.id);
  await harness.waitUntilIdle();
  expect([rows().at(-1), title()]).toEqual(['在吗', `正在与 冒险者${harness.otherPlayer.id} 对话`]);
  expect(ChatModule.Ins.hasUnread(harness.otherPlayer.id)).toBe(false);

  // Without a chosen player, the panel opens an existing chat, even if it arrives only after a reconnect.
  UIMgr.Ins.close(ChatMainPanel);
  harness.enter();
  // The connection is broken before the panel opens, so the panel starts without the private chats
  // and has to choose one when they arrive.
  harness.network.breakConnections();
  await openChat({ targetType: Private });
  await reconnect();
  expect(rows().at(-1)).toBe('在吗');

  // Removing a chat opens the next one, until there is none left.
  while (harness.shownMessages.length === 0) await harness.tapAndWait('btn_removePrivate');
  // The loop ends with the first notice, so this also proves that no removal before the last one
  // showed a notice.
  expect([harness.shownMessages, harness.find('gp_private').active]).toEqual([['没有私聊对象'], false]);
});

test('a private chat stays open until the player chooses another one or removes it', async () => {
  const { player, otherPlayer, network } = harness;
  // Writes in the sandbox world instead of through a client, so that players such as 1001, who
  // have no client in this test, can send too.
  const sendPrivatelyFrom = (id: number) => {
    player.world.transact(() => sendPrivateMessage(player.world.findPlayer(id), player.id, '在吗'));
    return harness.waitUntilIdle();
  };
  // This player writes publicly first and privately only after the panel has opened. The public
  // message must not make them the first choice.
  sendFromOther(World, '大家好');
  await sendPrivatelyFrom(1001);
  await sendPrivatelyFrom(1003);
  await openChat({ targetType: Private });
  await sendPrivatelyFrom(otherPlayer.id);
  await sendPrivatelyFrom(1002);
  const list = () => harness.find('list_privateTalkHeads').getComponent(ScrollerListComponent)!;
  const heads = () => list().dataProvider as ShownPartner[];
  const chosenPlayerId = () => heads().find(({ chosen }) => chosen)?.playerId;
  expect(chosenPlayerId(), 'chooses the first player with a private chat').toBe(1001);
  // Loading older messages rebuilds the data behind the row of players, which must not change the
  // choice.
  ChatModule.Ins.fetch(Private, 1);
  await harness.waitUntilIdle();
  expect(chosenPlayerId(), 'keeps the chosen player after older messages were loaded').toBe(1001);
  network.breakConnections();
  await reconnect();
  expect(chosenPlayerId(), 'after a reconnect').toBe(1001);

  // Holds back the server's answer, so that the player can choose another chat while the removal
  // is still under way. When the answer arrives, it must not move the choice again.
  network.isStalled = true;
  harness.tap('btn_removePrivate');
  await harness.tapAndWait(list().getItemByIndex(heads().findIndex(({ playerId }) => playerId === otherPlayer.id))!);
  network.isStalled = false;
  await harness.waitUntilIdle();
  expect(heads().some(({ playerId }) => playerId === 1001)).toBe(false);
  expect(chosenPlayerId(), 'keeps the chosen player after another chat was removed').toBe(otherPlayer.id);
});

test('the row of players scrolls to the chosen one once, not after every message', async () => {
  const receiveMessages = (id: number) => {
    // The ids rise with the player's id, so each message is newer than the one before.
    const message = { msgId: 1000 + id, channelType: World, fromPlayer: { playerId: id, name: `${id}` } };
    ChatModule.Ins.AddNewMsg(Object.assign(new ChatInfo_Chat_S2C(), message));
  };
  // Fifteen players are meant to fill more than the visible part of the row, so that the chosen
  // one has to be scrolled to.
  for (let id = 5000; id < 5015; id++) receiveMessages(id);
  await openChat({ targetType: Private, targetPlayerId: 5014 });
  const list = harness.find('list_privateTalkHeads').getComponent(ScrollerListComponent)!;
  const { scrollerView: view } = list;
  const index = list.dataProvider.findIndex((head) => (head as ShownPartner).chosen);
  const [row, head] = [list.node, list.getItemByIndex(index)!].map((node) => node.worldRect());
  // Both edges of the head must lie within the row, so a head that is cut off fails too.
  expect([head.x >= row.x, head.x + head.width <= row.x + row.width]).toEqual([true, true]);
  view!.scrollToOffset(0, 0);
  receiveMessages(5015);
  await harness.waitUntilIdle();
  // `Math.abs` turns -0 into 0, because `toBe` tells the two apart.
  expect(Math.abs(view!.getScrollOffset().x), 'the list stays where the player has scrolled to').toBe(0);
});

test('a text typed for one player is not sent to another', async () => {
  const { player, otherPlayer, otherClient } = harness;
  const openPrivateChat = (targetPlayerId: number) => openChat({ targetType: Private, targetPlayerId });
  await openPrivateChat(otherPlayer.id);
  inputBox().onTyped('只给你看');
  // The first text is kept for its own receiver: the box is empty for 1001 and filled again on
  // return.
  await openPrivateChat(1001);
  expect(inputBox().string).toBe('');
  await openPrivateChat(otherPlayer.id);
  expect(inputBox().string).toBe('只给你看');

  // Simulates a host platform whose text check is slow, and a receiver who has blocked the player.
  setSwitches({ CloseWorldChat: 0, CheckTextValid: 1 });
  // The replacement never answers by itself, so the check stays open until the test calls its
  // callback below.
  const check = vi.spyOn(SDKMgr.Ins.sdk, 'checkText').mockImplementation(() => {});
  otherClient.ask(JoinMailBlackList_Mail_C2S, { playerId: player.id });
  // The second Return comes while the first check is still running and must not start another one,
  // or the message could be sent twice.
  inputBox().onReturnKey();
  inputBox().onReturnKey();
  expect(check).toHaveBeenCalledOnce();
  await openPrivateChat(1001);
  inputBox().onTyped('你好');
  // Calls the callback, the second argument of the first check, with a positive result. By now the
  // panel shows another player's chat, so the message has to go to the receiver it was typed for.
  check.mock.calls[0][1](true);
  await harness.waitUntilIdle();
  // The refusal concerns the first receiver. It must neither replace the text typed for 1001 nor
  // leave a row in that chat.
  expect([harness.shownMessages, inputBox().string, rows()]).toEqual([['对方拒收了你的消息'], '你好', []]);
  await openPrivateChat(otherPlayer.id);
  expect(inputBox().string).toBe('只给你看');
});

test('each channel keeps its own unsent text, also the private channel before a player is chosen', async () => {
  await openChat();
  inputBox().onTyped('大家好');
  // Taps the tab of the channel and returns what the input box contains afterwards.
  const switchToChannel = async (channel: Channel) => {
    const tabs = harness.find('tabBar').getComponentsInChildren(TabBarItemComponent);
    await harness.tapAndWait(tabs.find(({ data }) => data?.index === channel)!.node);
    return inputBox().string;
  };
  expect(await switchToChannel(Channel.SameServer)).toBe('');
  // Delays the server's answer, so that the client doesn't know yet which private chats exist.
  harness.network.isStalled = true;
  expect(await switchToChannel(Private)).toBe('');
  inputBox().onTyped('只给你看');
  // The elements are evaluated in order, so these are three switches one after the other, ending
  // at the private channel.
  expect([
    await switchToChannel(Channel.SameServer),
    await switchToChannel(World),
    await switchToChannel(Private),
  ]).toEqual(['', '大家好', '只给你看']);
});

test('without a guild, the compact chat has only the world channel; messages sent too quickly are refused', async () => {
  UIMgr.Ins.open(ChatView, UILayerType.View);
  await harness.waitUntilIdle();
  const view = UIMgr.Ins.getView(ChatView)!;
  expect(view.component('tabbar', TabBarComponent).data.map(({ text }) => text)).toEqual(['世界']);
  // The spy still calls the real method until a return value is set, so `start` is the real server
  // time.
  const now = vi.spyOn(TimerManager.Ins, 'getServerTime');
  const start = TimerManager.Ins.getServerTime();
  const sendText = (text: string, after: number) => {
    now.mockReturnValue(start + after);
    inputBox().onTyped(text);
    inputBox().onReturnKey();
    // `splice(0)` returns the notices and empties the list, so that each result contains only the
    // notices of its own attempt.
    return harness.shownMessages.splice(0);
  };
  // The message sent at 0 starts a pause of 5 seconds. At 3 there are 2 seconds left, at exactly 5
  // the text is still refused with 0 left, and at 5.1 it goes through. Neither the empty text nor
  // the refused ones start a new pause.
  expect([sendText('', 0), sendText('一', 0), sendText('二', 3), sendText('二', 5), sendText('二', 5.1)]).toEqual([
    ['不能发送空消息'],
    [],
    ['口舌干燥的，请休息2秒'],
    ['口舌干燥的，请休息0秒'],
    [],
  ]);
});

test('a tap on a message shows a report button, which opens the info of the sender', async () => {
  sendFromOther(World, '大家好');
  UIMgr.Ins.open(ChatView, UILayerType.View);
  await harness.waitUntilIdle();
  const view = UIMgr.Ins.getView(ChatView)!;
  // Takes the first row that is really shown, as the view may also contain inactive ones.
  const row = view.root!.getComponentsInChildren(ChatDataComponent).find(({ node }) => node.activeInHierarchy)!.node;
  const reportButton = row.find('btn_jubao')!;
  await harness.tapAndWait(row.find('img_bg')!);
  // Noted before the next tap, because that tap hides the button again.
  const wasVisible = reportButton.active;
  await harness.tapAndWait(reportButton);
  expect([wasVisible, reportButton.active, harness.isOpen('OtherPlayerInfoPanel')]).toEqual([true, false, true]);
});

test('the home screen shows the latest message, opens its channel, and shows broadcasts one after the other', async () => {
  sendFromOther(World, '大家好');
  await harness.waitUntilIdle();
  const latestMessage = () => harness.find('rt_line')!.getComponent(RichText)!.string;
  expect(latestMessage()).toContain(`冒险者${harness.otherPlayer.id}：</color><color=ffffff>大家好`);
  await harness.tapAndWait('gp_chat');
  expect(UIMgr.Ins.isOpen(ChatMainPanel)).toBe(true);

  const { world } = harness.player;
  // Both broadcasts are made in one transaction, so the second is there while the first is still
  // being shown and has to wait its turn.
  world.transact(() => {
    for (const chapter of ['平原', '河谷']) broadcast(harness.otherPlayer, BROADCAST.ChapterFinished, chapter);
  });
  await harness.waitUntilIdle();
  const shownBroadcast = () => harness.find('rich_txt')!.getComponent(RichText)!.string;
  expect(shownBroadcast()).toContain('平原');
  await harness.waitUntil('the second broadcast is shown', () => shownBroadcast().includes('河谷'));
  await harness.waitUntil('all broadcasts were shown', () => !harness.find('chat_broadcast_msg_view')!.active);
});

test('the chat strip of the guild hall shows each message from its first line', async () => {
  // Sets the strip up by hand, without `UIMgr`: the node tree must exist before `init` receives
  // it, and `show` comes after that.
  const layout = await assets.loadPath('chat/prefabs/view/guildChatView', Prefab);
  const root = layout.instantiate();
  engine.root.addChild(root);
  const guildChat = new GuildChatView();
  guildChat.init(root);
  guildChat.show();
  const fromPlayer = { playerId: 7, name: '老斗船长' };
  // World y grows upwards, so the top edge is y plus height. Rounding removes tiny differences in
  // the layout.
  const topEdgeOf = (node: Node) => Math.round(node.worldRect().y + node.worldRect().height);
  /**
   * Adds a message to the chat strip. Returns the text of the strip's upper row, and whether the first line of this row
   * is visible.
   */
  const receiveMessages = async (msgId: number, content: string) => {
    const message = { msgId, channelType: Guild, fromPlayer, content };
    ChatModule.Ins.AddNewMsg(Object.assign(new ChatInfo_Chat_S2C(), message));
    await harness.waitUntilIdle();
    // Rows that are disabled or hidden would otherwise be mistaken for the upper one.
    const rows = root.getComponentsInChildren(RichText).filter(({ enabledInHierarchy }) => enabledInHierarchy);
    const upperRow = rows.toSorted((a, b) => topEdgeOf(b.node) - topEdgeOf(a.node))[0];
    return [upperRow.string, topEdgeOf(upperRow.node) === topEdgeOf(root.find('chat_mini_list')!)];
  };
  const expectedMarkup = (content: string) => `<color=#eb8541>老斗船长：</color><color=ffffff>${content}</color>`;
  // With a font size of 23, about 25 of these characters fit into the width of 580. Together with
  // the name, 90 of them need four lines of 36, or 144, which is twice the height of the list.
  const longText = '汪'.repeat(90);
  expect(await receiveMessages(1, 'BOSS只剩一口气了')).toEqual([expectedMarkup('BOSS只剩一口气了'), true]);
  expect(await receiveMessages(2, longText), 'a message higher than the strip').toEqual([
    expectedMarkup(longText),
    true,
  ]);
  // The long message must leave the strip completely here. If its last line stayed, the upper row
  // would begin above the visible area.
  expect(await receiveMessages(3, '一')).toEqual([expectedMarkup('一'), true]);
  // Two rows of 36 fill the list's height of 72 exactly, so the previous message remains on top.
  expect(await receiveMessages(4, '二'), 'two short messages fit').toEqual([expectedMarkup('一'), true]);
  await harness.tapAndWait('touchArea');
  expect([UIMgr.Ins.isOpen(ChatView), guildChat.isInit]).toEqual([true, true]);
  guildChat.hide();
  expect(root.active).toBe(false);
});
