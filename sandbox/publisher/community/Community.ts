import type { World } from '#sandbox/core/World';
import type { HttpResponse, QueryParams } from '../Publisher';
import { communityPage, renderTabs } from './communityPage';
import { clockOf, members, performAction, totalsOf, updateStreamTime } from './member';

const PAGE_PATH = '/community';
/** Path of the script that game pages load. It contains the launch settings and the simulated mini-game host. */
const SETTINGS_PATH = '/agent.js';
const USER_ID_PATTERN = /^[\w-]{1,40}$/;

/** Simulates the community of a mini-game host: its users post, like, comment, follow and stream. */
export class Community {
  readonly paths = [PAGE_PATH, SETTINGS_PATH];

  constructor(
    private readonly world: World,
    private readonly settings: string,
  ) {}

  /**
   * Answers requests to the community. GET returns the page. POST carries out an action of the player and returns the
   * new content.
   */
  answer(path: string, query: QueryParams, method: string): HttpResponse {
    if (path === SETTINGS_PATH) return { status: 200, text: this.settings, type: 'text/javascript; charset=utf-8' };
    const { user = '' } = query;
    if (!USER_ID_PATTERN.test(user)) return { status: 400, text: '' };
    const { world } = this;
    return world.transact(() => {
      const { now } = world;
      const member = members.find(world, user) ?? members.put(world, user);
      updateStreamTime(member, now);
      if (method !== 'POST')
        return { status: 200, text: communityPage(member, now, query), type: 'text/html; charset=utf-8' };
      performAction(member, query, now);
      const answer = { totals: totalsOf(member), clock: clockOf(member), html: renderTabs(member, now, query) };
      return { status: 200, text: JSON.stringify(answer) };
    });
  }
}
