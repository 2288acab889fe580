import { Server, type ServerOptions } from './core/Server';
import { openAll } from './features/activity/runs';
import { hurryWars } from './features/guildWar/calendar';
import { beginAt } from './features/login/loginGame';

import.meta.glob(['./{features,activities}/**/*.ts', '!**/*.test.ts'], { eager: true });

/** What a game can begin with, for whoever wants to see more of it sooner. */
export interface HeadStart {
  /** A new world gives its players higher ids than this one. */
  idsStart?: number;
  /** Whoever signs in has come at least to this stage of the campaign, and to its level. */
  stage?: number;
  /** All activities run for a week from today. */
  hasAllActivities?: boolean;
  /** A round of the guild war takes ten minutes, and not a day. */
  hasQuickWars?: boolean;
}

export interface GameServerOptions extends ServerOptions, HeadStart {}

/** The login server and the game server in one, with all features. */
export class GameServer extends Server {
  constructor({ idsStart, stage, hasAllActivities, hasQuickWars, ...options }: GameServerOptions) {
    super(options);
    if (idsStart) this.world.accounts.startIdsAt(idsStart);
    if (stage) beginAt(this.world, stage);
    if (hasAllActivities) openAll(this.world);
    if (hasQuickWars) hurryWars(this.world);
    this.world.moments.start();
  }
}
