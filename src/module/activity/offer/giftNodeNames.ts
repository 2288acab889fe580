/** Names of the nodes in a panel with gifts. */
export interface GiftNodeNames {
  readonly close: string;
  readonly buy: string;
  readonly rewards: string;
  readonly time: string;
  readonly background?: string;
  /** Name of the tab bar. Only panels for several gifts have one. */
  readonly tabs?: string;
  /** Name of the button for the previous gift. Only panels for several gifts have one. */
  readonly left?: string;
  /** Name of the button for the next gift. Only panels for several gifts have one. */
  readonly right?: string;
}

/** Names of the nodes, by view. */
export const GIFT_NODE_NAMES = {
  ActView334: {
    close: 'closeBtn',
    buy: 'buyBtn',
    rewards: 'rewardList',
    time: 'timeTxt',
    tabs: 'tabbar',
    left: 'leftBtn',
    right: 'rightBtn',
  },
  ActView16: {
    close: 'btn_close',
    buy: 'btn_buy',
    rewards: 'list_rewards',
    time: 'lb_time',
    background: 'img_bg',
  },
  ActView1016: {
    close: 'btn_close',
    buy: 'btn_buy',
    rewards: 'list_reward',
    time: 'lb_time',
    tabs: 'tabbar',
    left: 'btn_left',
    right: 'btn_right',
  },
  ActView32: { close: 'closeBtn', buy: 'buyBtn', rewards: 'rewardList', time: 'timeTxt' },
  ActView2: { close: 'closeBtn', buy: 'buyBtn', rewards: 'rewardList', time: 'timeTxt' },
  ActView90: {
    close: 'btn_close',
    buy: 'btn_buy',
    rewards: 'gp_rewards',
    time: 'lb_time',
    background: 'img_bg',
    tabs: 'tabBar',
    left: 'btn_lastOne',
    right: 'btn_nextOne',
  },
} as const satisfies Record<string, GiftNodeNames>;
