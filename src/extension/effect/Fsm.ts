import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '../component/BaseComponent';
import { GameSpine } from '../component/GameSpine';
import { type Events, withEvents } from '../event/withEvents';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Fsm: Fsm;
  }
}

/** Events that are raised when a state is entered or left. The argument is the state's name. */
export enum FsmType {
  InState,
  OutState,
}

export interface FsmState {
  name: string;
  /** Name of the animation that the state plays. */
  parasm: string;
  loop: boolean;
  /** If false, a trigger waits until the animation has ended. */
  canBreakOff: boolean;
}

export interface FsmLink {
  /** Name of the state that the link starts from; empty for any state. */
  from: string;
  to: string;
  /**
   * Name of the trigger that activates this link. If it is empty, the link is followed when the state's animation has
   * ended.
   */
  tigger: string;
  /** Duration of the transition between the animations, in seconds. */
  mix?: number;
}

/** State machine for the animations of a character. Starts in the first state. */
@RefClass
export class Fsm extends withEvents(BaseComponent) {
  declare readonly events: Events<FsmType, Record<FsmType, [state: string]>>;

  status: FsmState[] = [];
  links: FsmLink[] = [];
  private currentState: FsmState | null = null;
  private pendingLink: FsmLink | null = null;
  private hasAnimationEnded = false;

  override onEnable(): void {
    this.enterState(this.status[0]);
  }

  /**
   * Activates a trigger: follows the link that starts from the current state and has this trigger. Does nothing if
   * there is no such link.
   */
  tigger(name: string): void {
    const link = this.findLink(name);
    if (!link) return;
    if (this.currentState?.canBreakOff === false && !this.hasAnimationEnded) this.pendingLink = link;
    else this.followLink(link);
  }

  /** Must be called when the animation has ended. */
  playComplete(): void {
    this.hasAnimationEnded = true;
    const link = this.pendingLink ?? this.findLink('');
    if (link) this.followLink(link);
  }

  private findLink(name: string): FsmLink | undefined {
    return this.links.find(({ tigger, from }) => tigger === name && (!from || from === this.currentState?.name));
  }

  private followLink({ to, mix }: FsmLink): void {
    const state = this.status.find(({ name }) => name === to);
    this.enterState(state, mix);
  }

  private enterState(state: FsmState | undefined, mix = 0): void {
    this.pendingLink = null;
    if (!state) return;
    if (this.currentState) this.dispatchEvent(FsmType.OutState, this.currentState.name);
    this.currentState = state;
    this.hasAnimationEnded = false;
    this.node.getComponentInChildren(GameSpine)?.play(state.parasm, state.loop, true, mix);
    this.dispatchEvent(FsmType.InState, state.name);
  }
}
