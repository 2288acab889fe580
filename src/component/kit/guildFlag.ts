import { type NodeSpec, node } from '#engine/layout/kit';
import { sprite } from './basics';
import { renderedBy } from './lists';
import type { NodeOptions } from './nodeHelpers';

/**
 * A guild's flag, 140 × 160 pixels. To choose the guild, set `this.component('flag', GuildFlag).data = guild`, or
 * return `{ data: guild }` from a row's method.
 */
export const guildFlag = (name: string, nodeOptions: Omit<NodeOptions, 'size'> = {}): NodeSpec =>
  renderedBy(
    node(name, { ...nodeOptions, size: [140, 160] }, [
      sprite('avatarBgImg', ''),
      sprite('avatarIconImg', '', { at: [0, 4], size: [88, 88] }),
      sprite('rod', 'guild/ui/guild/rod', { at: [0, 70] }),
    ]),
    'GuildFlag',
  );
