import { vi } from 'vitest';
import { GameMgr } from '#core/game/GameMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import { forgetSingletons } from '#extension/base/singleton';
import { ModuleMgr } from '#extension/module/ModuleMgr';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { allLayers } from '#extension/view/layers';
import { MemoryStore } from '#sandbox/core/Store';
import type { LocalNetwork } from '#sandbox/LocalNetwork';
// All screens are there, as in a game that has run for a while.
import '../../src/screens';
import { hearErrors } from './hearErrors';
import { lendStorage } from './lendStorage';
import { Play } from './Play';

/** Seconds of the game's time after which whoever waits gives up. */
const patience = 60;

/** A client with a server in the same process. Both keep what they store, also when the client begins anew. */
export abstract class ClientPlay extends Play {
  network!: LocalNetwork;
  /** What the client logged as errors. */
  readonly errors = hearErrors();
  protected readonly store = new MemoryStore();
  private readonly device = new Map<string, string>();

  constructor() {
    super();
    lendStorage(this.device);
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
    return UIMgr.Ins.isOpen(viewName);
  }

  async untilOpen(viewName: string): Promise<void> {
    await this.until(`${viewName} is open`, () => this.isOpen(viewName));
    await this.settle();
  }

  override end(): void {
    this.closePage();
    super.end();
    vi.unstubAllGlobals();
    Log.setSink(null);
  }

  /** The engine outlives the client here, so nothing may go on listening to it. */
  protected closePage(): void {
    SocketMgr.Ins.close();
    ModuleMgr.Ins.exitGame();
    GameMgr.Ins.exitGame();
    for (const layer of allLayers) UIMgr.Ins.closeByLayerType(layer);
    engine.root.destroyAllChildren();
    super.step();
    forgetSingletons();
  }
}
