import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { BROADCAST } from '#define/Chat';
import { assets } from '#engine/assets/AssetStore';
import { EditBox } from '#engine/form/EditBox';
import { engine } from '#engine/frame/Engine';
import { Layout } from '#engine/layout/Layout';
import { Label } from '#engine/text/Label';
import { RichText } from '#engine/text/RichText';
import { UILayerType } from '#extension/view/layers';
import { EChatChannelType_Chat_Enum as Channel, ChatInfo_Chat_S2C, SendMessage_Chat_C2S } from '#proxy/ChatProto';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { advance } from '#sandbox/features/campaign/stages';
import { broadcast } from '#sandbox/features/chat/broadcast';
import { type FeaturePlay, playFeature } from '#test/harness/playFeature';
import { setSwitches } from '#test/harness/setSwitches';
import { PlayerLinks } from '../../player/PlayerLinks';
import { ChatColumn } from './ChatColumn';
import { ChatDataComponent } from './ChatDataComponent';
import { ChatMainPanel, type ChatTarget } from './ChatMainPanel';
import { ChatModule } from './ChatModule';
import { ChatView } from './ChatView';
import { GuildChatView } from './GuildChatView';

const { EChatChannelTypeWorld: World, EChatChannelTypePrivate: Private, EChatChannelTypeGuild: Guild } = Channel;

let play: FeaturePlay;
beforeEach(() => {
  setSwitches({ CloseWorldChat: 0 });
  play = playFeature((...players) => {
    for (const player of players) advance(player, 15);
  });
});
afterEach(() => {
  play.end();
  vi.restoreAllMocks();
});

const open = async (data?: ChatTarget) => {
  UIMgr.Ins.open(ChatMainPanel, UILayerType.View, data);
  await play.calm();
};
const column = () => UIMgr.Ins.getView(ChatMainPanel)!.part('talk', ChatColumn);
const rows = () =>
  column().list!.dataProvider.map((entry) => (entry as { textFlow: string }).textFlow.replace(/<[^>]+>/g, ''));
const say = (channelType: Channel, content: string) =>
  play.neighbour.ask(SendMessage_Chat_C2S, { channelType, content, playerId: play.player.id });
const input = () => play.find('editBox_input').getComponent(EditBox)!;

test('return sends, and what was refused comes back', async () => {
  await open();
  input().focus();
  input().type('<b>大家好</b>/001');
  input().submit();
  expect([input().string, input().isEditing]).toEqual(['', true]);
  await play.calm();
  const words = play.find('gp_self').find('rt_content')!.getComponent(RichText)!.string;
  expect(words).toContain('&lt;b&gt;大家好&lt;/b&gt;<img src="chat/ui/emoji/bq_icon_expression001"');

  await play.follow('btn_send');
  for (let i = 0; i < 5; i++) {
    input().type(`${i}`);
    input().submit();
  }
  await play.calm();
  expect([play.told, input().string]).toEqual([['请输入内容', '说得太快了，喝口水再说吧'], '4']);
});

test('whoever has not come so far reads along, and when he may write', async () => {
  UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => false);
  await open();
  say(World, '大家好');
  await play.calm();
  expect([rows().at(-1), input().placeholder]).toEqual(['大家好', '通关第14关后可以发言']);
  input().type('我也在');
  await play.follow('btn_send');
  expect([play.told, input().string]).toEqual([['通关第14关后开启'], '我也在']);
});

test('the talk follows its end, and whoever reads older lines stays there', async () => {
  await open();
  const { scrollerView: view } = column().list!;
  const hear = async (count: number) => {
    for (let i = 0; i < count; i++) {
      const info = { ...ChatModule.Ins.newest?.info, msgId: (ChatModule.Ins.newest?.info.msgId ?? 0) + 1 };
      ChatModule.Ins.AddNewMsg(Object.assign(new ChatInfo_Chat_S2C(), info, { content: `第${info.msgId}句` }));
    }
    await play.calm();
  };
  say(World, '一');
  await play.calm();
  await hear(60);
  expect(rows().length, 'with the time').toBe(50);
  expect(view!.getScrollOffset().y).toBeCloseTo(view!.getMaxScrollOffset().y);

  view!.scrollToOffset(0, 1500);
  await play.calm();
  const seen = () => {
    const top = view!.node.worldRect().y + view!.node.height;
    const row = column().list!.content!.children.find((node) => node.worldRect().y < top - 80)!;
    return [row.find('rt_content')!.getComponent(RichText)!.string, Math.round(row.worldRect().y)];
  };
  const before = seen();
  await hear(5);
  expect([seen(), play.find('new_msg_tip').active]).toEqual([before, true]);
  await play.follow('new_msg_tip');
  expect(view!.getScrollOffset().y).toBeCloseTo(view!.getMaxScrollOffset().y);
});

