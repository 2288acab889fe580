import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { tweens } from '#engine/tween/TweenGroup';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import { RoleSpine } from '#extension/component/RoleSpine';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MarchCreeps: MarchCreeps;
  }
}

/** Number of soldiers in the marshal's way. */
export const SOLDIER_COUNT = 8;
/** Seconds between two soldiers. */
const SOLDIER_INTERVAL = 0.36;

/** Start position of the soldiers, with `y` relative to the road. */
const START_POSITION = { x: 560, y: 78 };
/** x position at which the ball hits a soldier. */
const HIT_X = 150;
/** Speed of the soldiers and of the ball, in pixels per second. */
const SPEED = 640;

/** Positions to which the ball throws the soldiers. They are used in turn. */
const THROW_TARGETS = [
  { x: 330, y: 620, angle: -420 },
  { x: 460, y: 430, angle: 400 },
  { x: 250, y: 760, angle: 560 },
] as const;
const THROW_DURATION = 0.75;
/** Seconds from the last hit until the ball slows down. */
const PAUSE_AFTER_LAST_HIT = 0.4;

/** Soldiers in the marshal's way. The ball throws them aside. */
@RefClass
export class MarchCreeps extends BaseComponent {
  /** Called when the ball hits a soldier, with the soldier's index. */
  onSoldierHit: (creep: number) => void = () => {};
  /** Called after the ball has hit the last soldier. */
  onAllSoldiersHit = (): void => {};
  /** Flashes where the ball hits a soldier. */
  light: Node | null = null;
  private sentSoldierCount = 0;

  startMarch(): void {
    this.sentSoldierCount = 0;
    this.sendNextSoldier();
    this.runEvery(SOLDIER_INTERVAL, this.sendNextSoldier);
  }

  stopMarch(): void {
    this.cleanUp();
  }

  private sendNextSoldier(): void {
    const i = this.sentSoldierCount++;
    if (i < SOLDIER_COUNT) this.animateSoldier(i);
  }

  private animateSoldier(i: number): void {
    const { children } = this.node;
    const creep = children[i % children.length];
    const soldier = creep.getComponentInChildren(RoleSpine)!;
    tweens.stopTweensOf(creep);
    Object.assign(creep, { ...START_POSITION, angle: 0, opacity: 255, active: true });
    soldier.playAction(ROLE_ACTION.DJ);
    const { x, y, angle } = THROW_TARGETS[i % THROW_TARGETS.length];
    const animation = tween(creep)
      .to((START_POSITION.x - HIT_X) / SPEED, { x: HIT_X })
      .call(() => {
        soldier.playAction(ROLE_ACTION.SJ);
        this.showFlash();
        this.onSoldierHit(i);
        if (i === SOLDIER_COUNT - 1) this.runLater(PAUSE_AFTER_LAST_HIT, this.onAllSoldiersHit);
      })
      .parallel(
        tween(creep).to(THROW_DURATION, { x, angle }),
        tween(creep).to(THROW_DURATION, { y }, { easing: 'outQuad' }),
        tween(creep)
          .delay(THROW_DURATION - 0.2)
          .to(0.2, { opacity: 0 }),
      )
      .call(() => {
        creep.active = false;
      })
      .start();
    this.addCleanup(() => {
      animation.stop();
      creep.active = false;
    });
  }

  private showFlash(): void {
    const { light } = this;
    if (!light) return;
    tweens.stopTweensOf(light);
    Object.assign(light, { active: true, scale: 0.4, opacity: 255 });
    tween(light).to(0.1, { scale: 1.1 }, { easing: 'outBack' }).to(0.12, { opacity: 0 }).start();
  }
}
