import type { ButtonGroup } from '../../common/HomeButton';

/**
 * Order of the buttons in each group. Buttons that aren't listed here but name the group in their own configuration
 * come last.
 */
export const HANDUP_BTN_GROUP_CONFIG: Readonly<Record<ButtonGroup, readonly string[]>> = {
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
    'Activity16',
    'Activity90',
  ],
  RIGHT2: ['ActivityMidAutumn', 'NationalDayActivity', 'Activity341', 'Activity1016'],
  LEFT_FIX: ['MinGame'],
  LEFT_TOP: [],
  LEFT: ['FRIEND', 'RANK', 'MAIL', 'TASK'],
  LEFT_BOTTOM: ['Shop', 'Gacha', 'ToyMaker', 'Guild'],
  CENTER_BOTTOM: [],
  RIGHT_BOTTOM: [],
};
