import { ListEvent } from '#component/list/ListEvent';
import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { isSelected, type Selectable } from '#component/list/selection';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { RuneLO } from '#config/tables/magical';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { RuneModule, RuneModuleEventType } from '../gear/RuneModule';
import { ALL_COLOURS, initTabBarColor } from './colorFilter';
import { initLevelTabs } from './levelFilter';
import { RuneChewer } from './RuneChewer';
import { getResolveRewards, type RuneAmount, resolveRunes } from './resolveRunes';

interface RuneToResolve extends RuneAmount, Selectable {
  readonly type: Entity;
}

/** Takes apart all free runes of a level and colour, except those that the player deselects. */
@RefClass
export class RuneAllReSolveView extends BasePanel {
  override readonly skinName = 'rune/prefabs/runeAllReSolveView';
  private color = ALL_COLOURS;
  private level = 1;
  private entries: RuneToResolve[] = [];
  /** Ids of the runes that the player wants to keep. */
  private readonly keptRunes = new Set<string>();

  /** Selects the lowest level at first, so that a quick tap destroys no valuable runes. */
  override initRunData(): void {
    this.color = ALL_COLOURS;
    this.level = Math.min(...this.freeRunes.map(({ code = 0 }) => RuneLO.get(code)?.level ?? 1), 5);
    this.keptRunes.clear();
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('resolveBtn', this.resolve);
    this.listen(RuneModule.Ins, RuneModuleEventType.RuneListUpdate, () => this.runOnNextFrame(this.showRunes));
    const { node } = this.list;
    node.on(ListEvent.ListItemTouched, this.onSelectionChanged, this);
    this.addCleanup(() => node.off(ListEvent.ListItemTouched, this.onSelectionChanged, this));
  }

  override updateView(): void {
    initTabBarColor(this, this.color, (color) => {
      this.color = color;
      this.showRunes();
    });
    const levels = RuneModule.Ins.runeColorArray;
    initLevelTabs(this, levels, levels.indexOf(this.level), (index) => {
      this.level = levels[index];
      this.showRunes();
    });
    this.showRunes();
  }

  private get list(): ScrollerListComponent {
    return this.component('runeList', ScrollerListComponent);
  }

  private get freeRunes() {
    return RuneModule.Ins.runeList.filter((rune) => RuneModule.Ins.isUnused(rune));
  }

  private get selectedRunes(): RuneToResolve[] {
    return this.entries.filter(isSelected);
  }

  private showRunes(): void {
    const isShown = ({ code = 0 }) => {
      const { type, level } = RuneLO.get(code) ?? {};
      return level === this.level && [ALL_COLOURS, type].includes(this.color);
    };
    this.entries = this.freeRunes.filter(isShown).map(({ uuid = '', code = 0, num = 1 }) => ({
      type: Entity.EEntityTypeRune,
      uuid,
      code,
      num,
      isSelect: !this.keptRunes.has(uuid),
    }));
    this.list.dataProvider = this.entries;
    this.showRewards();
  }

  private onSelectionChanged(): void {
    for (const entry of this.entries) {
      if (isSelected(entry)) this.keptRunes.delete(entry.uuid);
      else this.keptRunes.add(entry.uuid);
    }
    this.showRewards();
  }

  private showRewards(): void {
    const { selectedRunes } = this;
    this.component('gains', ListView).dataProvider = getResolveRewards(selectedRunes);
    this.component('resolveBtn', CommonButtonComponent).color = selectedRunes.length
      ? BTN_COLOR.YELLOW
      : BTN_COLOR.GRAY;
    this.component('chewer', RuneChewer).playChewing();
  }

  private resolve(): void {
    const { selectedRunes } = this;
    if (selectedRunes.length) resolveRunes(selectedRunes, this.lockButton('resolveBtn'));
    else PopMgr.Ins.showReason('请先选择要分解的符文');
  }
}
