import type { World } from '#sandbox/core/World';
import type { Asked, WebAnswer } from '../Publisher';
import { communityPage, sections } from './communityPage';
import { act, clockOf, hear, members, totalsOf } from './member';

const PAGE = '/community';
/** Pages find their launch settings there. Here these bring the host along. */
const SETTINGS = '/agent.js';
const USER = /^[\w-]{1,40}$/;

/** The community of a mini-game host to play with: its users post, like, comment, follow and stream. */
export class Community {
  readonly paths = [PAGE, SETTINGS];

  constructor(
    private readonly world: World,
    private readonly settings: string,
  ) {}

  /** A GET gives the page. A POST does what its button says, and tells how things stand. */
  answer(path: string, asked: Asked, method: string): WebAnswer {
    if (path === SETTINGS) return { status: 200, text: this.settings, type: 'text/javascript; charset=utf-8' };
    const { user = '' } = asked;
    if (!USER.test(user)) return { status: 400, text: '' };
    const { world } = this;
    return world.transact(() => {
      const { now } = world;
      const member = members.find(world, user) ?? members.put(world, user);
      hear(member, now);
      if (method !== 'POST')
        return { status: 200, text: communityPage(member, now, asked), type: 'text/html; charset=utf-8' };
      act(member, asked, now);
      const answer = { totals: totalsOf(member), clock: clockOf(member), html: sections(member, now, asked) };
      return { status: 200, text: JSON.stringify(answer) };
    });
  }
}
