/*
 * Draws the tab of a chapter and reports taps on it. The component doesn't change the selection
 * itself: dataChanged shows `isChosen` as given, and onTouch only hands the chapter to `onChoose`,
 * so the highlight moves when the tab gets new data.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { DailyFortressChapterLO } from '#config/tables/stage';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import { weekdayText } from './weekdayText';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    DailyFortressTabComp: DailyFortressTabComp;
  }
}

export interface DailyFortressTabCompVo {
  readonly chapter: DailyFortressChapterLO;
  /** Number of the design, 1 to 3. */
  readonly style: number;
  readonly isChosen: boolean;
  /**
   * Called on every tap, even if the tab is already chosen.
   */
  readonly onChoose: (chapter: DailyFortressChapterLO) => void;
}

/** Colours of the chapter's name and of its weekdays, by style. */
const COLORS_BY_STYLE: Readonly<Record<number, readonly [title: number, time: number]>> = {
  1: [0xffda68, 0xffac4a],
  2: [0x6dfae8, 0x5adcf8],
  3: [0xbbf88a, 0x65e981],
};

/** Tab for a chapter of nightmares. A chapter that isn't open today can be selected, too. */
@RefClass
export class DailyFortressTabComp extends BaseItemRenderComponent<DailyFortressTabCompVo> {
  chapter_img: GameSprite | null = null;
  name_lb: Label | null = null;
  time_lb: Label | null = null;
  choose_img: Node | null = null;

  override onLoad(): void {
    this.touchEnable = true;
  }

  override dataChanged(): void {
    const { chapter, style, isChosen } = this.data;
    // A style without an entry falls back to the colours of style 1, so style 4 gives 0xffda68 and
    // 0xffac4a.
    const [titleColor, timeColor] = COLORS_BY_STYLE[style] ?? COLORS_BY_STYLE[1];
    this.chapter_img!.replace(`daily_fortress/ui/${chapter.bgIcon}`);
    Object.assign(this.name_lb!, { string: chapter.chapterName, color: titleColor });
    // The same text names the days when a closed nightmare is tapped in DailyFortressStageComp.
    Object.assign(this.time_lb!, { string: weekdayText(chapter), color: timeColor });
    this.choose_img!.active = isChosen;
  }

  override onTouch(): void {
    this.data.onChoose(this.data.chapter);
  }
}
