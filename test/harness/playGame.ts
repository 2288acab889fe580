import { vi } from 'vitest';
import { buildSettings } from '#core/agent/buildSettings';
import { GameMgr } from '#core/game/GameMgr';
import { LoginMgr } from '#core/login/LoginMgr';
import { LoginMgrEventType } from '#core/login/LoginMgrEventType';
import { UIMgr } from '#core/manager/UIMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { ClassUtils } from '#engine/base/ClassUtils';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import { Node } from '#engine/scene/Node';
import { forgetSingletons } from '#extension/base/singleton';
import { HttpMgr } from '#extension/http/HttpMgr';
import { ModuleMgr } from '#extension/module/ModuleMgr';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { allLayers } from '#extension/view/layers';
import type { View } from '#extension/view/View';
import { LocalNetwork } from '#sandbox/LocalNetwork';
import { LocalService } from '#sandbox/publisher/LocalService';
import { MemoryStore } from '#sandbox/Store';
import * as features from '../../src/game';
import { Main } from '../../src/Main';
import { Play } from './Play';

const agent = { project: 'local', HttpSerever: 'http://local/game_api', AgentCode: 'local', version: '1' };
/** Seconds of the game's time after which whoever waits gives up. */
const patience = 60;

/** The whole client against the local services, in one process. Server and device keep what they store. */
export class GamePlay extends Play {
  service!: LocalService;
  network!: LocalNetwork;
  /** Counts what the client announces as the start of the game. */
  starts = 0;
  /** What the client logged as errors. */
  readonly errors: string[] = [];
  /** Answers web requests in the place of the publisher, or fails them; nothing lets a request pass. */
  fakeAnswer: (address: string) => string | Error | undefined = () => undefined;
  /** While the server is down, nobody reaches it. */
  isServerDown = false;
  private readonly store = new MemoryStore();
  private readonly device = new Map<string, string>();

  /** `switches` are those of the publisher, as "name:value". */
  constructor(private readonly switches: readonly string[] = []) {
    super();
    Log.setSink((level, values) => {
      if (level === 'error') this.errors.push(values.join(' '));
    });
    vi.stubGlobal('agent', agent);
    vi.stubGlobal('localStorage', {
      getItem: (key: string) => this.device.get(key) ?? null,
      setItem: (key: string, text: string) => this.device.set(key, text),
    });
    this.startServer();
    this.openPage();
  }

  /** All connections break, and no new one can be made until the server starts again. */
  killServer(): void {
    this.isServerDown = true;
    this.network.cut();
  }

  /** Both services begin with what they have stored. */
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

  /** A fresh client, as after a reload of the page. */
  openPage(): void {
    this.closePage();
    forgetSingletons();
    HttpMgr.Ins.client = (address, callback) => {
      const fake = this.isServerDown ? new Error('refused') : this.fakeAnswer(address);
      if (fake instanceof Error) this.network.later(() => callback(fake));
      else if (fake !== undefined) this.network.later(() => callback(null, fake));
      else this.service.clientOn(this.network)(address, callback);
    };
    SocketMgr.Ins.openLine = (address) => {
      if (this.isServerDown) throw new Error('refused');
      return this.network.open(address);
    };
    SDKMgr.Ins.sdk.restart = () => this.openPage();
    LoginMgr.Ins.addListener(LoginMgrEventType.StartGame, () => this.starts++);
    const canvas = new Node('Canvas');
    canvas.setSize(engine.root.width, engine.root.height);
    engine.root.addChild(canvas);
    canvas.addComponent(Main).addFeatures(features);
  }

  /** The engine outlives the client here, so nothing may go on listening to it. */
  private closePage(): void {
    SocketMgr.Ins.close();
    ModuleMgr.Ins.exitGame();
    GameMgr.Ins.exitGame();
    for (const layer of allLayers) UIMgr.Ins.closeByLayerType(layer);
    engine.root.destroyAllChildren();
    super.step();
  }

  override step(seconds?: number): void {
    this.network?.deliver();
    super.step(seconds);
    this.network?.deliver();
  }

  /** Lets time pass until something is so. It stands still while files are read: that takes as long as the machine likes. */
  async until(what: string, isSo: () => boolean): Promise<void> {
    const end = this.clock.now() + patience * 1000;
    while (!isSo()) {
      if (this.clock.now() > end) throw new Error(`Waited in vain until ${what}`);
      if (!this.isLoading) this.step();
      await this.rest();
    }
  }

  isOpen(viewName: string): boolean {
    const type = ClassUtils.getClass<View>(viewName);
    return type !== undefined && UIMgr.Ins.isOpen(type);
  }

  async untilOpen(viewName: string): Promise<void> {
    await this.until(`${viewName} is open`, () => this.isOpen(viewName));
    await this.settle();
  }

  /** Through the login screen, agreeing to what a new player has to, to the home screen. */
  async enter(): Promise<void> {
    const { starts } = this;
    await this.until('the player can go on', () => this.isOpen('NoticeBoardPanel') || this.starts > starts);
    if (this.starts === starts) {
      await this.settle();
      this.tap('btn_sure');
    }
    await this.until('the game has started', () => this.starts > starts && !this.isOpen('LoginView'));
  }

  override end(): void {
    this.closePage();
    super.end();
    vi.unstubAllGlobals();
    Log.setSink(null);
  }
}

/** A new player in the game: tap, step, look. */
export async function playGame(switches?: readonly string[]): Promise<GamePlay> {
  const game = new GamePlay(switches);
  await game.enter();
  return game;
}
