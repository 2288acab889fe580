import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import { RoleSpine } from '#extension/component/RoleSpine';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    LiveCrew: LiveCrew;
  }
}

/**
 * `SUN_DROP` is the distance in pixels that the sun can sink. `SHADOW_OPACITY` is the opacity of the shadow on the
 * phone when the sun is lowest.
 */
const [SUN_DROP, SHADOW_OPACITY] = [150, 150];
/**
 * `GUST_DISTANCE` is the distance in pixels that a gust of wind moves. `GUST_TIME` is the duration of the gust in
 * seconds.
 */
const [GUST_DISTANCE, GUST_TIME] = [70, 0.6];
/**
 * `OFFSCREEN_DISTANCE` is the distance in pixels that the dogs run to leave the screen. `RUN_TIME` is the number of
 * seconds that they need.
 */
const [OFFSCREEN_DISTANCE, RUN_TIME] = [240, 0.3];

/** Two dogs beside the phone: one makes wind for the host, the other holds up the sun until his arms get tired. */
@RefClass
export class LiveCrew extends BaseComponent {
  blower: Node | null = null;
  windmaker: RoleSpine | null = null;
  fan: Node | null = null;
  gusts: Node | null = null;
  bearer: Node | null = null;
  sunbearer: RoleSpine | null = null;
  sun: Node | null = null;
  /** Shadow over the screen of the phone. */
  dusk: Node | null = null;
  /** Parent node of the two dogs that carry the goods. They are copies of the dogs beside the phone. */
  porters: Node | null = null;
  private runningTweens: Tween[] = [];
  private sunHeight = 1;

  private get dogs(): readonly RoleSpine[] {
    return [this.windmaker!, this.sunbearer!];
  }

  /** Height of the sun, 0 to 1. */
  get light(): number {
    return this.sunHeight;
  }

  set light(height: number) {
    this.sunHeight = height;
    this.sun!.y = SUN_DROP * (height - 1);
    this.dusk!.opacity = SHADOW_OPACITY * (1 - height);
  }

  override onEnable(): void {
    // Hides the dogs' weapons, and the arm that holds a tool, because the tool's picture includes this arm.
    for (const dog of this.dogs) hideAttachments(dog, 'weapon', 'armFar', 'pawFar');
    for (const dog of this.porters!.getComponentsInChildren(RoleSpine)) hideAttachments(dog, 'weapon');
    this.startWork();
  }

  override onDisable(): void {
    this.stopTweens();
  }

  /** The dogs leave their tools and run off the screen to carry the goods. */
  runOut(): void {
    this.stopTweens();
    this.porters!.active = true;
    this.playDogAction(ROLE_ACTION.PB);
    for (const gust of this.gusts!.children) gust.opacity = 0;
    this.startTweens(
      tween(this.blower!).to(RUN_TIME, { x: -OFFSCREEN_DISTANCE }, { easing: 'inQuad' }),
      tween(this.bearer!).to(RUN_TIME, { x: OFFSCREEN_DISTANCE }, { easing: 'inQuad' }),
      tween(this.dusk!).to(RUN_TIME, { opacity: SHADOW_OPACITY }),
    );
  }

  runBack(): void {
    this.stopTweens();
    this.porters!.active = false;
    this.light = 0;
    this.startTweens(
      tween<LiveCrew>(this).to(RUN_TIME, { light: 1 }, { easing: 'inQuad' }),
      tween(this.bearer!).to(RUN_TIME, { x: 0 }, { easing: 'outQuad' }),
      tween(this.blower!)
        .to(RUN_TIME, { x: 0 }, { easing: 'outQuad' })
        .call(() => this.startWork()),
    );
  }

  private startWork(): void {
    this.stopTweens();
    this.porters!.active = false;
    this.playDogAction(ROLE_ACTION.DJ);
    this.blower!.x = this.bearer!.x = 0;
    this.light = 1;
    this.setEyes(undefined);
    const shakeTween = tween(this.fan!).to(0.05, { angle: 1.6 }).to(0.05, { angle: -1 });
    const holdSunTween = tween<LiveCrew>(this)
      .delay(3.4)
      .to(1.2, { light: 0.75 }, { easing: 'inSine' })
      .call(() => this.setEyes('eyes_hurt'))
      .to(1.6, { light: 0.4 })
      .delay(0.3)
      .call(() => this.setEyes('eyes_happy'))
      .to(0.4, { light: 1 }, { easing: 'outBack' })
      .call(() => this.setEyes(undefined));
    this.startTweens(tween(this.fan!).repeatForever(shakeTween), tween<LiveCrew>(this).repeatForever(holdSunTween));
    this.gusts!.children.forEach((gust, i) => {
      Object.assign(gust, { x: 0, opacity: 0 });
      const blowTween = tween(gust)
        .to(GUST_TIME / 3, { x: GUST_DISTANCE / 3, opacity: 220 })
        .to((2 * GUST_TIME) / 3, { x: GUST_DISTANCE, opacity: 0 })
        .set({ x: 0 });
      this.startTweens(
        tween(gust)
          .delay(i * 0.2)
          .repeatForever(blowTween),
      );
    });
  }

  private playDogAction(action: string): void {
    for (const dog of this.dogs) dog.playAction(action);
  }

  /** Changes the eyes of the dog that holds up the sun. Undefined restores the normal eyes. */
  private setEyes(eyes: string | undefined): void {
    const slot = this.sunbearer!.findSlot('eyes');
    if (slot) slot.attachment = eyes;
  }

  private startTweens(...newTweens: Tween[]): void {
    for (const motion of newTweens) motion.start();
    this.runningTweens.push(...newTweens);
  }

  private stopTweens(): void {
    for (const motion of this.runningTweens.splice(0)) motion.stop();
  }
}

function hideAttachments(dog: RoleSpine, ...parts: readonly string[]): void {
  dog.setLoadCompletedHandle(() => {
    for (const part of parts) dog.setAttachment(part, null);
  });
}
