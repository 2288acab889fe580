/*
 * Holds the actors, background and camera of a story and drives them with one clock. Actors are
 * created and found by an id that the caller chooses. Each frame moves the tweens first, then the
 * camera, then the background, so that each step uses the positions of the same frame.
 */
import type { BattleBackgroundName } from '#config/tables/stage';
import { RefClass } from '#engine/base/ClassUtils';
import type { Prefab } from '#engine/layout/Prefab';
import type { Node } from '#engine/scene/Node';
import { TweenGroup } from '#engine/tween/TweenGroup';
import { BaseComponent } from '#extension/component/BaseComponent';
import { CameraController } from '#extension/effect/CameraController';
import type { IStoryStage, StagePoint } from '#rules/story/IStoryStage';
import type { BattleBackground } from '../common/field/BattleBackground';
import { StoryCamera } from './StoryCamera';
import { StoryRole } from './StoryRole';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    StoryStage: StoryStage;
  }
}

/** Stage on which the characters of a story act. */
@RefClass
export class StoryStage extends BaseComponent implements IStoryStage {
  static override readonly requires = [CameraController];

  place!: BattleBackground;
  objsLayer!: Node;
  role!: Prefab;
  /** Clock of all tweens on the stage. Its rate is the speed of everything that moves there. */
  readonly clock = new TweenGroup();
  camera!: StoryCamera;
  private readonly roles = new Map<number, StoryRole>();

  override onLoad(): void {
    this.camera = new StoryCamera(this.getComponent(CameraController)!, this.clock);
    this.node.speedSource = this.clock;
  }

  override update(dt: number): void {
    this.clock.step(dt);
    // Following an actor isn't a tween, so the clock's rate has to be applied here: at rate 2, a
    // frame of 0.016 seconds counts as 0.032.
    this.camera.update(dt * this.clock.rate);
    this.place.followCamera(this.camera.x);
  }

  override onDisable(): void {
    this.clear();
  }

  setPlace(place: BattleBackgroundName): void {
    this.place.show(place);
  }

  createRole(id: number, appearance: string, at: StagePoint, isTurned: boolean): void {
    // An id that is already in use gets a new actor. Without this, the old node would stay on the
    // stage with no way to reach it.
    this.removeRole(id);
    const node = this.role.instantiate();
    this.objsLayer.addChild(node);
    const role = node.getComponent(StoryRole)!;
    role.setUp(appearance, at, isTurned, this.clock);
    this.roles.set(id, role);
  }

  removeRole(id: number): void {
    this.roles.get(id)?.node.destroy();
    this.roles.delete(id);
  }

  getRole(id: number): StoryRole | undefined {
    return this.roles.get(id);
  }

  clear(): void {
    // A Map allows the current key to be deleted during iteration, so no actor is left out.
    for (const id of this.roles.keys()) this.removeRole(id);
    this.clock.stopAll();
    // The tree can change the speed through the blackboard, and the next story would otherwise
    // start with it.
    this.clock.timeScale = 1;
    this.camera.reset();
  }
}
