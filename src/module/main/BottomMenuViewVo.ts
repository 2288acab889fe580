/** Data passed to the menu when it opens. Currently empty. */
export class BottomMenuViewVo {}
