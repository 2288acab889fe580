import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { type Touch, TouchEvent } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { GameSpine } from '#extension/component/GameSpine';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { _fruit_scale_f, clampToBasket, type Fruit, FruitGame, radiusOf } from '#rules/games/FruitGame';
import { pointsOf } from '#rules/games/fruits';
import { ActView337DamageComp } from '../frame/ActView337DamageComp';
import { GameView } from '../frame/GameView';
import { NodePool } from '../frame/NodePool';
import { ActView2017Fruit } from './ActView2017Fruit';
import { Pennants } from './Pennants';

/** Height in pixels above the centre of the screen at which the next fruit is held. */
const HELD_FRUIT_Y = 222;
/** Distance in pixels between waiting fruits. */
const QUEUE_DISTANCE = 74;
/** Seconds that the keeper takes to move to the player's finger. The keeper holds the next fruit. */
const KEEPER_MOVE_TIME = 0.07;
/** Seconds from the end of the game to its result. */
const RESULT_DELAY = 1.2;
/**
 * Danger value at which the red line starts to pulse. The value rises from 0 to 1 as the pile of fruits comes closer to
 * the line.
 */
const DANGER_THRESHOLD = 0.5;

/** Mini-game in which the player drops fruits into a basket. Two equal fruits that touch merge into a bigger one. */
@RefClass
export class ActView2017 extends GameView {
  override readonly skinName = 'activity/prefabs/views/ActView2017';
  override code = Code.HitWatermelon;
  protected override readonly scoreName = '总分数';
  private basket = new FruitGame('');
  private _fruit_pool!: NodePool;
  private _sp_pool!: NodePool;
  private readonly fruitComponents = new Map<Fruit, ActView2017Fruit>();
  private redLineTween: Tween | null = null;
  /** Horizontal position at which the next fruit drops. */
  private dropX = 0;
  /** Whether the player has released the next fruit. It drops as soon as it is ready. */
  private isDropRequested = false;
  private _is_end = false;

  override init(root: Node): void {
    super.init(root);
    this._fruit_pool = new NodePool(this.node('PrefabFruit'));
    this._sp_pool = new NodePool(this.node('SpBoom'));
  }

  override addEvents(): void {
    super.addEvents();
    const touch = this.node('button_touch');
    this.listen(touch, TouchEvent.Start, this.onTouch);
    this.listen(touch, TouchEvent.Move, this.onTouch);
    this.listen(touch, TouchEvent.End, this.onTouchEnd);
  }

  override updateView(): void {
    super.updateView();
    this.initGame('');
  }

  /** Prepares an empty basket. The seed determines the fruits. */
  initGame(seed: string): void {
    this.clearFruit();
    this.basket = new FruitGame(seed, {
      onMerge: (x, y, kind, nextFruit) => this.onMerge(x, y, kind, nextFruit),
      onHit: (fruit, speed) => this.fruitComponents.get(fruit)?.hit(speed),
    });
    this._is_end = this.isDropRequested = false;
    this.dropX = 0;
    this.moveKeeper(0);
    this.showNext();
  }

  createFruitOnPos(x: number, y: number, kind: number): Fruit {
    return this.basket.createFruit(x, y, kind);
  }

  protected override onGameStart(seed: string): void {
    this.initGame(seed);
    this.showCounters();
  }

  protected override advance(seconds: number): void {
    const { basket } = this;
    if (this._is_end) return;
    if (this.isDropRequested && basket.isReady) this.dropFruit();
    basket.advance(seconds);
    this.showFruits(seconds);
    this.showCounters();
    this.updateRedLine(basket.dangerRatio);
    if (basket.isOver) this.finishGame();
  }

  protected override stopGame(): void {
    super.stopGame();
    this.clearRedLineTween();
    this.component('damageLayer', ActView337DamageComp).clear();
    this._sp_pool?.clear();
  }

  override onClose(): void {
    this.clearFruit();
  }

  /** Moves the keeper, who holds the next fruit, to the finger. */
  onTouch(touch: Touch): void {
    const [kind] = this.basket.nextKinds;
    if (!this._is_gaming || this._is_end || kind === undefined) return;
    this.dropX = clampToBasket(this.node('FruitContent').toLocal(touch.x, touch.y).x, kind);
    this.moveKeeper(KEEPER_MOVE_TIME);
  }

  private onTouchEnd(touch: Touch): void {
    this.onTouch(touch);
    if (this._is_gaming && !this._is_end) this.isDropRequested = true;
  }

  private dropFruit(): void {
    this.isDropRequested = false;
    this.basket.drop(this.dropX);
    AudioMgr.Ins.playSound(AudioConfig.Tab);
    this.showNext();
  }

