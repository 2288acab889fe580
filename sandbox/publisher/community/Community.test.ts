/*
 * Tests the community by sending requests to `Community.answer`, with an in-memory store and a
 * clock that is set by hand. The tests share one community and mostly act as the player `ann`, so
 * follows and streamed time carry over. Their order matters: the first test expects totals that
 * include just one follow.
 */
import { expect, test } from 'vitest';
import { PUBLIC_ACCOUNT } from '#define/HostAccounts';
import { DAY, MINUTE } from '#define/Time';
import { FOLLOWER_GIFT_CODE } from '#rules/activities/redeem';
import { MemoryStore } from '#sandbox/core/Store';
import { GameServer } from '#sandbox/GameServer';
import { Community } from './Community';

/**
 * In seconds, while the server's clock returns milliseconds.
 */
let now = 1_700_000_000;
const { world } = new GameServer({ store: new MemoryStore(), log: () => {}, clock: () => now * 1000 });
const community = new Community(world, 'settings');

/**
 * Returns the parsed answer, or only the status number if the request was refused.
 */
function sendAction(act = '', fields: { to?: string; text?: string; user?: string } = {}) {
  const { status, text } = community.answer('/community', { user: 'ann', act, ...fields }, 'POST');
  return status === 200 ? JSON.parse(text) : status;
}

/**
 * Keeps the key order of `totalsOf`: follows, likes, posts, comments, streamed minutes.
 */
const countsOf = (totals: Record<string, { key: number }>) => Object.values(totals).map(({ key }) => key);

test("counts a player's posts, comments, likes and follows, and escapes their texts for HTML", () => {
  const [post] = /(?<=name="to" value=")\d+-0/.exec(sendAction().html)!;
  sendAction('post', { text: '<img src=x onerror=bark()>' });
  sendAction('post', { text: '  ' });
  sendAction('comment', { to: post, text: '"&amp;' });
  for (let tap = 0; tap < 2; tap++) sendAction('like', { to: post });
  const { html, totals } = sendAction('follow', { to: '可可' });
  expect(countsOf(totals)).toEqual([1, 1, 1, 1, 0]);
  expect(html).toContain('&#60;img src=x onerror=bark()&#62;');
  expect(html).toContain('我：&#34;&#38;amp;');
  expect(countsOf(sendAction('', { user: 'bob' }).totals)).toEqual([0, 0, 0, 0, 0]);
  expect(sendAction('', { user: '../publisher' })).toBe(400);
});

test('the public account gives its gift code only to followers', () => {
  // The message is stored even without a follow, so following alone reveals the code in the next
  // step.
  expect(sendAction('letter', { text: '关注有礼' }).html).not.toContain(FOLLOWER_GIFT_CODE);
  expect(sendAction('follow', { to: PUBLIC_ACCOUNT }).html).toContain(FOLLOWER_GIFT_CODE);
  expect(sendAction('letter', { text: '汪' }).html).not.toContain(FOLLOWER_GIFT_CODE);
});

test('a stream ends when its page stops sending requests', () => {
  const getStreamTimes = () => {
    const { clock, totals } = sendAction();
    return [clock, totals.Live.key];
  };
  sendAction('start');
  now += 70;
  expect(getStreamTimes()).toEqual(['01:10', 1]);
  // Starting again keeps the running stream: 70 + 60 = 130 seconds.
  sendAction('start');
  now += MINUTE;
  expect(getStreamTimes()).toEqual(['02:10', 2]);
  // Exceeds the two-minute timeout, so the stream ends and the day isn't counted.
  now += DAY;
  expect(getStreamTimes()).toEqual(['', 2]);
  sendAction('start');
  now += 50;
  // Stopping first adds the 50 seconds: 130 + 50 = 180, which makes 3 minutes.
  sendAction('stop');
  now += MINUTE;
  expect(getStreamTimes()).toEqual(['', 3]);
});
