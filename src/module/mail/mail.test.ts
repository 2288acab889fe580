/*
 * Tests the mail windows by tapping through them against a game server in the same process. The
 * server keeps its data in memory and the network delivers when a helper says so, which lets a
 * test decide when answers arrive. Every test starts with a new server, a signed-in player and the
 * open mail window. Refusals, short messages and logged errors all collect in `told`. The last two
 * tests look at a single row and at the sorting directly.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '#component/register';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { LoginGameProxy } from '#core/agent/LoginGameProxy';
import { LoginProxy } from '#core/agent/LoginProxy';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { Log } from '#engine/base/Log';
import { EditBox } from '#engine/form/EditBox';
import { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { escapeMarkup } from '#engine/text/markup';
import { RichText } from '#engine/text/RichText';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { UILayerType } from '#extension/view/layers';
import { UnlockType_Common_Enum } from '#proxy/CommonProto';
import type { LoginR_Login_S2C } from '#proxy/LoginProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { ErrorCode } from '#sandbox/ErrorCode';
import { GameServer } from '#sandbox/GameServer';
import { LocalNetwork } from '#sandbox/LocalNetwork';
import { MemoryStore } from '#sandbox/Store';
import { type Play, playViews } from '#test/harness/Play';
import { ProxyLauncher } from '../../ProxyLauncher';
import { WalletModule } from '../wallet/WalletModule';
import { MailDetailPanel } from './MailDetailPanel';
import { MailItem } from './MailItem';
import { MailMainPanel } from './MailMainPanel';
import { MailModule } from './MailModule';
import { MailPrivateSendPanel } from './MailPrivateSendPanel';
import { MailProxy } from './MailProxy';
import { inOrder } from './mailOrder';
import type { Mail } from './mailTexts';

let play: Play;
let network: LocalNetwork;
/**
 * The player who signed in last; `signIn` replaces it.
 */
let playerId: number;
/** Refusals of the server and short messages, in order. */
let told: string[];

/**
 * Records the name of an error code, so that a test can expect a word such as 'NoSuchMail'.
 */
class ErrorParser {
  error(_module: number, _command: number, code: number): void {
    told.push(ErrorCode[code]);
  }
}

beforeEach(async () => {
  play = playViews();
  told = [];
  // Logged errors go into `told` as well, so an unexpected one breaks the tests that compare the
  // whole list.
  Log.setSink((_, values) => told.push(...values.filter((value) => value instanceof Error).map(String)));
  // The server shares the clock of the views, so stepping the play also moves the server's time.
  network = new LocalNetwork(
    new GameServer({ store: new MemoryStore(), clock: () => play.clock.now(), log: () => {} }),
  );
  vi.spyOn(PopMgr.Ins, 'show').mockImplementation((text) => void told.push(text));
  // Rewards are shown elsewhere.
  vi.spyOn(JumpMgr.Ins, 'jumpTo').mockReturnValue(false);
  // Has to be replaced before `signIn` connects, or the connection would not go to the local
  // network.
  SocketMgr.Ins.openLine = (address) => network.open(address);
  SocketMgr.Ins.init('local', ProxyLauncher, ErrorParser);
  signIn('ann');
  await open();
});

afterEach(() => {
  // The managers are singletons and outlive a test, so the line, the spies and the log sink have
  // to be undone here.
  SocketMgr.Ins.close();
  vi.restoreAllMocks();
  Log.setSink(null);
  play.end();
});

/**
 * Connects, logs in and enters the game. Tests also call it halfway, to change to another player
 * or to return after a lost line.
 */
function signIn(username: string): void {
  SocketMgr.Ins.connect();
  network.deliver();
  LoginProxy.Ins.LoginRequest({ username }, [
    ({ role }: LoginR_Login_S2C) => {
      // Set while the network delivers below, so it is known once `signIn` returns.
      playerId = role!.playerId!;
      LoginGameProxy.Ins.LoginGameRequest({ playerId, sessionkey: role!.sessionkey });
    },
  ]);
  network.deliver();
  MailModule.Ins.onEnterGame();
}

