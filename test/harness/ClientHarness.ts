import { vi } from 'vitest';
import { GameMgr } from '#core/game/GameMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import { clearSingletons } from '#extension/base/singleton';
import { ModuleMgr } from '#extension/module/ModuleMgr';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { allLayers } from '#extension/view/layers';
import { MemoryStore } from '#sandbox/core/Store';
import type { LocalNetwork } from '#sandbox/LocalNetwork';
// Loads all screens, as in a game that has run for a while.
import '../../src/screens';
import { collectErrors } from './collectErrors';
import { stubStorage } from './stubStorage';
import { ViewHarness } from './ViewHarness';

/** Seconds of game time after which waiting fails. */
const TIMEOUT_SECONDS = 60;

/** A client with a server in the same process. Both keep their stored data when the client restarts. */
export abstract class ClientHarness extends ViewHarness {
  network!: LocalNetwork;
  /** Errors that the client has logged. */
  readonly errors = collectErrors();
  protected readonly store = new MemoryStore();
  private readonly deviceStorage = new Map<string, string>();

  constructor() {
    super();
    stubStorage(this.deviceStorage);
  }

  override step(seconds?: number): void {
    this.network?.deliver();
    super.step(seconds);
    this.network?.deliver();
  }

  /**
   * Lets time pass until `condition` returns true. The game's clock stops while files load, because loading takes a
   * different time on each machine.
   */
  async waitUntil(what: string, condition: () => boolean): Promise<void> {
    const end = this.clock.now() + TIMEOUT_SECONDS * 1000;
    while (!condition()) {
      if (this.clock.now() > end) throw new Error(`Timed out waiting until ${what}`);
      if (!this.isLoading) this.step();
      await this.yieldToEventLoop();
    }
  }

  isOpen(viewName: string): boolean {
    return UIMgr.Ins.isOpen(viewName);
  }

  async waitUntilOpen(viewName: string): Promise<void> {
    await this.waitUntil(`${viewName} is open`, () => this.isOpen(viewName));
    await this.waitForLoading();
  }

  override end(): void {
    this.closePage();
    super.end();
    vi.unstubAllGlobals();
    Log.setSink(null);
  }

  /** Ends the client and removes all its listeners. The engine keeps running for the next client. */
  protected closePage(): void {
    SocketMgr.Ins.close();
    ModuleMgr.Ins.exitGame();
    GameMgr.Ins.exitGame();
    for (const layer of allLayers) UIMgr.Ins.closeByLayerType(layer);
    engine.root.destroyAllChildren();
    super.step();
    clearSingletons();
  }
}
