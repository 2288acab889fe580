import type { BTN_ID } from './MainBtnConfig';

/** Where the hub buttons stand: each group is the node of that name, with its buttons in their order. */
export const HANDUP_BTN_GROUP_CONFIG = {
  TOP: [],
  RIGHT: [
    'Activity345',
    'Activity2',
    'Activity12',
    'FIX_ACTIVITY',
    'CYCLE_ACTIVITY',
    'LiveSteam',
    'CommunityWelfare',
    'Activity334',
    'FIRST_RECHARGE',
    'Activity5',
    'ACTIVITY_USER_NAME_RECHARGE',
    'Activity32',
  ],
  RIGHT2: ['ActivityMidAutumn', 'NationalDayActivity', 'Activity341'],
  LEFT_FIX: ['MinGame'],
  LEFT_TOP: [],
  LEFT: ['FRIEND', 'RANK', 'MAIL', 'TASK'],
  LEFT_BOTTOM: ['Shop', 'Gacha', 'ToyMaker', 'Guild'],
  CENTER_BOTTOM: [],
  RIGHT_BOTTOM: [],
} satisfies Record<string, readonly BTN_ID[]>;

export type ButtonGroup = keyof typeof HANDUP_BTN_GROUP_CONFIG;
