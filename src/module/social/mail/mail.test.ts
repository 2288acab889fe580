import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '#component/register';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { EditBox } from '#engine/form/EditBox';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { escapeMarkup } from '#engine/text/markup';
import { RichText } from '#engine/text/RichText';
import { UILayerType } from '#extension/view/layers';
import { UnlockType_Common_Enum } from '#proxy/CommonProto';
import { AddPersonalMail_Mail_C2S, NewMailP_Mail_S2C } from '#proxy/MailProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Player } from '#sandbox/core/Player';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { WalletModule } from '../../wallet/WalletModule';
import { MailDetailPanel } from './MailDetailPanel';
import { MailMainPanel } from './MailMainPanel';
import { MailModule } from './MailModule';
import { MailPrivateSendPanel } from './MailPrivateSendPanel';
import { MailProxy } from './MailProxy';

let play: FeatureHarness;

beforeEach(async () => {
  play = createFeatureHarness();
  await open();
});

afterEach(() => {
  play.end();
  vi.restoreAllMocks();
});

async function open(): Promise<void> {
  // Collecting rewards opens another view, which these tests don't need.
  vi.spyOn(JumpMgr.Ins, 'jumpTo').mockReturnValue(false);
  UIMgr.Ins.open(MailMainPanel, UILayerType.View);
  await play.waitUntilIdle();
}

const list = () => UIMgr.Ins.getView(MailMainPanel)!.component('list_item', ScrollerListComponent);
const textIn = (node: Node, name: string) => node.find(name)!.getComponent(Label)!.string;
const row = (title: string): Node => [...list().shownItems].find((item) => textIn(item, 'lb_title').endsWith(title))!;
const titles = () => [...list().shownItems].map((item) => textIn(item, 'lb_title').split('  ')[1]);
const isOn = (title: string, name: string) => row(title).find(name)!.active;

const WELCOME = '欢迎来到骨头平原';
const GIFT = '开服庆典礼';
const NEWS = '版本更新公告';
const MESSAGE = '奔跑的柯基的私信';

test('collects, reads and deletes mails, one by one and all at once', async () => {
  const diamonds = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeDiamond);
  expect(titles()).toEqual([WELCOME, GIFT, NEWS, MESSAGE]);

  await play.tapAndWait(row(WELCOME).find('btn_get')!);
  expect([diamonds(), isOn(WELCOME, 'btn_get'), isOn(WELCOME, 'lb_status')]).toEqual([1300, false, true]);
  MailProxy.Ins.ReadMailRequest({ uuid: MailModule.Ins.getMailList().get(0)!.uuid });
  await play.waitUntilIdle();
  expect(diamonds(), 'a second time').toBe(1300);

  // Opening a mail without attachments is enough to mark it as read.
  await play.tapAndWait(row(NEWS));
  expect(play.find('btn_ope').activeInHierarchy).toBe(false);
  expect(play.find('rt_content').getComponent(RichText)!.string).toContain('<color=#d44c31>武圣柴帅</color>');
  UIMgr.Ins.close(MailDetailPanel);
  await play.waitUntilIdle();
  expect(titles()).toEqual([GIFT, MESSAGE, WELCOME, NEWS]);

  await play.tapAndWait('btn_deleteAll');
  expect(titles(), 'mails with uncollected attachments are kept').toEqual([GIFT]);
  await play.tapAndWait(row(GIFT));
  await play.tapAndWait('btn_ope');
  expect([UIMgr.Ins.isOpen(MailDetailPanel), isOn(GIFT, 'btn_get')]).toEqual([false, false]);
  expect([MailModule.Ins.hasUnread(), play.find('img_unread').active]).toEqual([false, false]);

  await play.tapAndWait('btn_deleteAll');
  await play.tapAndWait('btn_deleteAll');
  expect([titles(), play.shownMessages]).toEqual([[], ['没有可删除的邮件']]);
  MailModule.Ins.fetch();
  await play.waitUntilIdle();
  expect(MailModule.Ins.getMailList().length, 'number of mails left on the server').toBe(0);
  expect(play.errors).toEqual([]);
});

test('collects all mails with one request, and sends no further one when nothing is left', async () => {
  const requests = vi.spyOn(MailProxy.Ins, 'ReadMailRequest');
  await play.tapAndWait('btn_getAll');
  await play.tapAndWait('btn_getAll');
  expect([requests.mock.calls.length, MailModule.Ins.hasUnread(), titles().length]).toEqual([1, false, 4]);
});

