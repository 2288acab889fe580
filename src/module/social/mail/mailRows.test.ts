/*
 * Tests how a mail is turned into texts, how the postman reacts to the length of the letter, and
 * how mails are sorted. The row texts are read from a bare `MailItem` without opening a panel,
 * while the postman needs the real detail panel with its layout. The sorting test calls
 * `sortMails` directly.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import '#component/registerComponents';
import { UIMgr } from '#core/manager/UIMgr';
import { Node } from '#engine/scene/Node';
import { GameSprite } from '#extension/component/GameSprite';
import { UILayerType } from '#extension/view/layers';
import { readTables } from '#sandbox/core/tables';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { MailDetailPanel } from './MailDetailPanel';
import { MailItem } from './MailItem';
import { sortMails } from './mailOrder';
import type { Mail } from './mailTexts';

readTables();

let harness: ViewHarness;
beforeEach(() => {
  harness = createViewHarness();
});
afterEach(() => harness.end());

/**
 * Mail times are in seconds, while `Date.UTC` returns milliseconds.
 */
const NOW = Date.UTC(2026, 0, 1) / 1000;

// Tags don't count toward the limit of 30 letters, and an ellipsis appears from the 31st on. Of
// 2.5 remaining days, 2 are shown. In the damaged mail, the values can't be parsed, so the
// placeholders stay in the text.
test.each([
  ['nothing', undefined, { lb_title: '', lb_content: '', lb_time: '', lb_time2: '' }],
  [
    'no template',
    { theme: '你好', sendTime: NOW },
    { lb_title: '1月 1日  你好', lb_content: '', lb_time2: '系统管理员\n01月01日  <color=#557753>无限期</color>' },
  ],
  ['30 letters', { content: `<color=#123456>${'汪'.repeat(30)}</color>` }, { lb_content: '汪'.repeat(30) }],
  ['31 letters', { content: '汪'.repeat(31) }, { lb_content: `${'汪'.repeat(30)}...` }],
  [
    'time left',
    { sendTime: NOW, expireTime: NOW + 2.5 * 86400 },
    { lb_time: '剩余2天', lb_time2: '系统管理员\n01月01日  <color=#557753>剩余2天</color>' },
  ],
  [
    'no time left',
    { sendTime: NOW, expireTime: NOW - 1, sender: { name: '<b>' } },
    { lb_time: '无限期', lb_time2: '&lt;b&gt;\n01月01日  <color=#557753>已过期</color>' },
  ],
  ['damaged', { content: '{0}{1}', propertys: '[{"toString":1}', attachs: '[[1,"x",2],7' }, { lb_content: '{0}{1}' }],
])('shows the right texts in the row of a mail: %s', (_, mail, texts) => {
  const item = new Node().addComponent(MailItem);
  item.data = mail;
  // The names in the table are also the names of the methods of `MailItem` that return the labels.
  const shownTexts = Object.keys(texts).map((name) => [name, Reflect.get(item, name).call(item).string]);
  expect(Object.fromEntries(shownTexts)).toEqual(texts);
});

test.each([
  ['a short letter', { content: '汪' }, [true, 'postman']],
  ['a long one', { content: '汪\n'.repeat(14) }, [false, 'postman']],
  ['gifts that were claimed', { attachs: '[[1,1,1]]', status: 1 }, [true, 'postman_paid']],
])('shows the postman only if the text leaves enough space: %s', async (_, mail, expected) => {
  UIMgr.Ins.open(MailDetailPanel, UILayerType.View, mail);
  await harness.waitForLoading();
  harness.step(0.3);
  const postmanPicture = harness.find('postman_picture').getComponent(GameSprite)!;
  // Compares the last part of the path, which is the name of the picture without its folders.
  expect([harness.find('postman').active, postmanPicture.source.split('/').at(-1)]).toEqual(expected);
});

test('sorts unread mails with attachments first and read mails last', () => {
  const mail = (uuid: string, sendTime: number, attachs?: string, status = 0): Mail => ({
    uuid,
    sendTime,
    attachs,
    status,
  });
  // The read mail is the newest but comes last. "[]" is a valid list, so that mail joins "old" in
  // the first group, while "[[" can't be parsed and puts "broken" next to "news". The unread count
  // is 2 + 2 = 4.
  const mails = [
    mail('read', 9, '[[1,1,1]]', 1),
    mail('news', 3),
    mail('broken', 4, '[['),
    mail('old', 1, '[[1,1,1]]'),
    mail('empty list', 2, '[]'),
  ];
  const order = sortMails(mails);
  expect(order.mails.map(({ uuid }) => uuid)).toEqual(['empty list', 'old', 'broken', 'news', 'read']);
  expect(order.unreadCount).toBe(4);
});
