/*
 * Stages an endless mock fight: a repeating timer picks an attacker and a target from opposite
 * sides, and the blow lands a moment later, when it lowers the target's life bar and sends up a
 * damage number. The units are collected once from the nodes of the prefab and are then shared by
 * the timer and the speed button.
 */
import { RandomUtils } from '#core/utils/RandomUtils';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { ProgressBar } from '#engine/form/ProgressBar';
import { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import { BtnEventType } from '#extension/component/GameButton';
import { MathLabel } from '#extension/component/MathLabel';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import { RoleSpine } from '#extension/component/RoleSpine';

interface Unit {
  node: Node;
  figure: RoleSpine;
  life: ProgressBar;
  isFoe: boolean;
}

/** Twenty characters that never tire. */
@RefClass
export class SkirmishView extends BaseView {
  override skinName = 'gallery/prefabs/skirmishView';
  private units: Unit[] = [];

  override init(...args: Parameters<BaseView['init']>): void {
    super.init(...args);
    // The side comes from the position alone, because the layout puts heroes at negative x and
    // foes at positive x.
    this.units = this.getElm('units')!.children.map((node, index) => {
      node.find('lb_level')!.getComponent(Label)!.string = String(60 + (index % 9));
      return {
        node,
        figure: node.getComponentInChildren(RoleSpine)!,
        life: node.getComponentInChildren(ProgressBar)!,
        isFoe: node.x > 0,
      };
    });
  }

  override addEvents(): void {
    this.listen(this.button('btn_close'), BtnEventType.OnTouchTap, this.close);
    this.listen(this.button('btn_speed'), BtnEventType.OnTouchTap, this.changeSpeed);
    this.every(0.35, this.strike);
  }

  private changeSpeed(): void {
    // Flips between 1 and 2, as 3 - 1 = 2 and 3 - 2 = 1.
    for (const { figure } of this.units) figure.defaultTimeScale = 3 - figure.defaultTimeScale;
  }

  private strike(): void {
    const attacker = this.pick(this.units);
    // Needs a unit on the other side, or there is nothing to pick from.
    const target = this.pick(this.units.filter(({ isFoe }) => isFoe !== attacker.isFoe));
    attacker.figure.playOnceAction(ROLE_ACTION.GJ);
    // The target is fixed before the delay. As 0.4 is longer than the strike interval of 0.35, the
    // next strike starts before this blow lands.
    this.later(0.4, () => this.hit(target));
  }

  private hit({ node, figure, life }: Unit): void {
    figure.playOnceAction(ROLE_ACTION.SJ);
    // A bar at 0.2 or below refills instead of dropping further, so no unit ever dies.
    life.progress = life.progress > 0.2 ? life.progress - 0.1 : 1;
    this.showDamage(node.x, node.y + 90, RandomUtils.getRandomInt(300, 3600));
  }

  private showDamage(x: number, y: number, damage: number): void {
    const node = new Node('damage');
    node.setPosition(x, y);
    this.getElm('numbers')!.addChild(node);
    const isCritical = damage > 2400;
    node.addComponent(MathLabel, {
      value: damage,
      fontSize: isCritical ? 50 : 34,
      color: isCritical ? 0xffe14a : 0xffffff,
      outlineWidth: isCritical ? 6.5 : 4.5,
      outlineColor: 0x8e1b12,
    });
    node.scale = 1.4;
    // Takes 0.1 + 0.3 + 0.2 = 0.6, as long as the rise beside it, so the number has faded out when
    // its node is destroyed.
    const pop = tween(node).to(0.1, { scale: 1 }).delay(0.3).to(0.2, { opacity: 0 });
    tween(node)
      .parallel(pop, tween(node).to(0.6, { y: y + 46 }, { easing: 'outCubic' }))
      .call(() => node.destroy())
      .start();
  }

  private pick<T>(from: readonly T[]): T {
    return from[RandomUtils.getRandomInt(0, from.length - 1)];
  }
}
