/** One tab, as its owner describes it. */
export interface TabEntry {
  /** Names the tab: selection goes by it, not by the tab's place. */
  index: number;
  text?: string;
  textSize?: number;
  /** Hex text; replaces both colours of the layout. */
  fontFixedColor?: string;
  icon?: string;
  iconSelect?: string;
  background?: string;
  backgroundSelected?: string;
  /** A picture that shows only while the tab is chosen. */
  foreground?: string;
  /** Plays while the tab is chosen. */
  spineInfo?: { path: string; action: string; isLoop: boolean };
  /** Lets the icon bob while the tab is chosen. */
  needFlowEffect?: boolean;
  /** The red dot's type and its place on the tab. */
  notice?: number;
  noticeParams?: { x?: number; y?: number; scale?: number };
  /** Set by the tab bar. */
  isSelected?: boolean;
}
