import { Prefab } from '#engine/layout/Prefab';
import { Node } from '#engine/scene/Node';
import { SkeletonAnimation } from '#engine/skeleton/SkeletonAnimation';
import { ParticlePlayer2D } from '#extension/effect/ParticlePlayer2D';
import { ResourceManager } from '#extension/resource/ResourceManager';
import type { BattleEffect } from '#rules/battle/IBattleBridge';
import { BattleEffectTimer } from './BattleEffectTimer';

/** Default duration of an effect in seconds. Also ends effects whose prefab can't be loaded. */
const DEFAULT_DURATION = 5;

let lastId = 0;

/** An effect that is shown on the field for a while: a prefab with a skeleton or particles. */
export class BaseEffect {
  readonly root = new Node('Effect');
  id = 0;
  /** Remaining seconds. */
  lifeTime = 0;
  private instance: Node | null = null;
  private options: Readonly<BattleEffect> | undefined;
  private prefab: Prefab | null = null;
  private loadId = 0;

  constructor(readonly path: string) {}

  /** Starts the effect, or starts it again after `hide`. */
  play(options: Readonly<BattleEffect>): void {
    this.id = ++lastId;
    this.options = options;
    this.lifeTime = options.duration || DEFAULT_DURATION;
    this.root.setPosition(options.x, options.y);
    this.root.angle = options.angle;
    this.root.setScale(options.scale * options.direction, options.scale);
    this.root.opacity = 255;
    if (this.instance) this.replay(this.instance, options);
    else if (!this.loadId) this.load();
  }

  /** Removes the effect from the scene. It can be played again. */
  hide(): void {
    this.root.removeFromParent();
    this.options = undefined;
  }

  /** Destroys the effect. */
  recover(): void {
    const resources = ResourceManager.sInstance;
    resources.stopLoad(this.loadId);
    if (this.prefab) resources.uncacheAsset(this.prefab);
    this.root.destroy();
  }

  private replay(instance: Node, options: Readonly<BattleEffect>): void {
    instance.setScale(options.flipX ? -1 : 1, options.flipY ? -1 : 1);
    const timer = instance.getComponent(BattleEffectTimer);
    if (timer && !options.duration) this.lifeTime = timer.time;
    const skeleton = instance.getComponent(SkeletonAnimation);
    if (skeleton) this.animate(skeleton, options);
    const particles = instance.getComponent(ParticlePlayer2D);
    if (!particles) return;
    particles.speed = options.speed;
    instance.active = false;
    instance.active = true;
  }

  /** Plays the skeleton. An effect without a fixed duration ends with its animation. */
  private animate(skeleton: SkeletonAnimation, { animation, speed, duration }: Readonly<BattleEffect>): void {
    skeleton.timeScale = speed;
    skeleton.setAnimation(0, animation || skeleton.defaultAnimation, duration > 0);
    skeleton.setCompleteListener(() => {
      if (!duration) this.lifeTime = 0;
    });
  }

  private load(): void {
    const resources = ResourceManager.sInstance;
    const loadedPrefab = resources.getLoaded(this.path, Prefab);
    if (loadedPrefab) this.usePrefab(loadedPrefab);
    else
      this.loadId = resources.load(this.path, Prefab, (_error, prefab) => {
        this.loadId = 0;
        if (prefab) this.usePrefab(prefab);
      });
  }

  private usePrefab(prefab: Prefab): void {
    ResourceManager.sInstance.cacheAsset(prefab);
    this.prefab = prefab;
    this.instance = prefab.instantiate();
    this.root.addChild(this.instance);
    if (this.options) this.replay(this.instance, this.options);
  }
}
