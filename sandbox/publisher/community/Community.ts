import type { World } from '#sandbox/core/World';
import type { HttpResponse, QueryParams } from '../Publisher';
import { communityPage, sections } from './communityPage';
import { act, clockOf, hear, members, totalsOf } from './member';

const PAGE = '/community';
/** Path of the script with the launch settings that pages load. Here the script also contains the mini-game host. */
const SETTINGS = '/agent.js';
const USER = /^[\w-]{1,40}$/;

/** Simulates the community of a mini-game host: its users post, like, comment, follow and stream. */
export class Community {
  readonly paths = [PAGE, SETTINGS];

  constructor(
    private readonly world: World,
    private readonly settings: string,
  ) {}

  /** GET returns the page. POST carries out the action of a button and returns the new state. */
  answer(path: string, asked: QueryParams, method: string): HttpResponse {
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
