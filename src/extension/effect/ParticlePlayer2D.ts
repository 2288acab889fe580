import { RefClass } from '#engine/base/ClassUtils';
import { ParticleSystem } from '#engine/particle/ParticleSystem';
import { BaseComponent } from '../component/BaseComponent';
import { type Events, withEvents } from '../event/withEvents';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ParticlePlayer2D: ParticlePlayer2D;
  }
}

export enum ParticleEventType {
  /** The effect has ended: its last particle has disappeared. */
  End,
}

/**
 * Plays all particle systems of its node and the nodes below it as one effect. Restarts when the node is disabled and
 * enabled again.
 */
@RefClass
export class ParticlePlayer2D extends withEvents(BaseComponent) {
  declare readonly events: Events<ParticleEventType>;

  private readonly originalSpeeds = new Map<ParticleSystem, number>();
  private speedFactor = 1;
  private isPlaying = false;

  get scale(): number {
    return this.node.scale;
  }

  set scale(scale: number) {
    this.node.scale = scale;
  }

  /** Factor on the speed of each particle system. */
  get speed(): number {
    return this.speedFactor;
  }

  set speed(speed: number) {
    this.speedFactor = speed;
    for (const system of this.node.getComponentsInChildren(ParticleSystem)) {
      const originalSpeed = this.originalSpeeds.get(system) ?? system.speed;
      this.originalSpeeds.set(system, originalSpeed);
      system.speed = originalSpeed * speed;
    }
  }

  override onEnable(): void {
    this.isPlaying = true;
  }

  override lateUpdate(): void {
    if (!this.isPlaying || this.node.getComponentsInChildren(ParticleSystem).some((system) => !system.isFinished))
      return;
    this.isPlaying = false;
    this.dispatchEvent(ParticleEventType.End);
  }
}
