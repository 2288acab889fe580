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
    ResultTeam: ResultTeam;
  }
}

/** Seconds after the view has opened until the title lands and the team jumps. */
export const TITLE_IMPACT_TIME = 0.22;
/** Seconds for three hops of the cheer animation, which consists of two hops and a pause. */
const THREE_HOPS_TIME = 2.04;
const BREATH_TIME = 1.6;

/**
 * The team after its fight. The child nodes are ordered from back to front; the best unit stands in front, in the
 * middle.
 */
@RefClass
export class ResultTeam extends BaseComponent {
  /** Whether the team has won. */
  isHappy = true;

  /** Character models, the best unit first. */
  set models(models: readonly string[]) {
    this.node.children.toReversed().forEach((slot, rank) => {
      const model = models[rank];
      slot.active = model !== undefined;
      if (!model) return;
      if (this.isHappy) this.showVictory(slot, model, rank);
      else this.showDefeat(slot, model, rank);
    });
  }

  private showVictory(slot: Node, model: string, rank: number): void {
    const character = slot.getComponentInChildren(RoleSpine)!;
    const trophy = slot.find('trophy');
    character.replace(ResPathUtils.getCharacterPath(model));
    character.removeLoadCompletedHandle();
    character.clearTrack(1);
    character.playAction(ROLE_ACTION.DJ, true);
    if (trophy) trophy.active = false;
    const start = TITLE_IMPACT_TIME + rank * 0.03;
    this.runLater(start, () => character.playAction(ROLE_ACTION.QZ));
    this.runLater(start + THREE_HOPS_TIME, () => {
      character.playAction(ROLE_ACTION.DJ, false, 1, 0.2);
      loopPoses(character, trophy ? ROLE_POSE.HOLD_UP_PRIZE : ROLE_POSE.LAUGH);
      if (trophy) trophy.active = true;
    });
  }

  private showDefeat(slot: Node, model: string, rank: number): void {
    const character = slot.find('dog')!;
    character.getComponent(GameSprite)!.replace(ResPathUtils.getShuzhiPath(`shame/${model}`));
    const breathe = tween(character)
      .delay(rank * 0.3)
      .repeatForever(
        tween(character)
          .to(BREATH_TIME / 2, { scaleY: 1.02 }, { easing: 'inOutSine' })
          .to(BREATH_TIME / 2, { scaleY: 1 }, { easing: 'inOutSine' }),
      )
      .start();
    this.addCleanup(() => breathe.stop());
  }
}

/**
 * Repeats the given poses on separate animation tracks, on top of any other animation. Also works before the skeleton
 * has loaded.
 */
export function loopPoses(character: RoleSpine, ...names: string[]): void {
  const playPoses = () => names.forEach((name, i) => void character.setAnimation(i + 1, name, true));
  character.setLoadCompletedHandle(playPoses);
  if (character.skeletonData) playPoses();
}
