/** What the menu is opened with: nothing so far. */
export class BottomMenuViewVo {}
