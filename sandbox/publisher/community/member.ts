import { MINUTE } from '#define/Time';
import { records } from '#sandbox/core/records';
import type { QueryParams } from '../Publisher';

/** Community data of each player, by a secret key that only the player's page knows. */
export const members = records('communityMember', () => ({
  posts: [] as string[],
  /** Ids of liked posts. */
  likes: [] as string[],
  comments: [] as { readonly post: string; readonly text: string }[],
  /** Names of followed players and official accounts. */
  follows: [] as string[],
  /** Last message to the game's public account. */
  letter: '',
  /** Total duration of all streams, in seconds. */
  streamed: 0,
  stream: null as { seconds: number; heardAt: number } | null,
}));

export type Member = ReturnType<typeof members.put>;

/** Seconds without a request after which a stream ends, because its page is closed or suspended. */
const STREAM_TIMEOUT = 2 * MINUTE;
const MAX_TEXT_LENGTH = 200;

/** Adds the time since the last request to the member's stream. A streaming page sends a request every second. */
export function updateStreamTime(member: Member, now: number): void {
  const { stream } = member;
  if (!stream) return;
  const elapsed = now - stream.heardAt;
  if (elapsed > STREAM_TIMEOUT) {
    member.stream = null;
    return;
  }
  stream.heardAt = now;
  stream.seconds += elapsed;
  member.streamed += elapsed;
}

/** Carries out the action of a button. `to` is a post or an account. */
export function performAction(member: Member, { act: action, to = '', text = '' }: QueryParams, now: number): void {
  const content = text.trim().slice(0, MAX_TEXT_LENGTH);
  if (action === 'post' && content) member.posts.push(content);
  else if (action === 'comment' && content) member.comments.push({ post: to, text: content });
  else if (action === 'letter') member.letter = content;
  else if (action === 'like') addOnce(member.likes, to);
  else if (action === 'follow') addOnce(member.follows, to);
  else if (action === 'start') member.stream ??= { seconds: 0, heardAt: now };
  else if (action === 'stop') member.stream = null;
}

function addOnce(names: string[], name: string): void {
  if (!names.includes(name)) names.push(name);
}

/** Returns the player's community totals as the game gets them. The names are those of the host's interface. */
export const totalsOf = ({ posts, likes, comments, follows, streamed }: Member) => ({
  Time: { key: follows.length },
  Like: { key: likes.length },
  Publish: { key: posts.length },
  Comment: { key: comments.length },
  Live: { key: Math.floor(streamed / MINUTE) },
});

/** Duration of the current stream as mm:ss; '' without a stream. */
export function clockOf({ stream }: Member): string {
  if (!stream) return '';
  return [stream.seconds / MINUTE, stream.seconds % MINUTE]
    .map((part) => `${Math.floor(part)}`.padStart(2, '0'))
    .join(':');
}
