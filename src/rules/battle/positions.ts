/** Positions on the battlefield, by side and slot: "15" is the fifth unit on the left side. */
export type PositionsBySlot = Readonly<Record<string, readonly [x: number, y: number]>>;

const CENTRE_POSITIONS: PositionsBySlot = { 0: [0, 0], 10: [0, 0], 20: [0, 0] };

const RIGHT_POSITIONS: PositionsBySlot = {
  21: [113, 16],
  22: [120, -146],
  23: [218, 99],
  24: [262, -61],
  25: [214, -225],
};

export const BATTLE_ENTITY_POS: PositionsBySlot = {
  ...CENTRE_POSITIONS,
  11: [-128, 16],
  12: [-135, -145],
  13: [-234, 99],
  14: [-278, -62],
  15: [-234, -224],
  ...RIGHT_POSITIONS,
  // Units 6 to 9 of a side stand in a column behind the first five.
  16: [-300, 130],
  17: [-300, 20],
  18: [-300, -140],
  19: [-300, -260],
  26: [300, 130],
  27: [300, 20],
  28: [300, -140],
  29: [300, -260],
  // Leaders stand behind their teams.
  196: [-304, 214],
  296: [304, 214],
};

export const BATTLE_ENTITY_POS_HANGUP: PositionsBySlot = {
  ...CENTRE_POSITIONS,
  11: [-128, 50],
  12: [-135, -150],
  13: [-278, 20],
  14: [-278, -110],
  15: [-234, -240],
  ...RIGHT_POSITIONS,
};

export const BATTLE_ENTITY_POS_CANYON: PositionsBySlot = {
  ...CENTRE_POSITIONS,
  11: [-105, 50],
  12: [-105, -150],
  13: [-280, 140],
  14: [-200, -50],
  15: [-280, -260],
  198: [-360, -50],
  21: [140, 170],
  22: [120, 50],
  23: [100, -50],
  24: [120, -150],
  25: [140, -270],
  26: [290, 220],
  27: [265, 70],
  28: [290, -50],
  29: [265, -170],
  210: [290, -320],
  298: [345, -50],
};

export const BATTLE_TORCH_ENTITY_POS: PositionsBySlot = {
  0: [0, 0],
  197: [-234, 170],
  199: [-234, 170],
  297: [296, 250],
  299: [296, 250],
};

/** Position of the torch while the player has no heroes. */
export const BATTLE_TORCH_GUIDE_POS = [-170, -62] as const;

/**
 * Points on the ground of each side at which effects are shown. The last digit of the key is 1 in front, 2 in the
 * middle and 3 behind.
 */
export const BATTLE_EFFECT_POS: PositionsBySlot = {
  11: [-128, -62],
  12: [-211, -62],
  13: [-250, -62],
  21: [113, -62],
  22: [211, -62],
  23: [250, -62],
};
