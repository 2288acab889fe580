import { RefClass } from '#engine/base/ClassUtils';
import { EngineEvent, engine } from '#engine/frame/Engine';
import type { Point } from '#engine/scene/BaseNode';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { BattleEntity_BattleDef_S2C } from '#proxy/BattleDefProto';
import { BattlePlay } from '#rules/battle/BattlePlay';
import type { BattleVo } from '#rules/battle/BattleVo';
import { NoBattleBridge } from '#rules/battle/IBattleBridge';
import { BattleMgr, BattleMgrEventType } from './BattleMgr';
import { BattleModule } from './BattleModule';
import { BattleRuntimeData } from './BattleRuntimeData';
import { FightFiles } from './FightFiles';
import type { BattleLoading } from './loading/BattleLoading';
import type { BattleHUD } from './scene/BattleHUD';

const unseen = new NoBattleBridge();

/** Plays the fights of one kind. All that happens in them is decided by the rules, whether somebody looks or not. */
@RefClass
export class BattleMain extends BaseComponent {
  runtime = new BattleRuntimeData();
  /** Chosen by the player. */
  speed = 1;
  isPaused = false;
  private hud: BattleHUD | null = null;
  private next = '';
  private readonly play = new BattlePlay(
    unseen,
    ({ uuid }) => BattleMgr.Ins.showBattleResulet(uuid),
    ({ uuid }) => BattleMgr.Ins.dispatchEvent(BattleMgrEventType.BattleEnd, uuid),
  );
  private readonly files = new FightFiles();

  /** Whoever closes the page over a beaten boss has beaten him. */
  override onEnable(): void {
    this.listen(engine.events, EngineEvent.Hide, () => this.play.hurry());
  }

  get isSeen(): boolean {
    return this.hud !== null;
  }

  /** Where a place of the field is to be seen, while somebody looks. */
  onScreen(place: Point): Point | undefined {
    return this.hud?.onScreen(place);
  }

  get battleUUID(): string {
    return this.play.battleUUID;
  }

  /** The next fight. It begins with `begin`, or when a screen is there. */
  setBattleUUID(uuid: string): void {
    this.next = uuid;
  }

  /** What is to be seen of the fight loads before. */
  begin(): void {
    const record = BattleModule.Ins.getBattleByUUID(this.next);
    this.next = '';
    if (!record) return;
    this.isPaused = false;
    const { uuid } = record;
    const start = () => {
      // Somebody may have taken the record away while its files loaded.
      if (BattleModule.Ins.getBattleByUUID(uuid) !== record) return;
      this.play.start(record, BattleModule.Ins.getCustomParamsByBattleUUID(uuid));
    };
    if (this.hud) this.load(record, start, this.hud.loading);
    else start();
  }

  /** The fight goes on on that screen, or unseen. */
  showOn(hud: BattleHUD | null): void {
    if (hud === this.hud) return;
    const before = this.hud;
    this.hud = hud;
    hud?.enter();
    this.play.blackboard.showOn(hud ?? unseen);
    before?.leave();
    if (hud) this.begin();
    else {
      // Nobody could let it go on.
      this.isPaused = false;
      this.files.finish();
    }
  }

  /** Who comes next. Their files load while this fight plays, if anybody looks. */
  expect(fighters: readonly BattleEntity_BattleDef_S2C[]): void {
    if (this.hud) this.files.expect(fighters);
  }

  /** Whoever comes later finds an empty field. */
  clear(): void {
    this.play.clear();
  }

  skip(): void {
    const record = BattleModule.Ins.getBattleByUUID(this.runtime.uuid);
    if (record) record.isSkipped = true;
    this.isPaused = false;
    this.play.skip();
  }

  /** The player has seen enough. What is still to be decided is decided first. */
  leaveFight(): void {
    const record = BattleModule.Ins.getBattleByUUID(this.runtime.uuid);
    if (!record || record.aiMode !== undefined) {
      this.skip();
      return;
    }
    this.play.clear();
    BattleMgr.Ins.closeResult(record);
  }

  override update(dt: number): void {
    const { uuid } = this.runtime;
    if (uuid && !BattleModule.Ins.getBattleByUUID(uuid)) {
      // Somebody took the record away while its fight was playing.
      this.play.clear();
      BattleMgr.Ins.release(this.runtime);
    }
    const speed = this.speed * (this.hud?.bite.tempo ?? 1);
    if (this.hud) {
      this.hud.clock.timeScale = speed * this.play.blackboard.timeScale;
      this.hud.clock.paused = this.isPaused;
    }
    if (!this.isPaused) this.play.update(dt * speed);
  }

  protected override dispose(): void {
    this.showOn(null);
    this.files.release();
  }

  private load(record: BattleVo, start: () => void, loading: BattleLoading | null): void {
    let isWaiting = false;
    this.files.load(record, (share) => {
      if (isWaiting && loading) loading.progress = share;
      else if (share === 1) start();
    });
    if (!loading || this.files.isComplete) return;
    isWaiting = true;
    loading.initRunData(start);
    loading.show();
  }
}
