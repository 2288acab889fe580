/*
 * Hosts the pages for upgrading a relic behind a row of tabs. `updateView` wraps the uuid in one
 * `SelectedMagical`, which the pages and the reset panel all receive, so they share the same
 * selection. Choosing a tab opens its page in the stack. The red dots are worked out when the
 * panel is updated, and again on the frame after a change of the relic list.
 */
import { ViewStackComponent } from '#component/stack/ViewStackComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { helpHandler } from '../common/help/helpHandler';
import { MagicalModule, MagicalModuleEventType } from '../gear/MagicalModule';
import { showTabRedDots } from '../growth/showRedDot';
import { MagicalEngraveSubView } from './engrave/MagicalEngraveSubView';
import { canLevelUpMagical } from './level/LevelUpMaterials';
import { MagicalUpLevelSubView } from './level/MagicalUpLevelSubView';
import { MagicalRebornPanel } from './MagicalRebornPanel';
import { SelectedMagical } from './SelectedMagical';
import { MagicalUpStarSubView } from './star/MagicalUpStarSubView';
import { canAddStar } from './star/starUpgrades';

/**
 * The values must match the positions in `PAGES`, because `updateTabDots` uses the tab index as an
 * array index.
 */
export enum MagicalTab {
  Level,
  Star,
  Engrave,
}

/**
 * `isLit` tells whether a relic gives the tab a red dot. The engraving page has none, so its tab
 * never gets one.
 */
const PAGES = [
  {
    index: MagicalTab.Level,
    text: '升 级',
    icon: 'magical/ui/tab_feed',
    view: MagicalUpLevelSubView,
    isLit: canLevelUpMagical,
  },
  { index: MagicalTab.Star, text: '升 星', icon: 'magical/ui/tab_star', view: MagicalUpStarSubView, isLit: canAddStar },
  { index: MagicalTab.Engrave, text: '刻 印', icon: 'magical/ui/tab_engrave', view: MagicalEngraveSubView },
] as const;

export interface MagicalTrainParams {
  readonly myMagicalUuid: string;
  readonly tab?: MagicalTab;
}

/** Upgrades a relic: level, stars and engraving. */
@RefClass
export class MagicalTrainPanel extends BasePanel<MagicalTrainParams> {
  override readonly skinName = 'magical/prefabs/magicalTrainView';
  private selected = new SelectedMagical('');

  private get tabs(): TabBarComponent {
    return this.component('tabs', TabBarComponent);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    // The arrow function reads `selected` at the time of the tap; passing the object directly
    // would keep the placeholder from before `updateView`.
    this.onTap('btn_reset', () => UIMgr.Ins.open(MagicalRebornPanel, UILayerType.View, this.selected));
    this.onTap('btn_help', helpHandler({ moduleId: Module.Magical }));
    this.listen(MagicalModule.Ins, MagicalModuleEventType.MagicalListUpdate, () =>
      this.runOnNextFrame(this.updateTabDots),
    );
  }

  override updateView({ myMagicalUuid, tab = MagicalTab.Level }: MagicalTrainParams): void {
    const { tabs } = this;
    this.selected = new SelectedMagical(myMagicalUuid);
    // Set before `setIndex` below, so that it is already in place when the first tab is selected.
    // An index without a page opens nothing.
    tabs.onItemSelectCallback = (index) => {
      const page = PAGES.find((each) => each.index === index);
      if (page) this.component('pages', ViewStackComponent).open(page.view, this.selected);
    };
    tabs.setData(PAGES.map(({ index, text, icon }) => ({ index, text, icon })));
    // Needs the tabs from `setData`. Callers that name no tab start on the level page.
    tabs.setIndex(tab);
    this.updateTabDots();
  }

  private updateTabDots(): void {
    const { magical } = this.selected;
    showTabRedDots(this.tabs, (index) => {
      const page = PAGES[index];
      // Without a relic all dots are off. The `in` check also narrows the type to the pages that
      // have `isLit`.
      return magical !== undefined && 'isLit' in page && page.isLit(magical);
    });
  }
}