  private moveKeeper(seconds: number): void {
    const queue = this.node('queue');
    for (const name of ['keeper', 'held', 'dots']) {
      const node = this.node(name);
      this.tweenGroup.stopTweensOf(node);
      if (seconds) tween(node).to(seconds, { x: this.dropX }, { easing: 'outQuad' }).start(this.tweenGroup);
      else node.x = this.dropX;
    }
    // Puts the waiting fruits to the left or right of the keeper, where there is more room.
    const side = this.dropX > 100 ? -1 : 1;
    this.node('next3').x = QUEUE_DISTANCE * side;
    this.tweenGroup.stopTweensOf(queue);
    const x = this.dropX + 126 * side;
    if (seconds)
      tween(queue)
        .to(2 * seconds, { x }, { easing: 'outQuad' })
        .start(this.tweenGroup);
    else queue.x = x;
  }

  /** Shows the fruit that is held and those that wait on the beam. */
  private showNext(): void {
    const { nextKinds } = this.basket;
    for (let i = 0; i < 3; i++) {
      const node = this.node(`next${i + 1}`);
      const kind = nextKinds[i];
      node.active = kind !== undefined;
      if (kind === undefined) continue;
      const fruit = node.getComponent(ActView2017Fruit)!;
      fruit.init(kind, false);
      const [x, y] = i === 0 ? [0, HELD_FRUIT_Y] : [node.x, radiusOf(kind) / _fruit_scale_f];
      fruit.show({ x, y, angle: 0, isAsleep: i === 1 }, 0);
      if (i > 0) node.scale = 1;
      else if (this._is_gaming) {
        node.opacity = 0;
        tween(node).delay(0.12).to(0.16, { opacity: 255 }).start(this.tweenGroup);
      }
    }
    this.node('dots').active = nextKinds.length > 0;
  }

  private showFruits(seconds: number): void {
    for (const fruit of this.basket.fruits) {
      const fruitComponent = this.fruitComponents.get(fruit) ?? this.createOneFruit(fruit, false);
      fruitComponent.show(fruit, seconds);
    }
  }

  private createOneFruit(fruit: Fruit, isNew: boolean): ActView2017Fruit {
    const fruitComponent = this._fruit_pool.take().getComponent(ActView2017Fruit)!;
    fruitComponent.init(fruit.kind, isNew);
    this.fruitComponents.set(fruit, fruitComponent);
    return fruitComponent;
  }

  private onMerge(x: number, y: number, kind: number, nextFruit: Fruit | null): void {
    const remainingFruits = new Set(this.basket.fruits);
    for (const [fruit, { node }] of this.fruitComponents) {
      if (remainingFruits.has(fruit)) continue;
      this.fruitComponents.delete(fruit);
      this._fruit_pool.release(node);
    }
    if (nextFruit) this.createOneFruit(nextFruit, true);
    const size = radiusOf(kind) / 92;
    const splash = this._sp_pool.take();
    Object.assign(splash, { x, y, scale: size * 1.2 });
    splash.getComponent(GameSpine)!.play('ui_daxigua_1', false, true);
    this.runAfter(0.5, () => this._sp_pool.release(splash));
    this.component('damageLayer', ActView337DamageComp).showNumber(
      `+${pointsOf(kind + 1)}`,
      x,
      y + 20,
      0.6 + kind * 0.08,
      this.tweenGroup,
    );
    this.showScore(this.basket.score);
    AudioMgr.Ins.playSound(kind < 4 ? AudioConfig.Coin : AudioConfig.LevelUp);
  }

  private clearFruit(): void {
    this._fruit_pool.clear();
    this.fruitComponents.clear();
  }

  private showCounters(): void {
    const left = Math.max(0, Math.ceil(this.basket.timeLeft));
    const formatTwoDigits = (value: number) => String(value).padStart(2, '0');
    this.label('LabelTime').string = `${formatTwoDigits(Math.floor(left / 60))}:${formatTwoDigits(left % 60)}`;
    this.label('LabelCount').string = `${this.basket.fruitsLeft}颗`;
  }

  /** Makes the red line pulse while the pile of fruits is close to the line. */
  private updateRedLine(danger: number): void {
    this.component('pennants', Pennants).danger = danger;
    if (danger < DANGER_THRESHOLD) this.clearRedLineTween();
    else if (!this.redLineTween) {
      this.redLineTween = tween(this.node('Line'))
        .to(0.22, { scaleY: 1.3 }, { easing: 'inOutSine' })
        .to(0.22, { scaleY: 1 }, { easing: 'inOutSine' })
        .repeatForever()
        .start(this.tweenGroup);
    }
  }

  private clearRedLineTween(): void {
    this.redLineTween?.stop();
    this.redLineTween = null;
    this.node('Line').scaleY = 1;
  }

  private finishGame(): void {
    this._is_end = true;
    this.clearRedLineTween();
    const { score } = this.basket;
    this.end(score, { score }, RESULT_DELAY);
  }
}
