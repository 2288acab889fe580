/** Description of one tab. */
export interface TabEntry {
  /** Identifies the tab in selections. It doesn't have to be the tab's position. */
  index: number;
  text?: string;
  textSize?: number;
  /** Hex colour of the text, whether or not the tab is selected. Replaces both text colours of the layout. */
  fontFixedColor?: string;
  icon?: string;
  iconSelect?: string;
  background?: string;
  backgroundSelected?: string;
  /** Picture that is only visible while the tab is selected. */
  foreground?: string;
  /** Animation that plays while the tab is selected. */
  spineInfo?: { path: string; action: string; isLoop: boolean };
  /** Whether the icon moves up and down while the tab is selected. */
  needFlowEffect?: boolean;
  /** Type of the red dot. */
  notice?: number;
  /** Position and scale of the red dot on the tab. */
  noticeParams?: { x?: number; y?: number; scale?: number };
  /** Whether the tab is selected. Set by the tab bar. */
  isSelected?: boolean;
}