test('a private talk opens with the player whom somebody chose, and shows no other', async () => {
  await open({ targetType: Private, targetPlayerId: 1001 });
  say(Private, '在吗');
  await play.calm();
  expect(rows()).toEqual([]);
  expect(ChatModule.Ins.hasUnread(play.other.id)).toBe(true);
  PlayerLinks.Ins.talkTo?.(play.other.id);
  await play.calm();
  expect([rows().at(-1), play.find('lb_curPrivatePeople').getComponent(Label)!.string]).toEqual([
    '在吗',
    `正在与 冒险者${play.other.id} 对话`,
  ]);
  expect(ChatModule.Ins.hasUnread(play.other.id)).toBe(false);

  // Earlier talks come first, also when the server has to tell of them.
  UIMgr.Ins.close(ChatMainPanel);
  play.enter();
  await open({ targetType: Private });
  expect(rows().at(-1)).toBe('在吗');

  // Whoever is left follows, until nobody is.
  while (play.told.length === 0) await play.follow('btn_removePrivate');
  expect([play.told, play.find('gp_private').active]).toEqual([['没有私聊对象'], false]);
});

test('the compact view has the world without a guild, and lets nobody hurry', async () => {
  UIMgr.Ins.open(ChatView, UILayerType.View);
  await play.calm();
  const view = UIMgr.Ins.getView(ChatView)!;
  expect(view.part('tabbar', TabBarComponent).data.map(({ text }) => text)).toEqual(['世界']);
  const now = vi.spyOn(TimerManager.Ins, 'getServerTime');
  const start = TimerManager.Ins.getServerTime();
  const write = (text: string, after: number) => {
    now.mockReturnValue(start + after);
    input().type(text);
    input().submit();
    return play.told.splice(0);
  };
  expect([write('', 0), write('一', 0), write('二', 3), write('二', 5), write('二', 5.1)]).toEqual([
    ['不能发送空消息'],
    [],
    ['口舌干燥的，请休息2秒'],
    ['口舌干燥的，请休息0秒'],
    [],
  ]);
});

test('a tap on what somebody said offers to report him, which leads to his card', async () => {
  say(World, '大家好');
  UIMgr.Ins.open(ChatView, UILayerType.View);
  await play.calm();
  const view = UIMgr.Ins.getView(ChatView)!;
  const row = view.root!.getComponentsInChildren(ChatDataComponent).find(({ node }) => node.activeInHierarchy)!.node;
  const report = row.find('btn_jubao')!;
  await play.follow(row.find('img_bg')!);
  const isOffered = report.active;
  await play.follow(report);
  expect([isOffered, report.active, play.isOpen('OtherPlayerInfoPanel')]).toEqual([true, false, true]);
});

test('the home screen shows what was said last and leads there; broadcasts come one after the other', async () => {
  say(World, '大家好');
  await play.calm();
  const shown = () => play.find('rt_line')!.getComponent(RichText)!.string;
  expect(shown()).toContain(`冒险者${play.other.id}：</color><color=ffffff>大家好`);
  await play.follow('gp_chat');
  expect(UIMgr.Ins.isOpen(ChatMainPanel)).toBe(true);

  const { world } = play.player;
  world.transact(() => {
    for (const chapter of ['平原', '河谷']) broadcast(play.other, BROADCAST.ChapterFinished, chapter);
  });
  await play.calm();
  const news = () => play.find('rich_txt')!.getComponent(RichText)!.string;
  expect(news()).toContain('平原');
  await play.until('the next one comes', () => news().includes('河谷'));
  await play.until('all were shown', () => !play.find('chat_broadcast_msg_view')!.active);
});

test('the strip of the guild hall has the lines of the guild', async () => {
  const layout = await assets.loadPath('chat/prefabs/view/guildChatView', Layout);
  const root = layout.instantiate();
  engine.root.addChild(root);
  const hall = new GuildChatView();
  hall.init(root);
  hall.show();
  const fromPlayer = { playerId: 7, name: '老斗船长' };
  const line = { msgId: 1, channelType: Guild, fromPlayer, content: 'BOSS只剩一口气了' };
  ChatModule.Ins.AddNewMsg(Object.assign(new ChatInfo_Chat_S2C(), line));
  await play.calm();
  const texts = root.getComponentsInChildren(RichText).map(({ string }) => string);
  expect(texts).toContain('<color=#eb8541>老斗船长：</color><color=ffffff>BOSS只剩一口气了</color>');
  await play.follow('touchArea');
  expect([UIMgr.Ins.isOpen(ChatView), hall.isInit]).toEqual([true, true]);
  hall.hide();
  expect(root.active).toBe(false);
});
