export const GuideOperationType = {
  BUTTON_TAP: 1,
  DRAG: 2,
  MAP_GUIDE: 3,
  EVENT_INTERACT: 4,
} as const;
