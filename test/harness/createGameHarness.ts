import { vi } from 'vitest';
import { buildSettings } from '#core/agent/buildSettings';
import { LoginMgr } from '#core/login/LoginMgr';
import { LoginMgrEventType } from '#core/login/LoginMgrEventType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { engine } from '#engine/frame/Engine';
import { Node } from '#engine/scene/Node';
import { HttpMgr } from '#extension/http/HttpMgr';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { LocalNetwork } from '#sandbox/LocalNetwork';
import { LocalService } from '#sandbox/publisher/LocalService';
import * as features from '../../src/game';
import { Main } from '../../src/Main';
import { ClientHarness } from './ClientHarness';
import { muteHomeNotifications } from './muteHomeNotifications';

const AGENT_CONFIG = { project: 'local', HttpSerever: 'http://local/game_api', AgentCode: 'local', version: '1' };

/** The whole client and the local services, in one process. Server and device keep their stored data. */
export class GameHarness extends ClientHarness {
  service!: LocalService;
  /** Number of times that the client has announced the start of the game. */
  startCount = 0;
  /**
   * Returns a fake answer to a web request, or an `Error` to let the request fail. With `undefined`, the publisher
   * answers.
   */
  fakeAnswer: (url: string) => string | Error | undefined = () => undefined;
  /** Whether the server is down. If so, all requests and new connections fail. */
  isServerDown = false;

  private readonly switches: readonly string[];

  /**
   * `switches` are those of the publisher, as "name:value". The guide and the pop-ups of the home screen are off unless
   * `CloseGuide:0` is among them.
   */
  constructor(switches: readonly string[] = []) {
    super();
    this.switches = ['CloseGuide:1', ...switches];
    vi.stubGlobal('agent', AGENT_CONFIG);
    this.startServer();
    this.openPage();
  }

  /** Breaks all connections. New ones are refused until the server starts again. */
  stopServer(): void {
    this.isServerDown = true;
    this.network.breakConnections();
  }

  /** Starts both services with the data that they have stored. */
  startServer(): void {
    this.isServerDown = false;
    const { switches, store } = this;
    this.service = new LocalService({
      ...buildSettings,
      store,
      switches,
      clock: () => Math.floor(this.clock.now()),
      allowTests: true,
      log: () => {},
    });
    this.network = new LocalNetwork(this.service.gameServer);
  }

  /** Starts a new client, as after a reload of the page. */
  openPage(): void {
    this.closePage();
    if (!this.switches.includes('CloseGuide:0')) muteHomeNotifications();
    HttpMgr.Ins.client = (url, callback) => {
      const fakeResponse = this.isServerDown ? new Error('refused') : this.fakeAnswer(url);
      if (fakeResponse instanceof Error) this.network.enqueue(() => callback(fakeResponse));
      else if (fakeResponse !== undefined) this.network.enqueue(() => callback(null, fakeResponse));
      else this.service.createHttpClient(this.network)(url, callback);
    };
    SocketMgr.Ins.openConnection = (url) => {
      if (this.isServerDown) throw new Error('refused');
      return this.network.open(url);
    };
    SDKMgr.Ins.sdk.restart = () => this.openPage();
    SDKMgr.Ins.sdk.isOutdated = async () => false;
    LoginMgr.Ins.addListener(LoginMgrEventType.StartGame, () => this.startCount++);
    const canvas = new Node('Canvas');
    canvas.setSize(engine.root.width, engine.root.height);
    engine.root.addChild(canvas);
    canvas.addComponent(Main).addFeatures(features);
  }

  /** Passes the login screen, and agrees to the terms if a new player is asked to. Ends on the home screen. */
  async enter(): Promise<void> {
    const { startCount } = this;
    await this.waitUntil(
      'the login can continue',
      () => this.isOpen('NoticeBoardPanel') || this.startCount > startCount,
    );
    if (this.startCount === startCount) {
      await this.waitForLoading();
      this.tap('btn_sure');
    }
    await this.waitUntil('the game has started', () => this.startCount > startCount && !this.isOpen('LoginView'));
  }
}

/** Starts the whole client and enters the game with a new player. */
export async function createGameHarness(switches?: readonly string[]): Promise<GameHarness> {
  const game = new GameHarness(switches);
  await game.enter();
  return game;
}
