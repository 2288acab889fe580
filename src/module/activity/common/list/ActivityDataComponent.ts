import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { toRecord } from '#config/schema/entities';
import { BTN_COLOR } from '#define/Button';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EntityDataLoader } from '../../../entity/EntityDataLoader';
import type { ActivityRow } from './ActivityRow';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActivityDataComponent: ActivityDataComponent;
  }
}

const { AVAILABLE, CANBUY, GO_RECHARGE, UNAVAILABLE, RECEIVED, HASBUY } = REWARD_STATUS;

const BUTTON_STYLES: Partial<Record<REWARD_STATUS, readonly [caption: string, color: BTN_COLOR]>> = {
  [AVAILABLE]: ['领取', BTN_COLOR.YELLOW],
  [CANBUY]: ['购买', BTN_COLOR.YELLOW],
  [GO_RECHARGE]: ['前往', BTN_COLOR.GREEN],
  [UNAVAILABLE]: ['前往', BTN_COLOR.GREEN],
};

/**
 * `REWARDS_X` is where the rewards start, and `TEXT_END_X` where the texts end, both in pixels from the ticket's
 * centre. `REWARD_WIDTH` is the width of one reward.
 */
const [REWARDS_X, REWARD_WIDTH, TEXT_END_X] = [-324, 102.5, 142];
/** Maximum number of rewards at full size. If there are more, all are scaled down. */
const MAX_FULL_SIZE_REWARDS = 3;

/** List row drawn as a ticket. Its right part is punched when the reward has been claimed. */
@RefClass
export class ActivityDataComponent extends ListItemRenderComponent<ActivityRow> {
  private get isClaimed(): boolean {
    return this.data.status === RECEIVED || this.data.status === HASBUY;
  }

  img_bg() {
    return { source: `activity/ui/list/ticket${this.isClaimed ? '_used' : ''}` };
  }

  private get hasBar(): boolean {
    return this.data.max > 0 && this.data.count === undefined;
  }

  /** Area for the texts. It begins directly after the last reward. */
  private get textArea(): { readonly x: number; readonly width: number } {
    const x = REWARDS_X + Math.min(MAX_FULL_SIZE_REWARDS, this.data.rewards.length) * REWARD_WIDTH + 8;
    return { x, width: TEXT_END_X - x };
  }

  /** The title is vertically centred if there is nothing below it. */
  lb_title() {
    const isTitleOnly = !this.hasBar && !this.data.count && !this.price;
    return { string: this.data.title, y: isTitleOnly ? 3 : 32, ...this.textArea };
  }

  gp_rewards() {
    const { rewards } = this.data;
    return { dataProvider: rewards.map(toRecord), scale: Math.min(1, MAX_FULL_SIZE_REWARDS / rewards.length) };
  }

  bar() {
    const { key, max } = this.data;
    const { x, width } = this.textArea;
    const barPosition = { x: x + width / 2, width, totalLength: width - 6 };
    return { active: this.hasBar, curValue: key, maxValue: max, opacity: this.isClaimed ? 170 : 255, ...barPosition };
  }

  filling() {
    const color = this.data.status === AVAILABLE ? 'gold' : 'green';
    return { source: ResPathUtils.getCommonTexturePath(`bar/${color}`), x: 3 - this.textArea.width / 2 };
  }

  facts() {
    return { x: this.textArea.x };
  }

  lb_count() {
    return { string: this.data.count ?? '' };
  }

  ColorBtn() {
    const { status, btnLabel, offer, reason } = this.data;
    const [caption, color] = BUTTON_STYLES[status] ?? ['', BTN_COLOR.GRAY];
    const buttonStyle = { string: btnLabel ?? caption, color: reason ? BTN_COLOR.GRAY : color };
    return { active: BUTTON_STYLES[status] !== undefined, ...buttonStyle, offer };
  }

  punch() {
    return { active: this.isClaimed };
  }

  dot() {
    return { active: this.data.status === AVAILABLE };
  }

  cost() {
    return { active: this.price !== undefined };
  }

  sprite_cost() {
    return { source: this.price ? EntityDataLoader.Ins.getDataLoader(this.price)?.icon : '' };
  }

  num_cost() {
    return { string: `${this.price?.num ?? ''}` };
  }

  tap(): void {
    this.data.btnFunc?.(this.data);
  }

  /** Plays the animation in which the ticket is punched, and then calls `done`. */
  playPunchAnimation(done: () => void): void {
    const punchHole = this.node.find('punch');
    const button = this.node.find('ColorBtn');
    if (!punchHole || !button) {
      done();
      return;
    }
    button.active = false;
    punchHole.active = true;
    punchHole.scale = 2;
    punchHole.opacity = 0;
    tween(punchHole).to(0.16, { scale: 1, opacity: 255 }, { easing: 'inCubic' }).delay(0.24).call(done).start();
  }

  private get price() {
    const { price } = this.data;
    return price && { type: price[0], code: price[1], num: price[2] };
  }
}
