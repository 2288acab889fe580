/*
 * Tests the mail panels, `MailModule` and `MailProxy` together with the server code of the
 * sandbox. Each test starts with a fresh harness in which the mail panel is already open. Taps and
 * proxy calls send requests, and the checks wait until the harness is idle, so that the answers
 * have been applied. Some tests sign in as the second player to see the same views from the other
 * side, others let the second client talk to the server directly.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '#component/registerComponents';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { DAY } from '#define/Time';
import { EditBox } from '#engine/form/EditBox';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { escapeMarkup } from '#engine/text/markup';
import { RichText } from '#engine/text/RichText';
import { UILayerType } from '#extension/view/layers';
import { UnlockType_Common_Enum } from '#proxy/CommonProto';
import {
  AddPersonalMail_Mail_C2S,
  DelMail_Mail_C2S,
  NewMailP_Mail_S2C,
  ReadMail_Mail_C2S,
  EMailType_Mail_Enum as Type,
} from '#proxy/MailProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode } from '#sandbox/core/RequestError';
import { mailsOf, sendMail } from '#sandbox/features/mail';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { WalletModule } from '../../wallet/WalletModule';
import { MailDetailPanel } from './MailDetailPanel';
import { MailMainPanel } from './MailMainPanel';
import { MailModule } from './MailModule';
import { MailPrivateSendPanel } from './MailPrivateSendPanel';
import { MailProxy } from './MailProxy';

let harness: FeatureHarness;

beforeEach(async () => {
  harness = createFeatureHarness();
  await openMailPanel();
});

afterEach(() => {
  harness.end();
  // Removes the spies on `jumpTo` and `ReadMailRequest`, so that the mocked result and the counted
  // calls don't leak into the next test.
  vi.restoreAllMocks();
});

async function openMailPanel(): Promise<void> {
  // Keeps the game from opening another view after rewards were collected. These tests don't need that view.
  vi.spyOn(JumpMgr.Ins, 'jumpTo').mockReturnValue(false);
  UIMgr.Ins.open(MailMainPanel, UILayerType.View);
  await harness.waitUntilIdle();
}

/**
 * Looks up the view on each call, because signing in as another player opens the panel again.
 */
const getMailRows = () => UIMgr.Ins.getView(MailMainPanel)!.component('list_item', ScrollerListComponent);
const getLabelText = (node: Node, name: string) => node.find(name)!.getComponent(Label)!.string;
/**
 * Compares the end of the label, because the date stands in front of the title.
 */
const findRow = (title: string): Node =>
  [...getMailRows().shownItems].find((item) => getLabelText(item, 'lb_title').endsWith(title))!;
/**
 * Two spaces separate the date from the title. The date itself may contain a single space, as in
 * "1月 1日  你好", so splitting at two spaces gives the title at index 1.
 */
const getTitles = () => [...getMailRows().shownItems].map((item) => getLabelText(item, 'lb_title').split('  ')[1]);
const isNodeActive = (title: string, name: string) => findRow(title).find(name)!.active;

const WELCOME_TITLE = '欢迎来到骨头平原';
const GIFT_TITLE = '开服庆典礼';
const UPDATE_TITLE = '版本更新公告';
const MESSAGE_TITLE = '奔跑的柯基的私信';

test('collects, reads and deletes mails, one by one and all at once', async () => {
  const getDiamonds = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeDiamond);
  expect(getTitles()).toEqual([WELCOME_TITLE, GIFT_TITLE, UPDATE_TITLE, MESSAGE_TITLE]);

  await harness.tapAndWait(findRow(WELCOME_TITLE).find('btn_get')!);
  expect([getDiamonds(), isNodeActive(WELCOME_TITLE, 'btn_get'), isNodeActive(WELCOME_TITLE, 'lb_status')]).toEqual([
    1300,
    false,
    true,
  ]);
  // The button of this row is hidden by now, so the request is sent directly to check that the
  // server doesn't pay the reward twice.
  MailProxy.Ins.ReadMailRequest({ uuid: MailModule.Ins.getMailList().get(0)!.uuid });
  await harness.waitUntilIdle();
  expect(getDiamonds(), 'a second time').toBe(1300);

  // Opening a mail without attachments is enough to mark it as read.
  await harness.tapAndWait(findRow(UPDATE_TITLE));
  expect(harness.find('btn_ope').activeInHierarchy).toBe(false);
  expect(harness.find('rt_content').getComponent(RichText)!.string).toContain('<color=#d44c31>武圣柴帅</color>');
  UIMgr.Ins.close(MailDetailPanel);
  await harness.waitUntilIdle();
  // The two mails that were read move behind the unread ones. Of the unread mails, the one with
  // attachments stays in front.
  expect(getTitles()).toEqual([GIFT_TITLE, MESSAGE_TITLE, WELCOME_TITLE, UPDATE_TITLE]);

  await harness.tapAndWait('btn_deleteAll');
  // The private message is still unread, but it has no attachments, so it is deleted together with
  // the two read mails.
  expect(getTitles(), 'mails with uncollected attachments are kept').toEqual([GIFT_TITLE]);
  await harness.tapAndWait(findRow(GIFT_TITLE));
  await harness.tapAndWait('btn_ope');
  // Collecting in the detail panel closes that panel. The mail stays in the list without its
  // button.
  expect([UIMgr.Ins.isOpen(MailDetailPanel), isNodeActive(GIFT_TITLE, 'btn_get')]).toEqual([false, false]);
  expect([MailModule.Ins.hasUnread(), harness.find('img_unread').active]).toEqual([false, false]);

  // The first tap removes the last mail. The second one finds nothing to delete, which is why
  // exactly one message is expected.
  await harness.tapAndWait('btn_deleteAll');
  await harness.tapAndWait('btn_deleteAll');
  expect([getTitles(), harness.shownMessages]).toEqual([[], ['没有可删除的邮件']]);
  // The local list is already empty at this point. Fetching it again shows whether the mails are
  // gone on the server too.
  MailModule.Ins.fetch();
  await harness.waitUntilIdle();
  expect(MailModule.Ins.getMailList().length, 'number of mails left on the server').toBe(0);
  expect(harness.errors).toEqual([]);
});

