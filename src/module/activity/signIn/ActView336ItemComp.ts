/*
 * Draws one sign-in day as a pumpkin and reports taps on it. The view hands a day and its
 * selection to show; a tap goes back as clickEvent without a day, because the view registers a
 * separate listener for each pumpkin. Selection is kept by the view, not here.
 */
import { MathUtils } from '#core/utils/MathUtils';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import { ComponentListener } from '#extension/event/ComponentListener';
import type { Events } from '#extension/event/withEvents';
import type { SignInDay } from './signInDays';

export enum ActView336ItemCompEvent {
  clickEvent = 0,
}

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView336ItemComp: ActView336ItemComp;
  }
}

/** A night of the festival, shown as a pumpkin. Its lamp is lit when the tasks are done. */
@RefClass
export class ActView336ItemComp extends ComponentListener<Events<ActView336ItemCompEvent>> {
  dayLb: Label | null = null;
  choose_node: Node | null = null;
  light_node: Node | null = null;
  pumpkin: GameSprite | null = null;
  red_point: Node | null = null;

  override onLoad(): void {
    const tap = () => this.dispatchEvent(ActView336ItemCompEvent.clickEvent);
    // The button has to sit on the same node, where the pumpkin layout puts it; without it, onLoad
    // would throw.
    this.getComponent(GameButton)!.addListener(BtnEventType.OnTouchTap, tap);
  }

  /**
   * Claiming a day removes only the red dot. Day 3 shows lit3, light and dot while AVAILABLE, then
   * lit3 and light without the dot once RECEIVED; any other status gives the dark picture with
   * neither.
   */
  show({ day, status }: SignInDay, isChosen: boolean): void {
    const isLit = status === REWARD_STATUS.AVAILABLE || status === REWARD_STATUS.RECEIVED;
    if (this.dayLb) this.dayLb.string = `第${MathUtils.formatNumToCharacter(day)}日`;
    if (this.choose_node) this.choose_node.active = isChosen;
    if (this.light_node) this.light_node.active = isLit;
    if (this.red_point) this.red_point.active = status === REWARD_STATUS.AVAILABLE;
    this.pumpkin?.replace(`activity/ui/336/${isLit ? `lit${day}` : 'dark'}`);
  }
}
