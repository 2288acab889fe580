/*
 * Turns the caller's candidates into entries, shows them in one of two lists and hands the ids of
 * the chosen ones back through a callback. The choice has no store of its own: it is read from the
 * entries whenever it is needed. Opening stores callback and entries together, and closing or
 * reopening reports from both, so they must not be replaced before the report is made.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { isSelected, type Selectable } from '#component/list/selection';
import type { OwnedEntity } from '#config/schema/entities';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import './ChoseItem';

/** An owned item that can be chosen. Additional properties are passed on to its cell. */
export interface Candidate extends OwnedEntity {
  readonly code: number;
  readonly heroUuid?: string;
  readonly isLocked?: boolean;
}

export interface ChoseEntry extends Candidate, Selectable {
  readonly uuid: string;
  readonly type: number;
  readonly isOnlyCode: boolean;
  readonly uniNum?: number;
}

export interface ChoseParams {
  readonly title: string;
  readonly desc?: string;
  /** Returns the candidates by id. */
  readonly getInfos?: () => Readonly<Record<string, Candidate>> | undefined;
  readonly selectUuids?: readonly string[];
  readonly excludeUuids?: readonly string[];
  readonly type?: number;
  readonly isOnlyCode?: boolean;
  readonly uniNum?: number;
  /** Whether the maximum number of items has been chosen. */
  readonly checkFull?: (uuids: string[]) => boolean;
  readonly sortFunc?: (a: ChoseEntry, b: ChoseEntry) => number;
  readonly closeCB?: (uuids: string[]) => void;
}

/** Lets the player choose several of their items. `closeCB` receives the choice when the panel closes. */
@RefClass
export class CommonChosePanel extends BasePanel<readonly [ChoseParams]> {
  override readonly skinName = 'resources/prefabs/view/entites/CommonChosePanelSkin';
  private closeCB: ChoseParams['closeCB'];
  private entries: ChoseEntry[] = [];

  /** Reports the previous choice first if the panel is opened again while it is still open. */
  override initRunData(): void {
    this.reportChoice();
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_confirm', this.close);
  }

  override updateView([params]: readonly [ChoseParams]): void {
    const { title, desc, closeCB, sortFunc = compareByLockCodeLevel } = params;
    this.closeCB = closeCB;
    this.label('lb_title').string = title;
    this.label('lb_desc').string = desc ?? '';
    this.node('lb_desc').active = desc !== undefined;
    // Sorts the new array that createEntries returns, so nothing of the caller's is reordered. The
    // reported ids follow this order, not the order of the taps.
    this.entries = this.createEntries(params).sort(sortFunc);
    // Without entries the button is hidden, but closing the panel still reports an empty choice.
    this.node('btn_confirm').active = this.entries.length > 0;
    const isForHeroes = params.type === Entity.EEntityTypeHero;
    this.node('sheet').active = !isForHeroes;
    this.node('bedroom').active = isForHeroes;
    this.component(isForHeroes ? 'beds_list' : 'ScrollView', ScrollerListComponent).dataProvider = this.entries;
  }

  override onClose(): void {
    this.reportChoice();
  }

  private reportChoice(): void {
    const { closeCB } = this;
    // Cleared before the call, so that neither a callback that reopens the panel nor a later close
    // can report the same choice twice.
    this.closeCB = undefined;
    closeCB?.(this.chosenIds);
  }

  private get chosenIds(): string[] {
    return this.entries.filter(isSelected).map(({ uuid }) => uuid);
  }

  /**
   * Candidates are spread last, so a property that they bring replaces the default set before it.
   * Preselected ids without a candidate, or with an excluded one, are dropped.
   */
  private createEntries(params: ChoseParams): ChoseEntry[] {
    const { getInfos, selectUuids = [], excludeUuids = [], type = Entity.EEntityTypeItem, checkFull } = params;
    const { isOnlyCode = false, uniNum } = params;
    return Object.entries(getInfos?.() ?? {})
      .filter(([uuid]) => !excludeUuids.includes(uuid))
      .map(([uuid, info]) => ({
        uuid,
        type,
        isOnlyCode,
        uniNum,
        selectEnable: true,
        isSelect: selectUuids.includes(uuid),
        // Reads the choice when it is called, not when the entry is made, so the limit follows
        // each change. Without checkFull there is no limit.
        canSelect: () => !checkFull?.(this.chosenIds),
        onCantSelect: () => PopMgr.Ins.showReason('已选满'),
        ...info,
      }));
  }
}

/** Sorts by code and level. Locked items come last. */
function compareByLockCodeLevel(a: ChoseEntry, b: ChoseEntry): number {
  // Unlocked gives 0 and locked gives 1, so a locked item with a low code still comes after an
  // unlocked one with a high code.
  const lockOrder = Number(a.isLocked ?? false) - Number(b.isLocked ?? false);
  // With equal codes, levels 1 and 3 give -2, so the lower level comes first. A missing level
  // counts as 0.
  return lockOrder || a.code - b.code || (a.level ?? 0) - (b.level ?? 0);
}
