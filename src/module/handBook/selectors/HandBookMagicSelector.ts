/*
 * Supplies the handbook with relics: tabs by quality, sorted entries and the check for unclaimed
 * points. All three start from the module's handbook data, and entries and check share findRows,
 * so a tab's red point refers to the same relics that its list shows.
 */
import type { TabEntry } from '#component/tab/TabEntry';
import type { MagicalLO } from '#config/tables/magical';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { COLOR_CONFIG } from '#define/Quality';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { MagicalModule, MagicalModuleEventType, NOTHING_TO_CLAIM } from '../../gear/MagicalModule';
import { createEntry, type HandBookEntry } from '../album/HandBookEntry';
import { createQualityTabs, createSortedEntries } from './filters';
import { FILTER_ALL, type IHandBoolSelector } from './IHandBoolSelector';

/**
 * The module returns a tuple whose first element equals NOTHING_TO_CLAIM if no point is waiting.
 * Comparing with the constant matters, as the tuple itself is truthy in either case.
 */
const hasPointToClaim = (code: number): boolean =>
  MagicalModule.Ins.checkMagicHasCanReceive(code)[0] !== NOTHING_TO_CLAIM;

/** Relics, filtered by quality. */
export class HandBookMagicSelector implements IHandBoolSelector {
  get changeEvents() {
    return [[MagicalModule.Ins, MagicalModuleEventType.MagicStarHandBookPoint]] as const;
  }

  get lockTip(): string {
    return UnlockMgr.Ins.checkPass(Module.Magical).ext.tips;
  }

  listFilters(): TabEntry[] {
    return createQualityTabs(MagicalModule.Ins.getMagicHandBookData(), (color) => COLOR_CONFIG[color]?.qualityName);
  }

  listEntries(filter: number): HandBookEntry[] {
    // A relic has a single code here, so there is no grouping by sub type, and two of the
    // callbacks use the row's code instead of an argument.
    return createSortedEntries(this.findRows(filter), ({ code }) =>
      createEntry(Entity.EEntityTypeMagical, [code], {
        hasEverOwned: () => MagicalModule.Ins.checkHasMagicByCode(code) !== undefined,
        hasClaimablePoint: hasPointToClaim,
        isFirstPoint: () => !MagicalModule.Ins.checkMagicIsFirstReceive(code),
      }),
    );
  }

  hasClaimablePoint(filter: number): boolean {
    return this.findRows(filter).some(({ code }) => hasPointToClaim(code));
  }

  private findRows(filter: number): MagicalLO[] {
    return MagicalModule.Ins.getMagicHandBookData().filter(({ color }) => filter === FILTER_ALL || color === filter);
  }
}
