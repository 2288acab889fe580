/*
 * Shows a building as a picture with a looping effect on a child node. `init` builds the nodes
 * first, then has the base class place them, and finally loads picture and effect. Destroying the
 * root is left to the base class, after which the component references are dropped.
 */
import type { Node } from '#engine/scene/Node';
import { GameSpine } from '#extension/component/GameSpine';
import { GameSprite } from '#extension/component/GameSprite';
import { BaseGuildWarEntity, type BaseGuildWarEntityVo, type EntityNodeFactory } from './BaseGuildWarEntity';

/** Animation name and skeleton path of an effect. */
export interface EntityEffect {
  readonly name: string;
  readonly path: string;
}

export interface TowerEntityVo extends BaseGuildWarEntityVo {
  /** Height of the effect's centre above the entity's foot. */
  effOffsetY: number;
  textureRes: string;
  effRes: EntityEffect;
}

/** A tower, or a crystal. */
export class TowerEntity extends BaseGuildWarEntity<TowerEntityVo> {
  private sprite: GameSprite | null = null;
  private effect: GameSpine | null = null;

  override init(parent: Node, vo: TowerEntityVo, factory: EntityNodeFactory): void {
    // Anchor y 0 puts the picture's foot, not its centre, at the entity's position; `effOffsetY`
    // is measured from there.
    this.root = factory.createNode(vo.name, 0.5, 0);
    this.sprite = this.root.addComponent(GameSprite, { sizeMode: 'raw' });
    const effectNode = factory.createNode(`${vo.name}_eff`);
    effectNode.y = vo.effOffsetY;
    this.effect = effectNode.addComponent(GameSpine);
    this.root.addChild(effectNode);
    // Needs `root` to exist and sets `vo`, which `setTexture` and `playEff` write to, so it has to
    // stay between the two steps.
    super.init(parent, vo, factory);
    this.setTexture(vo.textureRes);
    this.playEff(vo.effRes, true, true);
  }

  setTexture(path: string): void {
    this.vo.textureRes = path;
    if (this.sprite) this.sprite.source = path;
  }

  playEff(effect: EntityEffect, loop: boolean, force: boolean, onEnd?: () => void): void {
    if (!this.effect) return;
    this.vo.effRes = effect;
    this.effect.setCompleteListener(() => {
      // Cleared before `onEnd` runs, so that a callback which calls `playEff` again keeps its new
      // listener. It also limits `onEnd` to one call, even for a looping effect.
      this.effect?.setCompleteListener(null);
      onEnd?.();
    });
    this.effect.source = effect.path;
    this.effect.play(effect.name, loop, force);
  }

  /** Towers and crystals don't react to the state of a route. */
  override setState(): void {}

  override dispose(): void {
    super.dispose();
    this.sprite = this.effect = null;
  }
}