test('buttons work again after a request error and after a lost connection', async () => {
  MailModule.Ins.putMail({ uuid: 'gone', theme: '幽灵', attachs: '[[1,1,5]]', sendTime: 2e9 });
  await play.waitUntilIdle();
  await play.tapAndWait(row('幽灵').find('btn_get')!);
  expect(play.shownMessages).toEqual(['邮件不存在']);

  await play.tapAndWait(row(GIFT));
  play.network.cut();
  await play.tapAndWait('btn_ope');
  expect(UIMgr.Ins.isOpen(MailDetailPanel)).toBe(true);
  play.connect();
  MailModule.Ins.fetch();
  await play.tapAndWait('btn_ope');
  expect([UIMgr.Ins.isOpen(MailDetailPanel), isOn(GIFT, 'btn_get')]).toEqual([false, false]);
  expect(titles()).not.toContain('幽灵');
});

test('players can write to each other, and the text is shown exactly as typed', async () => {
  const { player: ann, other: bob, shownMessages } = play;
  const enter = async (player: Player) => {
    play.enter(player);
    UnlockMgr.Ins.setCheck(UnlockType_Common_Enum.Level, () => true);
    await open();
  };
  const text = '["<size=99>你好</size>&"]\n再见';
  const write = async (message: string) => {
    UIMgr.Ins.open(MailPrivateSendPanel, UILayerType.View, { info: { playerId: ann.id, name: 'ann' } });
    await play.waitUntilIdle();
    const input = play.find('et_input').getComponent(EditBox)!;
    if (message) input.type(message);
    await play.tapAndWait('btn_send');
    return input;
  };
  await enter(bob);
  await write(' ');
  expect([shownMessages.splice(0), UIMgr.Ins.isOpen(MailPrivateSendPanel)]).toEqual([['请输入内容'], true]);
  const { string: left } = await write(text);
  expect([shownMessages.splice(0), UIMgr.Ins.isOpen(MailPrivateSendPanel), left]).toEqual([['私信已发送'], false, '']);

  await enter(ann);
  await play.tapAndWait([...list().shownItems][2]);
  const content = play.find('rt_content').getComponent(RichText)!.string;
  expect(content).toBe(escapeMarkup(text));
  await play.tapAndWait('btn_reply');
  const reply = UIMgr.Ins.getView(MailPrivateSendPanel)!;
  expect(reply.label('lb_name').string).toBe(`冒险者${bob.id}`);
  UIMgr.Ins.close(MailPrivateSendPanel);
  MailProxy.Ins.JoinMailBlackListRequest({ playerId: bob.id });
  await play.waitUntilIdle();
  await play.tapAndWait('btn_reply');
  expect(shownMessages.splice(0)).toEqual(['对方在你的黑名单中']);

  await enter(bob);
  const { string: unsent } = await write('还在吗');
  expect([shownMessages, unsent]).toEqual([['对方拒收了你的私信'], '还在吗']);
});

test('a player who is online receives a message immediately', async () => {
  const { otherClient: bob, player: ann } = play;
  MailProxy.Ins.AddPersonalMailRequest({ playerId: bob.player.id, content: '["你好"]' });
  play.step();
  const letters = bob.heard(NewMailP_Mail_S2C).map(({ mail }) => mail?.propertys);
  expect(letters).toEqual(['["你好"]']);
  expect(bob.ask(AddPersonalMail_Mail_C2S, { playerId: ann.id, content: '["你也好"]' })).toEqual({});
  await play.waitUntilIdle();
  expect(titles()).toContain(`冒险者${bob.player.id}的私信`);
});

test('a full mailbox drops old mails for new ones, but keeps those with attachments', async () => {
  for (let i = 0; i < 100; i++) {
    play.otherClient.ask(AddPersonalMail_Mail_C2S, { playerId: play.player.id, content: JSON.stringify([`第${i}封`]) });
  }
  await play.waitUntilIdle();
  const known = MailModule.Ins.getMailList().map(({ uuid }) => uuid);
  expect(known.length).toBe(100);
  expect(titles().slice(0, 2)).toEqual([WELCOME, GIFT]);
  MailModule.Ins.fetch();
  await play.waitUntilIdle();
  expect(MailModule.Ins.getMailList().map(({ uuid }) => uuid)).toEqual(known);
});
