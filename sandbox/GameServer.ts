import { Server, type ServerOptions } from './core/Server';
import { openAllActivities } from './features/activity/runs';
import { useQuickWars } from './features/guildWar/calendar';
import { setMinStage } from './features/login/loginGame';

import.meta.glob(['./{features,activities}/**/*.ts', '!**/*.test.ts'], { eager: true });

/** Settings for a new game, for example to unlock more content from the start. */
export interface StartOptions {
  /** Number after which the player ids of a new world start. */
  idsStart?: number;
  /** Minimum campaign stage of every player who signs in. Their level is raised to match. */
  stage?: number;
  /** Whether all activities run for a week from today. */
  hasAllActivities?: boolean;
  /** Whether a round of the guild war takes ten minutes instead of a day. */
  hasQuickWars?: boolean;
}

export interface GameServerOptions extends ServerOptions, StartOptions {}

/** Login server and game server in one, with all features. */
export class GameServer extends Server {
  constructor({ idsStart, stage, hasAllActivities, hasQuickWars, ...options }: GameServerOptions) {
    super(options);
    if (idsStart) this.world.accounts.startIdsAt(idsStart);
    if (stage) setMinStage(this.world, stage);
    if (hasAllActivities) openAllActivities(this.world);
    if (hasQuickWars) useQuickWars(this.world);
    this.world.jobs.start();
  }
}
