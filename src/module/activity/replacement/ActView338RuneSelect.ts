import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { RuneLO } from '#config/tables/magical';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { ownedAmount } from '../../entity/ownedAmount';
import { RuneModule, RuneModuleEventType } from '../../gear/RuneModule';
import { ALL_COLOURS, initTabBarColor } from '../../rune/colorFilter';
import { appendAllLevels, initScreeningNode, openScreeningView } from '../../rune/levelFilter';
import { ActivityModule } from '../common/ActivityModule';
import { ActivityBasePanel } from '../common/page/ActivityBasePanel';
import type { ActivityViewData } from '../common/page/withActivity';
import type { ChoosableRune } from './ActView338RuneShowItemComp';
import { chooseOriginRune, chooseTargetRune, possibleTargetsOf } from './runeChoice';
import './ActView338RuneShowItemComp';

export interface RuneSelectData extends ActivityViewData {
  /** Whether the player chooses the kind of the new rune. If false, the player chooses the rune to be replaced. */
  readonly isTarget: boolean;
}

/** Lets the player choose the rune to be replaced or the kind of the new one. */
@RefClass
export class ActView338RuneSelect extends ActivityBasePanel<Code.Replacement> {
  override readonly skinName = 'activity/prefabs/views/ActView338RuneSelect';
  override code = Code.Replacement;
  private isTarget = false;
  private color = ALL_COLOURS;
  /** Level to filter by; undefined for all levels. */
  private level: number | undefined;

  override initRunData(viewData: RuneSelectData): void {
    super.initRunData(viewData);
    this.isTarget = viewData.isTarget;
    this.color = ALL_COLOURS;
    this.level = undefined;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_back', this.close);
    this.onTap('filterBtn', () => openScreeningView(this));
    this.listen(RuneModule.Ins, RuneModuleEventType.RuneListUpdate, () => this.runOnNextFrame(this.showRunes));
  }

  override updateView(): void {
    const { isTarget, originRune } = this;
    const isBound = isTarget && originRune !== undefined && !RuneModule.Ins.isUnused(originRune);
    this.label('title_text').string = isTarget ? '选择符文' : '放入符文';
    this.node('color_filter').active = !isBound;
    this.node('level_filter').active = !isTarget;
    this.node('lb_bound').active = isBound;
    initTabBarColor(this, this.color, (color) => {
      this.color = color;
      this.showFromTop();
    });
    const levels = RuneModule.Ins.runeColorArray;
    initScreeningNode(this, appendAllLevels(levels), levels.length, (index) => {
      this.level = levels[index];
      this.showFromTop();
    });
    this.showFromTop();
  }

  private get originRune() {
    return RuneModule.Ins.getRuneByUuid(ActivityModule.Ins.actOriginRuneUuid);
  }

  private get list(): ScrollerListComponent {
    return this.component('runeScrollView', ScrollerListComponent);
  }

  private showFromTop(): void {
    this.list.scrollToIndex(0);
    this.showRunes();
  }

  private showRunes(): void {
    const entries = this.isTarget ? this.possibleRunes : this.ownedRunes;
    this.list.dataProvider = entries.filter(({ runeConfig: { type, level } }) => {
      return [ALL_COLOURS, type].includes(this.color) && (this.level ?? level) === level;
    });
  }

  /** The player's runes. Unused ones come first, each group sorted by level from the highest. */
  private get ownedRunes(): ChoosableRune[] {
    const { Ins } = RuneModule;
    const entries = Ins.runeList.flatMap((rune): ChoosableRune | [] => {
      const runeConfig = RuneLO.get(rune.code ?? 0);
      return runeConfig
        ? { runeConfig, rune, num: rune.num ?? 1, choose: () => this.chooseAndClose(() => chooseOriginRune(rune)) }
        : [];
    });
    const sortKey = ({ rune, runeConfig: { level, code } }: ChoosableRune) =>
      (Ins.isUnused(rune!) ? 0 : 1e9) - level * 1e7 + code;
    return entries.sort((a, b) => sortKey(a) - sortKey(b));
  }

  private get possibleRunes(): ChoosableRune[] {
    const { originRune } = this;
    return (originRune ? possibleTargetsOf(originRune) : []).map((runeConfig) => ({
      runeConfig,
      num: ownedAmount([Entity.EEntityTypeRune, runeConfig.code]),
      choose: () => this.chooseAndClose(() => chooseTargetRune(runeConfig.code)),
    }));
  }

  private chooseAndClose(choose: () => void): void {
    choose();
    this.close();
  }
}
