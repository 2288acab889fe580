import { MINUTE } from '#define/Time';
import { records } from '#sandbox/core/records';
import type { Asked } from '../Publisher';

/** Somebody who plays inside the host, by a key that his page alone knows. */
export const members = records('communityMember', () => ({
  posts: [] as string[],
  /** Ids of posts. */
  likes: [] as string[],
  comments: [] as { readonly post: string; readonly text: string }[],
  /** Names of players, and the game's accounts. */
  follows: [] as string[],
  /** What he has last written to the game's public account. */
  letter: '',
  /** Seconds before an audience, with all streams. */
  streamed: 0,
  stream: null as { seconds: number; heardAt: number } | null,
}));

export type Member = ReturnType<typeof members.put>;

/** A page that says nothing for so long streams no more: it is gone, or sleeps. */
const LONGEST_SILENCE = 2 * MINUTE;
const LONGEST_TEXT = 200;

/** While he streams, his page speaks every second. */
export function hear(member: Member, now: number): void {
  const { stream } = member;
  if (!stream) return;
  const passed = now - stream.heardAt;
  if (passed > LONGEST_SILENCE) {
    member.stream = null;
    return;
  }
  stream.heardAt = now;
  stream.seconds += passed;
  member.streamed += passed;
}

/** Does what the page's button says: `to` names a post or an account. */
export function act(member: Member, { act: deed, to = '', text = '' }: Asked, now: number): void {
  const words = text.trim().slice(0, LONGEST_TEXT);
  if (deed === 'post' && words) member.posts.push(words);
  else if (deed === 'comment' && words) member.comments.push({ post: to, text: words });
  else if (deed === 'letter') member.letter = words;
  else if (deed === 'like') addOnce(member.likes, to);
  else if (deed === 'follow') addOnce(member.follows, to);
  else if (deed === 'start') member.stream ??= { seconds: 0, heardAt: now };
  else if (deed === 'stop') member.stream = null;
}

function addOnce(names: string[], name: string): void {
  if (!names.includes(name)) names.push(name);
}

/** What the host tells the game, by its own names. */
export const totalsOf = ({ posts, likes, comments, follows, streamed }: Member) => ({
  Time: { key: follows.length },
  Like: { key: likes.length },
  Publish: { key: posts.length },
  Comment: { key: comments.length },
  Live: { key: Math.floor(streamed / MINUTE) },
});

/** How long the stream has been under way; '' without one. */
export function clockOf({ stream }: Member): string {
  if (!stream) return '';
  return [stream.seconds / MINUTE, stream.seconds % MINUTE]
    .map((part) => `${Math.floor(part)}`.padStart(2, '0'))
    .join(':');
}
