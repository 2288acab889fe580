import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { EntityTriple } from '#config/schema/entities';
import { BTN_COLOR } from '#define/Button';
import { ITEM_COLOR_2_FRAME } from '#define/Quality';
import { REWARD_STATUS } from '#define/Reward';
import { MINUTE } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView19Component: ActView19Component;
  }
}

export interface ToolRow {
  readonly id: number;
  readonly tip: string;
  readonly status: REWARD_STATUS;
  /** Amount that the player has paid. */
  readonly key: number;
  /** Amount that unlocks the tool. Missing if the tool is bought instead. */
  readonly max?: number;
  readonly ext: {
    readonly cd: number;
    readonly icon: string;
    readonly color: number;
    readonly desc: string;
    readonly isBest: boolean;
    readonly cost?: EntityTriple;
  };
  btnFunc(row: ToolRow): void;
}

const NAME_COLORS: Readonly<Record<number, number>> = { 3: 0x9cb9fd, 4: 0xe794f9, 5: 0xff7c59, 6: 0xfb6c72 };

const ui = (name: string): string => `activity/ui/midAutumn/${name}`;

/** List row with a tool that is stuck in a log. */
@RefClass
export class ActView19Component extends ListItemRenderComponent<ToolRow> {
  private get isOwned(): boolean {
    return this.data.status === REWARD_STATUS.AVAILABLE;
  }

  private get price(): EntityTriple | undefined {
    const { ext, max } = this.data;
    return ext.isBest || this.isOwned || max ? undefined : ext.cost;
  }

  img_bg() {
    const isUnavailable = !this.isOwned && !this.price;
    return { source: ui(this.data.ext.isBest ? 'log_best' : isUnavailable ? 'log_closed' : 'log') };
  }

  img_frame() {
    return { source: ITEM_COLOR_2_FRAME[this.data.ext.color] ?? '' };
  }

  img_icon() {
    return { source: ui(this.data.ext.icon) };
  }

  lb_name() {
    const { tip, ext } = this.data;
    return { string: tip, color: NAME_COLORS[ext.color] ?? 0xfff6dc };
  }

  lb_cd() {
    return { string: `${this.data.ext.cd / MINUTE}分钟` };
  }

  lb_desc() {
    return { string: this.data.ext.desc };
  }

  lb_amount() {
    const { key, max, ext } = this.data;
    return { string: !ext.cost && max && !this.isOwned ? `累充额度:${key}/${max}` : '' };
  }

  btn_buy() {
    const { price } = this;
    const [string, color] = this.buttonStyle;
    return { string, color, cost: price && { type: price[0], code: price[1], num: price[2] } };
  }

  /** Caption of the button. Hidden if there is a price, because the price takes its place. */
  text() {
    return { active: !this.price };
  }

  buy(): void {
    this.data.btnFunc(this.data);
  }

  private get buttonStyle(): [caption: string, color: BTN_COLOR] {
    if (this.data.ext.isBest) return ['正在使用', BTN_COLOR.YELLOW];
    if (this.isOwned) return ['已激活', BTN_COLOR.GREEN];
    return this.price ? ['', BTN_COLOR.YELLOW] : ['未激活', BTN_COLOR.GRAY];
  }
}
