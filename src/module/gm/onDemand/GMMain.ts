/*
 * Connects the tabs, the pages and the command lists of the console. `attach` fills the list of
 * features, shows the lists and then derives the favourites from them, so the order of these steps
 * matters. Later changes of the favourites arrive as an event from `GMModule` and rebuild that one
 * list. The page with the two text fields bypasses the lists and builds its command from what was
 * typed.
 */
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { ModuleOpenLO } from '#config/tables/module';
import { JumpMgr } from '#core/jump/JumpMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { EditBox } from '#engine/form/EditBox';
import type { Node } from '#engine/scene/Node';
import { EnumUtils } from '#extension/collection/EnumUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { GMEventType, GMModule } from '../GMModule';
import type { GMCommandItem } from './GMCommandItem';
import type { GMCommandListData } from './GMCommandListData';
import { GMCustomCommand } from './GMCustomCommand';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GMMain: GMMain;
  }
}

/**
 * The position links a label to its page: tab 0 shows `pages[0]`. A new label therefore needs a
 * page at the same index.
 */
const TAB_LABELS = ['收藏', '调试', '新资源', '战斗', '入口', '字合图'];

/** Tabs and pages of the developer console. */
@RefClass
export class GMMain extends BaseComponent {
  tabs: TabBarComponent | null = null;
  pages: Node[] = [];
  lists: GMCommandListData[] = [];
  /**
   * Text field for the name of a command. It can also run commands that no list contains, such as those that features
   * add.
   */
  cmd1: EditBox | null = null;
  /** Text field for the arguments of the command. */
  cmd2: EditBox | null = null;
  btn_run: GameButton | null = null;

  protected override attach(): void {
    const tabs = this.tabs!;
    tabs.onItemSelectCallback = (index) => this.onToggle(index);
    tabs.setData(TAB_LABELS.map((text, index) => ({ index, text })));
    // Must come before `show` and `showFavourites`, which read the items of this list.
    this.findList('other').items = listFeatureCommands();
    for (const list of this.lists) list.show();
    this.showFavourites();
    // Chooses a tab only while none is selected: the favourites if there are some, otherwise the
    // next tab. A tab chosen earlier is kept.
    if (tabs.currentIndex === TabBarComponent.NONE) tabs.currentIndex = GMModule.Ins.collection.length > 0 ? 0 : 1;
    // Called directly, so that the pages match the tab even if the selection didn't change and the
    // callback didn't run.
    this.onToggle(tabs.currentIndex);
    this.listen(this.btn_run!, BtnEventType.OnTouchTap, this.runTypedCommand);
    this.listen(GMModule.Ins, GMEventType.CollectionUpdate, this.showFavourites);
  }

  onToggle(index: number): void {
    for (const [pageIndex, page] of this.pages.entries()) page.active = pageIndex === index;
  }

  private showFavourites(): void {
    const { collection } = GMModule.Ins;
    const favourites = this.findList('collection');
    // Leaves out the favourites list itself. Otherwise its present items would be found again and
    // appear twice after a refresh.
    const others = this.lists.filter((list) => list !== favourites).flatMap(({ items }) => items);
    // Keeps the order of the lists and not the order in which favourites were added. A saved name
    // that no list contains is skipped.
    favourites.items = others.filter(({ name }) => collection.includes(name));
    favourites.show();
  }

  private findList(name: string): GMCommandListData {
    return this.lists.find(({ viewName }) => viewName === name)!;
  }

  private runTypedCommand(): void {
    const cmd = this.cmd1!.string;
    // There are no inputs here, so a placeholder such as `${0}` in the typed arguments becomes
    // empty text. The typed name also serves as the title in the success message.
    GMCustomCommand.run({ name: cmd, cmd, expression: this.cmd2!.string, commandParasm: [] }, []);
  }
}

/** Commands that open each feature of this build, even if it is locked for the player. */
const listFeatureCommands = (): GMCommandItem[] =>
  [...EnumUtils.getDic(Module).getValues()]
    .filter((id) => JumpMgr.Ins.hasTarget(id))
    .map((id) => ({
      name: `${ModuleOpenLO.store.find(({ moduleId }) => moduleId === id)?.name ?? ''} ${Module[id]}`.trim(),
      cmd: 'enterModule',
      expression: String(id),
      commandParasm: [],
    }));
