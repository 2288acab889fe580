import { pathToFileURL } from 'node:url';
import sirv from 'sirv';
import '#engine/render/navigator';
import type * as Services from './services';
import { servicesFile } from './servicesFile';

export const services: typeof Services = await import(pathToFileURL(servicesFile).href);

/** When the servers' time begins, in seconds: on a Monday at ten. No test meets midnight, or another week of a festival. */
export const morning = Date.parse('2026-01-05T10:00+08:00') / 1000;

const releasePage = () => sirv('dist', { brotli: true, gzip: true, etag: true, dev: true });

/** Serves the release page with the local services behind it. It can go down and come back with what it had stored. */
export class GameHost {
  /** Hears of each new player before the game shows him anything. */
  onNewPlayer: (id: number) => void = () => {};
  private readonly store = new services.MemoryStore();
  /** The last one, though it may have ended. */
  private game: Services.ServedGame | null = null;
  /** Seconds by which the servers' clock is ahead of the page's. */
  private lead = morning - Date.now() / 1000;
  private stoppedAt: number | undefined;

  /** Players stand at least at that stage. `options` are those of the local service. */
  constructor(
    private readonly switches: readonly string[] = [],
    private readonly stage = 1,
    private readonly options: Partial<Services.LocalServiceOptions> = {},
  ) {}

  get address(): string {
    return `${this.game!.address}/`;
  }

  private get service() {
    return this.game!.service;
  }

  /** Gives a player things that count from the next start of the game, or in it when he is new. */
  give(playerId: number, ...things: Services.Triple[]): void {
    services.grant(this.service.gameServer.world.findPlayer(playerId), things);
  }

  /** One of the builders' console, for a player who loads the game again after it. */
  command(playerId: number, name: string, args?: unknown): void {
    services.findTestCommand(name)!(this.service.gameServer.world.findPlayer(playerId), args);
  }

  /** For the servers. The page learns of it with its next ping, or when it loads again. */
  passTime(seconds: number): void {
    this.lead += seconds;
    this.service.gameServer.tick();
  }

  /** From now on nothing runs out for the servers, however long a busy machine takes; only `passTime` moves their clock. */
  stopTime(): void {
    this.stoppedAt = Date.now();
  }

  async start(makePage: Services.ServeOptions['makePage'] = releasePage): Promise<void> {
    this.game = await services.serveGame({
      // Any free one at first, then always the same.
      port: Number(this.game ? new URL(this.address).port : 0),
      makePage,
      store: this.store,
      // What is tested here is neither the guide nor the announcement, which would keep taps from everything else.
      switches: ['CloseGuide:1', 'CloseAnnouncement:0', ...this.switches],
      stage: this.stage,
      ...this.options,
      clock: () => (this.stoppedAt ?? Date.now()) + this.lead * 1000,
      log: () => {},
    });
    const { accounts } = this.service.gameServer.world;
    const add = accounts.add.bind(accounts);
    accounts.add = (...account) => {
      const id = add(...account);
      // The player is there when this request is done, and the page has yet to ask for him.
      setImmediate(() => this.onNewPlayer(id));
      return id;
    };
  }

  async stop(): Promise<void> {
    await this.game?.end();
  }
}
