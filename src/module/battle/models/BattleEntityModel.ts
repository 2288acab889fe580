import { RefClass } from '#engine/base/ClassUtils';
import type { Layout } from '#engine/layout/Layout';
import { type Coat, Material } from '#engine/render/Material';
import { Look } from '#engine/render/Piece';
import type { Node } from '#engine/scene/Node';
import type { GameSpine } from '#extension/component/GameSpine';
import type { Fsm } from '#extension/effect/Fsm';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { BattleUpdateFlowFlag as Flag } from '#rules/battle/BattleClientDef';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import type { BaseBattleExpressionDying } from '../dying/BaseBattleExpressionDying';
import { BattleExpressionDying4 } from '../dying/BattleExpressionDying4';
import type { EffectManager } from '../effects/EffectManager';
import { BattleBaseModel } from './BattleBaseModel';
import { BattleEntityUIInfo } from './BattleEntityUIInfo';

declare module '#engine/layout/Parts' {
  interface Parts {
    BattleEntityModel: BattleEntityModel;
  }
}

/** Seconds that a struck figure is white. */
const FLASH = 0.08;

const white = new Material(Look.Flash);
const flashing: Coat = { materialFor: () => white };

/** A hero or a foe. */
@RefClass
export class BattleEntityModel extends BattleBaseModel {
  model: GameSpine | null = null;
  fsm: Fsm | null = null;
  /** What hangs over its head. */
  infoPrefab: Layout | null = null;
  /** Places for effects: at the feet, at the chest, behind it, and over the head. */
  root_bottom: Node | null = null;
  hit: Node | null = null;
  hit_back: Node | null = null;
  top: Node | null = null;

  private info: BattleEntityUIInfo | null = null;
  private dying: BaseBattleExpressionDying | null = null;
  private stillFor = 0;
  private whiteFor = 0;

  override onLoad(): void {
    this.model?.setLoadCompletedHandle(() => this.completeHandler());
    this.model?.setCompleteListener(() => this.fsm?.playComplete());
  }

  override get isExpressionCompleted(): boolean {
    return !this.dying || this.dying.isCompleted;
  }

  getUIInfo(): BattleEntityUIInfo | null {
    return this.info;
  }

  override initWithUILayer(layer: Node): void {
    const node = this.info?.node ?? this.infoPrefab?.instantiate();
    if (!node) return;
    layer.addChild(node);
    this.info = node.getComponent(BattleEntityUIInfo);
    this.info?.impl();
  }

  override advance(seconds: number): void {
    this.dying?.update(seconds);
    this.whiteFor -= seconds;
    this.stillFor -= seconds;
    if (this.whiteFor <= 0) this.dress(null);
    if (this.stillFor <= 0 && this.model) this.model.paused = false;
  }

  /** The dead neither act nor flinch. */
  override playAction(action: string): void {
    if (!this.dying) this.fsm?.tigger(action);
  }

  override setMoveSpeed(speed: number): void {
    this.playAction(speed > 0 ? 'run' : 'idle');
  }

  override hold(seconds: number): void {
    this.stillFor = seconds;
    if (this.model) this.model.paused = true;
  }

  override playHit(): void {
    if (this.dying) return;
    this.playAction('hit');
    this.whiteFor = FLASH;
    this.dress(flashing);
  }

  /** Further blows don't begin it anew. */
  override playDying(effects: EffectManager | null): void {
    if (this.dying) return;
    this.fsm?.tigger('die');
    this.info?.playDieAnimation();
    this.dying = new BattleExpressionDying4(this, effects);
  }

  override recover(): void {
    super.recover();
    this.reset();
    this.info?.node.removeFromParent();
  }

  protected override redraw(record: BattleEntityData, isOther: boolean): void {
    const { updateFlag } = record;
    if (isOther && this.dying) this.reset();
    if (updateFlag & Flag.MODLE && this.model) {
      this.model.source = ResPathUtils.getModelPath(`${record.model}/${record.model}`);
      this.completeHandler();
    }
    if (updateFlag & Flag.COLOR) this.node.opacity = record.opacity * 255;
    if (updateFlag & Flag.VISIBLE) this.node.renderable = record.visible;
    if (updateFlag & Flag.POSITION) this.turn(record);
    if (updateFlag & Flag.UI_INFO) this.info?.updateModle(record);
    if (updateFlag & Flag.BUFF) this.info?.updateBuff(record.buffs);
  }

  /** As if it had just been made. */
  private reset(): void {
    this.dying = null;
    this.stillFor = this.whiteFor = 0;
    this.dress(null);
    if (this.model) this.model.paused = false;
    this.node.opacity = 255;
    this.fsm?.tigger('idle');
    this.info?.impl();
  }

  private turn({ pos, direction, scale, modelScale }: BattleEntityData): void {
    const size = scale * modelScale;
    this.model?.node.setScale(size * direction, size);
    this.info?.node.setPosition(pos.x, pos.y);
  }

  /** Puts what hangs on the figure where its bones are. */
  private completeHandler(): void {
    const record = this.getData();
    if (!record || !this.model?.skeletonData) return;
    const size = record.scale * record.modelScale * (this.model.findBone('root')?.scaleY ?? 1);
    const hitY = this.model.findBone('hit')?.y;
    if (hitY !== undefined) {
      this.hit?.setPosition(0, hitY * size);
      this.hit_back?.setPosition(0, hitY * size);
    }
    const topY = (this.model.findBone('top')?.y ?? 0) * size;
    this.top?.setPosition(0, 0.6 * topY);
    this.info?.updateTipPos(topY);
  }

  private dress(coat: Coat | null): void {
    const { model } = this;
    if (!model || model.node.coat === coat) return;
    model.node.coat = coat;
    model.dress();
  }
}