async function open(): Promise<void> {
  UIMgr.Ins.open(MailMainPanel, UILayerType.View);
  await settle();
}

/**
 * Delivers twice: first the requests that are already waiting, then those that the views send
 * while they settle. The step at the end gives delays and animations half a second.
 */
async function settle(): Promise<void> {
  network.deliver();
  await play.settle();
  network.deliver();
  play.step(0.5);
}

async function tap(target: string | Node): Promise<void> {
  play.tap(target);
  await settle();
}

/**
 * Looked up on each call, because a test may close and reopen the window.
 */
const list = () => UIMgr.Ins.getView(MailMainPanel)!.part('list_item', ScrollerListComponent);
const textIn = (node: Node, name: string) => node.find(name)!.getComponent(Label)!.string;
/**
 * The title label begins with the date, so a row is recognized by the end of its text.
 */
const row = (title: string): Node => [...list().shownItems].find((item) => textIn(item, 'lb_title').endsWith(title))!;
/**
 * Two spaces separate date and title: '1月 1日  你好' gives '你好'. The single space within the date
 * does not split it.
 */
const titles = () => [...list().shownItems].map((item) => textIn(item, 'lb_title').split('  ')[1]);
const isOn = (title: string, name: string) => row(title).find(name)!.active;

const WELCOME = '欢迎来到骨头平原';
const GIFT = '开服庆典礼';
const NEWS = '版本更新公告';
const MESSAGE = '奔跑的柯基的私信';
const EXPIRED = '物品过期通知';

test('mails are collected, read and deleted, one by one and all at once', async () => {
  const diamonds = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeDiamond);
  expect(titles()).toEqual([WELCOME, GIFT, NEWS, MESSAGE, EXPIRED]);

  await tap(row(WELCOME).find('btn_get')!);
  expect([diamonds(), isOn(WELCOME, 'btn_get'), isOn(WELCOME, 'lb_status')]).toEqual([300, false, true]);
  // The button is hidden by now, so the request is sent directly. The 300 diamonds must not be
  // paid twice.
  MailProxy.Ins.ReadMailRequest({ uuid: MailModule.Ins.getMailList().get(0)!.uuid });
  await settle();
  expect(diamonds(), 'a second time').toBe(300);

  // Looking at a mail without attachments is enough.
  await tap(row(NEWS));
  expect(play.find('btn_ope').activeInHierarchy).toBe(false);
  expect(play.find('rt_content').getComponent(RichText)!.string).toContain('<color=#d44c31>武圣柴帅</color>');
  UIMgr.Ins.close(MailDetailPanel);
  await settle();
  // The welcome mail and the news have been read and now stand behind the gift and the message.
  expect(titles()).toEqual([GIFT, MESSAGE, WELCOME, NEWS, EXPIRED]);

  await tap('btn_deleteAll');
  expect(titles(), 'what is to be collected stays').toEqual([GIFT]);
  await tap(row(GIFT));
  await tap('btn_ope');
  expect([UIMgr.Ins.isOpen(MailDetailPanel), isOn(GIFT, 'btn_get')]).toEqual([false, false]);
  expect([MailModule.Ins.hasUnread(), play.find('img_unread').active]).toEqual([false, false]);

  // The first tap deletes the gift, which has been collected. The second finds nothing and gives
  // the only message of the whole test.
  await tap('btn_deleteAll');
  await tap('btn_deleteAll');
  expect([titles(), told]).toEqual([[], ['没有可删除的邮件']]);
  // Fetches the list again, to show that the mails are gone on the server and not just in the
  // window.
  MailModule.Ins.fetch();
  await settle();
  expect(MailModule.Ins.getMailList().length, 'on the server').toBe(0);
});