test('collects all mails with one request, and sends no further one when nothing is left', async () => {
  // The spy still calls the real method, so the first tap really collects the mails.
  const requests = vi.spyOn(MailProxy.Ins, 'ReadMailRequest');
  await harness.tapAndWait('btn_getAll');
  await harness.tapAndWait('btn_getAll');
  // Collecting marks the mails as read but doesn't delete them, so the four rows remain.
  expect([requests.mock.calls.length, MailModule.Ins.hasUnread(), getTitles().length]).toEqual([1, false, 4]);
});

test('buttons work again after a request error and after a lost connection', async () => {
  // This mail exists just on the client, so the server has to refuse the request to read it. Its
  // attachments are one valid triple, which gives the row a button to tap.
  MailModule.Ins.addOrReplaceMail({ uuid: 'gone', theme: '幽灵', attachs: '[[1,1,5]]', sendTime: 2e9 });
  await harness.waitUntilIdle();
  await harness.tapAndWait(findRow('幽灵').find('btn_get')!);
  expect(harness.shownMessages).toEqual(['邮件不存在']);

  await harness.tapAndWait(findRow(GIFT_TITLE));
  harness.network.breakConnections();
  await harness.tapAndWait('btn_ope');
  // No answer arrived, so the panel must stay open and let the player try again.
  expect(UIMgr.Ins.isOpen(MailDetailPanel)).toBe(true);
  harness.connect();
  MailModule.Ins.fetch();
  await harness.tapAndWait('btn_ope');
  expect([UIMgr.Ins.isOpen(MailDetailPanel), isNodeActive(GIFT_TITLE, 'btn_get')]).toEqual([false, false]);
  // The list was fetched from the server again, and the server never had this mail.
  expect(getTitles()).not.toContain('幽灵');
});

test('players can write to each other, and the text is shown exactly as typed', async () => {
  const { player: ann, otherPlayer: bob, shownMessages } = harness;
  const signIn = async (player: Player) => {
    harness.enter(player);
    // Lets the level condition count as met, whatever level the player has.
    UnlockMgr.Ins.setCheck(UnlockType_Common_Enum.Level, () => true);
    await openMailPanel();
  };
  // Looks like a JSON list and contains a tag, quotes, an ampersand and a line break. It changes
  // on its way if the text isn't encoded as JSON or if its markup isn't escaped.
  const text = '["<size=99>你好</size>&"]\n再见';
  // Writes to Ann as the player who is signed in. Returns the input box, so that the caller can
  // check which text is left in it after the answer.
  const writeMessage = async (message: string) => {
    UIMgr.Ins.open(MailPrivateSendPanel, UILayerType.View, { info: { playerId: ann.id, name: 'ann' } });
    await harness.waitUntilIdle();
    const input = harness.find('et_input').getComponent(EditBox)!;
    if (message) input.onTyped(message);
    await harness.tapAndWait('btn_send');
    return input;
  };
  await signIn(bob);
  await writeMessage(' ');
  // `splice(0)` also empties the list of messages, so the next check sees just the new ones.
  expect([shownMessages.splice(0), UIMgr.Ins.isOpen(MailPrivateSendPanel)]).toEqual([['请输入内容'], true]);
  const { string: remainingText } = await writeMessage(text);
  expect([shownMessages.splice(0), UIMgr.Ins.isOpen(MailPrivateSendPanel), remainingText]).toEqual([
    ['私信已发送'],
    false,
    '',
  ]);

  await signIn(ann);
  // The first two rows are the unread mails with attachments. Bob's message is the newest of the
  // unread mails without any, so it is at index 2.
  await harness.tapAndWait([...getMailRows().shownItems][2]);
  const content = harness.find('rt_content').getComponent(RichText)!.string;
  expect(content).toBe(escapeMarkup(text));
  await harness.tapAndWait('btn_reply');
  const replyPanel = UIMgr.Ins.getView(MailPrivateSendPanel)!;
  expect(replyPanel.label('lb_name').string).toBe(`冒险者${bob.id}`);
  UIMgr.Ins.close(MailPrivateSendPanel);
  // Ann blocks Bob while his message is still open, so the same reply button must now show a hint.
  MailProxy.Ins.JoinMailBlackListRequest({ playerId: bob.id });
  await harness.waitUntilIdle();
  await harness.tapAndWait('btn_reply');
  expect(shownMessages.splice(0)).toEqual(['对方在你的黑名单中']);

  await signIn(bob);
  const { string: unsentText } = await writeMessage('还在吗');
  // A refused message stays in the input box, while the box was empty after the successful one
  // above.
  expect([shownMessages, unsentText]).toEqual([['对方拒收了你的私信'], '还在吗']);
});

