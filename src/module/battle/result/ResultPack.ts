import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { GameSprite } from '#extension/component/GameSprite';
import { ROLE_ACTION, ROLE_POSE } from '#extension/component/modelEnums';
import { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ResultPack: ResultPack;
  }
}

/** Seconds after the view has opened until the title lands and the team jumps. */
export const TITLE_IMPACT_TIME = 0.22;
/** Seconds for three hops of the cheer animation, which consists of two hops and a pause. */
const THREE_HOPS = 2.04;
const BREATH = 1.6;

/**
 * The team after its fight. The child nodes are ordered from back to front; the best unit stands in front, in the
 * middle.
 */
@RefClass
export class ResultPack extends BaseComponent {
  /** Whether the team has won. */
  isHappy = true;

  /** Character models, the best unit first. */
  set models(models: readonly string[]) {
    this.node.children.toReversed().forEach((place, rank) => {
      const model = models[rank];
      place.active = model !== undefined;
      if (!model) return;
      if (this.isHappy) this.cheer(place, model, rank);
      else this.showDefeat(place, model, rank);
    });
  }

  private cheer(place: Node, model: string, rank: number): void {
    const dog = place.getComponentInChildren(RoleSpine)!;
    const prize = place.find('trophy');
    dog.replace(ResPathUtils.getCharacterPath(model));
    dog.removeLoadCompletedHandle();
    dog.clearTrack(1);
    dog.playAction(ROLE_ACTION.DJ, true);
    if (prize) prize.active = false;
    const start = TITLE_IMPACT_TIME + rank * 0.03;
    this.later(start, () => dog.playAction(ROLE_ACTION.QZ));
    this.later(start + THREE_HOPS, () => {
      dog.playAction(ROLE_ACTION.DJ, false, 1, 0.2);
      pose(dog, prize ? ROLE_POSE.JB : ROLE_POSE.XIAO);
      if (prize) prize.active = true;
    });
  }

  private showDefeat(place: Node, model: string, rank: number): void {
    const dog = place.find('dog')!;
    dog.getComponent(GameSprite)!.replace(ResPathUtils.getShuzhiPath(`shame/${model}`));
    const breathe = tween(dog)
      .delay(rank * 0.3)
      .repeatForever(
        tween(dog)
          .to(BREATH / 2, { scaleY: 1.02 }, { easing: 'inOutSine' })
          .to(BREATH / 2, { scaleY: 1 }, { easing: 'inOutSine' }),
      )
      .start();
    this.addCleanup(() => breathe.stop());
  }
}

/**
 * Plays poses in a loop on tracks of their own, on top of any other animation. Also works before the skeleton is
 * loaded.
 */
export function pose(dog: RoleSpine, ...names: string[]): void {
  const strike = () => names.forEach((name, i) => void dog.setAnimation(i + 1, name, true));
  dog.setLoadCompletedHandle(strike);
  if (dog.skeletonData) strike();
}