test('all is collected at once, and then there is nothing to ask for', async () => {
  const requests = vi.spyOn(MailProxy.Ins, 'ReadMailRequest');
  await tap('btn_getAll');
  // The second tap must not send a request, hence the single call below. Collecting keeps all five
  // mails in the list.
  await tap('btn_getAll');
  expect([requests.mock.calls.length, MailModule.Ins.hasUnread(), titles().length]).toEqual([1, false, 5]);
});

test('after a refusal or a lost line every button works again', async () => {
  // The server does not know this mail, so it refuses to hand out the attachment.
  MailModule.Ins.putMail({ uuid: 'gone', theme: '幽灵', attachs: '[[1,1,5]]', sendTime: 2e9 });
  await settle();
  await tap(row('幽灵').find('btn_get')!);
  expect(told).toEqual(['NoSuchMail']);

  await tap(row(GIFT));
  // Cut while the detail window is open: the tap gets no answer and the window stays. After the
  // new login the same button has to work, so it must not stay locked.
  network.cut();
  await tap('btn_ope');
  expect(UIMgr.Ins.isOpen(MailDetailPanel)).toBe(true);
  signIn('ann');
  await tap('btn_ope');
  expect([UIMgr.Ins.isOpen(MailDetailPanel), isOn(GIFT, 'btn_get')]).toEqual([false, false]);
  // The login brought a fresh list from the server, without the invented mail.
  expect(titles()).not.toContain('幽灵');
});

test('players write to each other, and see what was typed', async () => {
  const ann = playerId;
  // Lets new players write without first reaching a level.
  UnlockMgr.Ins.setCheck(UnlockType_Common_Enum.Level, () => true);
  // Looks like a JSON list, contains markup and has a line break, so it would arrive changed if
  // any step took it for more than plain text.
  const text = '["<size=99>你好</size>&"]\n再见';
  // Returns the edit box, so that a test can still read its text after the panel has closed.
  const write = async (message: string) => {
    UIMgr.Ins.open(MailPrivateSendPanel, UILayerType.View, { info: { playerId: ann, name: 'ann' } });
    await settle();
    const input = play.find('et_input').getComponent(EditBox)!;
    if (message) input.type(message);
    await tap('btn_send');
    return input;
  };
  signIn('bob');
  // A lone space counts as no text: the hint appears and the panel stays open.
  await write(' ');
  // `splice(0)` also empties `told`, so the next check sees only what came after it.
  expect([told.splice(0), UIMgr.Ins.isOpen(MailPrivateSendPanel)]).toEqual([['请输入内容'], true]);
  const input = await write(text);
  expect([told.splice(0), UIMgr.Ins.isOpen(MailPrivateSendPanel), input.string]).toEqual([['私信已发送'], false, '']);

  const bob = playerId;
  signIn('ann');
  await settle();
  // The new message is the third row, after the two mails with attachments.
  await tap([...list().shownItems][2]);
  const content = play.find('rt_content').getComponent(RichText)!.string;
  // Escaped, so the player sees the tags as typed instead of their effect.
  expect(content).toBe(escapeMarkup(text));
  await tap('btn_reply');
  expect(play.find('lb_name').getComponent(Label)!.string).toBe(`冒险者${bob}`);
  UIMgr.Ins.close(MailPrivateSendPanel);
  MailProxy.Ins.JoinMailBlackListRequest({ playerId: bob });
  await settle();
  await tap('btn_reply');
  expect(told.splice(0)).toEqual(['对方在你的黑名单中']);

  signIn('bob');
  await write('还在吗');
  expect(told).toEqual(['MessageRefused']);
  // `input` is from the earlier call, but the reopened panel uses the same edit box. A refused
  // text stays in it, while a sent one was cleared.
  expect(input.string, 'is not lost').toBe('还在吗');
});

