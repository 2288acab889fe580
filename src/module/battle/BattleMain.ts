import { RefClass } from '#engine/base/ClassUtils';
import { EngineEvent, engine } from '#engine/frame/Engine';
import type { Point } from '#engine/scene/BaseNode';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { BattleEntity_BattleDef_S2C } from '#proxy/BattleDefProto';
import { BattlePlayback } from '#rules/battle/BattlePlayback';
import type { BattleVo } from '#rules/battle/BattleVo';
import { NoBattleBridge } from '#rules/battle/IBattleBridge';
import { BattleMgr, BattleMgrEventType } from './BattleMgr';
import { BattleModule } from './BattleModule';
import { BattleRuntimeData } from './BattleRuntimeData';
import { FightAssetLoader } from './FightAssetLoader';
import type { BattleLoading } from './loading/BattleLoading';
import type { BattleHUD } from './scene/BattleHUD';

const missingScreen = new NoBattleBridge();

/** Plays the fights of one type, with or without a screen. The rules decide the outcome in both cases. */
@RefClass
export class BattleMain extends BaseComponent {
  runtime = new BattleRuntimeData();
  /** Playback speed, chosen by the player. */
  speed = 1;
  isPaused = false;
  private hud: BattleHUD | null = null;
  private nextUuid = '';
  private readonly playback = new BattlePlayback(
    missingScreen,
    ({ uuid }) => BattleMgr.Ins.showBattleResulet(uuid),
    ({ uuid }) => BattleMgr.Ins.dispatchEvent(BattleMgrEventType.BattleEnd, uuid),
  );
  private readonly assetLoader = new FightAssetLoader();

  /**
   * When the page is hidden, ends a fight whose outcome is already decided. Otherwise, a beaten boss wouldn't count if
   * the player then closed the page.
   */
  override onEnable(): void {
    this.listen(engine.events, EngineEvent.Hide, () => this.playback.finishIfDecided());
  }

  get hasScreen(): boolean {
    return this.hud !== null;
  }

  /** Returns the screen position of a point of the field, or undefined if no screen shows the fight. */
  toScreenPosition(fieldPosition: Point): Point | undefined {
    return this.hud?.toScreen(fieldPosition);
  }

  get battleUUID(): string {
    return this.playback.battleUUID;
  }

  /** Sets the id of the next fight. The fight starts when `begin` is called, or when a screen shows the fight. */
  setBattleUUID(uuid: string): void {
    this.nextUuid = uuid;
  }

  /** Starts the next fight. If a screen shows it, its files are loaded first. */
  begin(): void {
    const record = BattleModule.Ins.getBattleByUUID(this.nextUuid);
    this.nextUuid = '';
    if (!record) return;
    this.isPaused = false;
    const { uuid } = record;
    const start = () => {
      // The record may have been removed while the files were loading.
      if (BattleModule.Ins.getBattleByUUID(uuid) !== record) return;
      this.playback.start(record, BattleModule.Ins.getCustomParamsByBattleUUID(uuid));
    };
    if (this.hud) this.load(record, start, this.hud.loadingView);
    else start();
  }

  /** Continues the fight on the given screen, or unseen if `hud` is null. */
  setScreen(hud: BattleHUD | null): void {
    if (hud === this.hud) return;
    const previousHud = this.hud;
    this.hud = hud;
    hud?.enterFight();
    this.playback.blackboard.attachScreen(hud ?? missingScreen);
    previousHud?.leaveFight();
    if (hud) this.begin();
    else {
      // Ends a pause, because the player can't continue the fight without a screen.
      this.isPaused = false;
      this.assetLoader.finishLoading();
    }
  }

  /** Preloads the files of the next fighters if a screen shows the fight. */
  preloadFighters(fighters: readonly BattleEntity_BattleDef_S2C[]): void {
    if (this.hud) this.assetLoader.preloadFighters(fighters);
  }

  /** Ends the fight without a result, and empties the field. */
  clear(): void {
    this.playback.clear();
  }

  skip(): void {
    const record = BattleModule.Ins.getBattleByUUID(this.runtime.uuid);
    if (record) record.isSkipped = true;
    this.isPaused = false;
    this.playback.skip();
  }

  /** Ends the fight because the player leaves it. A fight that isn't decided yet is simulated to its end first. */
  leaveFight(): void {
    const record = BattleModule.Ins.getBattleByUUID(this.runtime.uuid);
    if (!record || record.aiMode !== undefined) {
      this.skip();
      return;
    }
    this.playback.clear();
    BattleMgr.Ins.closeResult(record);
  }

  override update(dt: number): void {
    const { uuid } = this.runtime;
    if (uuid && !BattleModule.Ins.getBattleByUUID(uuid)) {
      // The record was removed while its fight was playing.
      this.playback.clear();
      BattleMgr.Ins.playNextOrCloseScreen(this.runtime);
    }
    const speed = this.speed * (this.hud?.bossBite.speedFactor ?? 1);
    if (this.hud) {
      this.hud.clock.timeScale = speed * this.playback.blackboard.timeScale;
      this.hud.clock.paused = this.isPaused;
    }
    if (!this.isPaused) this.playback.update(dt * speed);
  }

  protected override dispose(): void {
    this.setScreen(null);
    this.assetLoader.releaseAssets();
  }

  private load(record: BattleVo, start: () => void, loading: BattleLoading | null): void {
    let isWaiting = false;
    this.assetLoader.load(record, (ratio) => {
      if (isWaiting && loading) loading.progress = ratio;
      else if (ratio === 1) start();
    });
    if (!loading || this.assetLoader.isComplete) return;
    isWaiting = true;
    loading.initRunData(start);
    loading.show();
  }
}
