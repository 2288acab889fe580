import { pathToFileURL } from 'node:url';
import sirv from 'sirv';
import '#engine/render/navigator';
import type * as Services from './services';
import { SERVICES_FILE } from './servicesFile';

export const services: typeof Services = await import(pathToFileURL(SERVICES_FILE).href);

/**
 * Start time on the servers' clock, in epoch seconds. It is a Monday at 10:00, so that no test runs past midnight or
 * into another week of activities.
 */
export const SERVER_START = Date.parse('2026-01-05T10:00+08:00') / 1000;

const createReleasePage = () => sirv('dist', { brotli: true, gzip: true, etag: true, dev: true });

/** Serves the release page and the local services. Can be stopped and started again with its saved data. */
export class GameHost {
  /** Called for each new player, before the page loads the player's data. */
  onNewPlayer: (id: number) => void = () => {};
  private readonly store = new services.MemoryStore();
  /** Server that was started last, even if it has stopped since then. */
  private lastServer: Services.ServedGame | null = null;
  /** Seconds by which the servers' clock is ahead of the page's. */
  private clockOffset = SERVER_START - Date.now() / 1000;
  private clockStopTime: number | undefined;

  /** `stage` is the minimum campaign stage of all players. `options` are those of the local service. */
  constructor(
    private readonly switches: readonly string[] = [],
    private readonly stage = 1,
    private readonly options: Partial<Services.LocalServiceOptions> = {},
  ) {}

  get address(): string {
    return `${this.lastServer!.address}/`;
  }

  private get service() {
    return this.lastServer!.service;
  }

  /** Gives items to a player. The page shows them after its next load, or at once if the player is new. */
  give(playerId: number, ...items: Services.EntityTriple[]): void {
    services.grant(this.service.gameServer.world.findPlayer(playerId), items);
  }

  /** Runs a test command for a player. The page has to be loaded again to show the effect. */
  command(playerId: number, name: string, args?: unknown): void {
    services.findTestCommand(name)!(this.service.gameServer.world.findPlayer(playerId), args);
  }

  /** Moves the servers' clock forward. The page notices this with its next ping or its next load. */
  advanceClock(seconds: number): void {
    this.clockOffset += seconds;
    this.service.gameServer.tick();
  }

  /**
   * Stops the servers' clock, so that nothing expires on a slow machine. From then on, only `advanceClock` moves the
   * clock.
   */
  stopClock(): void {
    this.clockStopTime = Date.now();
  }

  async start(makePage: Services.ServeOptions['makePage'] = createReleasePage): Promise<void> {
    this.lastServer = await services.serveGame({
      // The first start chooses a free port, and all later starts use the same port.
      port: Number(this.lastServer ? new URL(this.address).port : 0),
      makePage,
      store: this.store,
      // Turns off the guide and the announcement, because they would block taps on everything else.
      switches: ['CloseGuide:1', 'CloseAnnouncement:0', ...this.switches],
      stage: this.stage,
      ...this.options,
      clock: () => (this.clockStopTime ?? Date.now()) + this.clockOffset * 1000,
      log: () => {},
    });
    const { accounts } = this.service.gameServer.world;
    const addAccount = accounts.add.bind(accounts);
    accounts.add = (...account) => {
      const id = addAccount(...account);
      // Calls `onNewPlayer` after the current request, which creates the player. The page requests the player's data
      // only later.
      setImmediate(() => this.onNewPlayer(id));
      return id;
    };
  }

  async stop(): Promise<void> {
    await this.lastServer?.end();
  }
}