test('a full mailbox makes room for new mails, and keeps attachments', async () => {
  // Together with the mails from the start this is more than the 100 that the box holds, so older
  // ones have to go. The two with attachments must survive.
  for (let i = 0; i < 100; i++) {
    MailProxy.Ins.AddPersonalMailRequest({ playerId, content: JSON.stringify([`第${i}封`]) });
  }
  await settle();
  // Remembers what the client kept by itself. The fetch below must give the same mails in the same
  // order, so client and server have to drop the same ones.
  const known = MailModule.Ins.getMailList().map(({ uuid }) => uuid);
  expect(known.length).toBe(100);
  expect(titles().slice(0, 2)).toEqual([WELCOME, GIFT]);
  MailModule.Ins.fetch();
  await settle();
  expect(MailModule.Ins.getMailList().map(({ uuid }) => uuid)).toEqual(known);
});

/**
 * In seconds, like the times of the mails; `Date.UTC` gives milliseconds and counts months from 0.
 */
const now = Date.UTC(2026, 0, 1) / 1000;

// Each case names only the labels it is about. Remaining time is rounded down, so 2.5 days show as
// 2. The text is cut after 30 letters, and markup does not count: 30 letters inside a color tag
// stay whole, while 31 lose one and get dots. Damaged JSON must not throw, and leaves the
// placeholders in the text.
test.each([
  ['nothing', undefined, { lb_title: '', lb_content: '', lb_time: '', lb_time2: '' }],
  [
    'no template',
    { theme: '你好', sendTime: now },
    { lb_title: '1月 1日  你好', lb_content: '', lb_time2: '系统管理员\n01月01日  <color=#557753>无限期</color>' },
  ],
  ['30 letters', { content: `<color=#123456>${'汪'.repeat(30)}</color>` }, { lb_content: '汪'.repeat(30) }],
  ['31 letters', { content: '汪'.repeat(31) }, { lb_content: `${'汪'.repeat(30)}...` }],
  [
    'time left',
    { sendTime: now, expireTime: now + 2.5 * 86400 },
    { lb_time: '剩余2天', lb_time2: '系统管理员\n01月01日  <color=#557753>剩余2天</color>' },
  ],
  [
    'no time left',
    { sendTime: now, expireTime: now - 1, sender: { name: '<b>' } },
    { lb_time: '无限期', lb_time2: '&lt;b&gt;\n01月01日  <color=#557753>已过期</color>' },
  ],
  ['damaged', { content: '{0}{1}', propertys: '[{"toString":1}', attachs: '[[1,"x",2],7' }, { lb_content: '{0}{1}' }],
])('a row tells of a mail with %s', (_, mail, texts) => {
  const item = new Node().addComponent(MailItem);
  item.data = mail;
  // The item offers its labels as methods, which are called here by the names in the case.
  const shown = Object.keys(texts).map((name) => [name, Reflect.get(item, name).call(item).string]);
  expect(Object.fromEntries(shown)).toEqual(texts);
});

test('unread mails with a list of attachments come first, read ones last', () => {
  // Status 0 is an unread mail, 1 a read one.
  const mail = (uuid: string, sendTime: number, attachs?: string, status = 0): Mail => ({
    uuid,
    sendTime,
    attachs,
    status,
  });
  const mails = [
    mail('read', 9, '[[1,1,1]]', 1),
    mail('news', 3),
    mail('broken', 4, '[['),
    mail('old', 1, '[[1,1,1]]'),
    mail('empty list', 2, '[]'),
  ];
  // An empty list still counts as a list, so 'empty list' joins 'old' in front, the newer first.
  // '[[' cannot be parsed, so 'broken' ranks by time among the mails without attachments, 4 before
  // 3. 'read' is the newest of all and still comes last.
  const order = inOrder(mails);
  expect(order.mails.map(({ uuid }) => uuid)).toEqual(['empty list', 'old', 'broken', 'news', 'read']);
  expect(order.unreadCount).toBe(4);
});
