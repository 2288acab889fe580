import type { Server } from 'node:http';
import { pathToFileURL } from 'node:url';
import sirv from 'sirv';
import { loadEnv, type PreviewServer, preview } from 'vite';
import '#engine/render/navigator';
import type * as Services from './services';
import { servicesFile } from './servicesFile';

const services: typeof Services = await import(pathToFileURL(servicesFile).href);

/** Serves the release page with the local services behind it. It can go down and come back with what it had stored. */
export class GameHost {
  /** Hears of each new player before the game shows him anything. */
  onNewPlayer: (id: number) => void = () => {};
  private readonly store = new services.MemoryStore();
  private server: PreviewServer | null = null;
  private endSockets = () => {};
  /** Any free one at first, then always the same. */
  private port = 0;
  private service: Services.LocalService | null = null;
  /** Seconds by which the servers' clock is ahead of the page's. */
  private lead = 0;
  private stoppedAt: number | undefined;

  /** Players stand at least at that stage. `options` are those of the local service. */
  constructor(
    private readonly switches: readonly string[] = [],
    private readonly stage = 1,
    private readonly options: Partial<Services.LocalServiceOptions> = {},
  ) {}

  get address(): string {
    return `http://localhost:${this.port}/`;
  }

  /** Gives a player things that count from the next start of the game, or in it when he is new. */
  give(playerId: number, ...things: Services.Triple[]): void {
    services.grant(this.service!.gameServer.world.findPlayer(playerId), things);
  }

  /** One of the builders' console, for a player who loads the game again after it. */
  command(playerId: number, name: string, args?: unknown): void {
    services.findTestCommand(name)!(this.service!.gameServer.world.findPlayer(playerId), args);
  }

  /** For the servers. The page learns of it with its next ping, or when it loads again. */
  passTime(seconds: number): void {
    this.lead += seconds;
    this.service!.gameServer.tick();
  }

  /** From now on nothing runs out for the servers, however long a busy machine takes; only `passTime` moves their clock. */
  stopTime(): void {
    this.stoppedAt = Date.now();
  }

  async start(): Promise<void> {
    const { VITE_LOGIN_KEY: loginKey, VITE_CLIENT_PASSWD: clientPasswd } = loadEnv('production', process.cwd());
    const service = new services.LocalService({
      store: this.store,
      loginKey,
      clientPasswd,
      // What is tested here is neither the guide nor the announcement, which would keep taps from everything else.
      switches: ['CloseGuide:1', 'CloseAnnouncement:0', ...this.switches],
      stage: this.stage,
      ...this.options,
      clock: () => (this.stoppedAt ?? Date.now()) + this.lead * 1000,
      log: () => {},
    });
    this.service = service;
    const { accounts } = service.gameServer.world;
    const add = accounts.add.bind(accounts);
    accounts.add = (...account) => {
      const id = add(...account);
      // The player is there when this request is done, and the page has yet to ask for him.
      setImmediate(() => this.onNewPlayer(id));
      return id;
    };
    this.server = await preview({
      configFile: false,
      logLevel: 'error',
      preview: { host: '127.0.0.1', port: this.port, strictPort: this.port > 0 },
      plugins: [
        {
          name: 'local-services',
          configurePreviewServer: ({ middlewares }) => {
            middlewares.use(async (request, response, next) => {
              const { url = '/', headers, method } = request;
              if (!service.paths.includes(url.split('?')[0])) return next();
              const { status, text, type = 'application/json' } = await service.serve(url, headers.host ?? '', method);
              response.writeHead(status, { 'content-type': type }).end(text);
            });
            middlewares.use(sirv('dist', { brotli: true, gzip: true, etag: true, dev: true }));
          },
        },
      ],
    });
    this.port = Number(new URL(this.server.resolvedUrls!.local[0]).port);
    this.endSockets = services.attachSockets(this.server.httpServer as Server, service.gameServer);
  }

  async stop(): Promise<void> {
    this.endSockets();
    await this.server?.close();
    this.server = null;
  }
}