test('a player who is online receives a message immediately', async () => {
  const { otherClient: bob, player: ann } = harness;
  MailProxy.Ins.AddPersonalMailRequest({ playerId: bob.player.id, content: '["你好"]' });
  harness.step();
  // The `content` of the request arrives as `propertys` of the mail, which is the list of values
  // that are filled into the text.
  const messages = bob.receivedPushes(NewMailP_Mail_S2C).map(({ mail }) => mail?.propertys);
  expect(messages).toEqual(['["你好"]']);
  expect(bob.ask(AddPersonalMail_Mail_C2S, { playerId: ann.id, content: '["你也好"]' })).toEqual({});
  await harness.waitUntilIdle();
  expect(getTitles()).toContain(`冒险者${bob.player.id}的私信`);
});

test('a player can have ten unread messages from the same sender, and the sender sees why further ones are refused', async () => {
  const { player: ann, otherPlayer: bob, shownMessages } = harness;
  /** Sends twelve messages at once. Returns how many of them arrive. */
  const sendMessages = () => {
    for (let i = 0; i < 12; i++) MailProxy.Ins.AddPersonalMailRequest({ playerId: bob.id, content: '["在吗"]' });
    harness.step();
    // Each refused message shows this hint. With 12 messages sent and 2 hints, 10 are counted as
    // arrived.
    return shownMessages.splice(0).filter((message) => message !== '对方还有你的10封私信没看，等等再写吧').length;
  };
  expect(sendMessages(), 'while the receiver is offline').toBe(10);
  const [{ uuid: firstId }, { uuid: secondId }] = mailsOf(bob).filter(({ sender }) => sender?.playerId === ann.id);
  harness.otherClient.ask(ReadMail_Mail_C2S, { uuid: firstId });
  // Reading one leaves 9 unread messages, so one more fits.
  expect(sendMessages(), 'after one was read').toBe(1);
  harness.otherClient.ask(DelMail_Mail_C2S, { uuid: firstId });
  // The deleted message was already read and didn't count, so there are still 10 unread ones.
  expect(sendMessages(), 'after the message that was read has been deleted').toBe(0);
  harness.otherClient.ask(DelMail_Mail_C2S, { uuid: secondId });
  // Deleting an unread message does free a place: 10 - 1 = 9, so one more arrives.
  expect(sendMessages(), 'after an unread one was deleted').toBe(1);
  harness.clock.step(16 * DAY * 1000);
  expect(sendMessages(), 'after all have expired').toBe(10);
});

test('refuses damaged messages', () => {
  // The server accepts a JSON list with exactly one string that isn't blank. These contents break
  // that rule in turn: no JSON, cut off JSON, other types, a number or a blank string in the list,
  // and two strings.
  const contents = ['', '汪', '["汪"', '{}', 'null', '5', '[5]', '[" "]', '["汪","汪"]'];
  const answers = contents.map((content) =>
    harness.otherClient.ask(AddPersonalMail_Mail_C2S, { playerId: harness.player.id, content }),
  );
  expect(answers).toEqual(contents.map(() => ({ err: ErrorCode.DamagedRequest })));
});

test('a full mailbox drops old mails for new ones, but keeps those with attachments', async () => {
  const { player } = harness;
  player.world.transact(() => {
    for (let i = 0; i < 100; i++) sendMail(player, { key: Type.EMailTypeSystem, content: `第${i}封` });
  });
  await harness.waitUntilIdle();
  const uuidsBefore = MailModule.Ins.getMailList().map(({ uuid }) => uuid);
  // The 4 mails from the start and the 100 new ones would make 104. The 4 surplus mails are
  // dropped, but not the two with attachments, which still lead the list.
  expect(uuidsBefore.length).toBe(100);
  expect(getTitles().slice(0, 2)).toEqual([WELCOME_TITLE, GIFT_TITLE]);
  MailModule.Ins.fetch();
  await harness.waitUntilIdle();
  // The client updated its list step by step. Fetching the whole list must give the same mails in
  // the same order, or both sides disagree about which ones were dropped.
  expect(MailModule.Ins.getMailList().map(({ uuid }) => uuid)).toEqual(uuidsBefore);
});
