/** Data with which the menu opens. It has no fields yet. */
export class BottomMenuViewVo {}
