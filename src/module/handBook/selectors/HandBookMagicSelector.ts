import type { TabEntry } from '#component/tab/TabEntry';
import type { MagicalLO } from '#config/tables/magical';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { COLOR_CONFIG } from '#define/Quality';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { MagicalModule, MagicalModuleEventType, NOTHING_TO_CLAIM } from '../../gear/MagicalModule';
import { type HandBookEntry, stampFor } from '../album/HandBookEntry';
import { qualityTabs, sortedEntries } from './filters';
import { ALL, type IHandBoolSelector } from './IHandBoolSelector';

const hasPointToClaim = (code: number): boolean =>
  MagicalModule.Ins.checkMagicHasCanReceive(code)[0] !== NOTHING_TO_CLAIM;

/** 神器, filtered by quality. */
export class HandBookMagicSelector implements IHandBoolSelector {
  get news() {
    return [[MagicalModule.Ins, MagicalModuleEventType.MagicStarHandBookPoint]] as const;
  }

  get lockTip(): string {
    return UnlockMgr.Ins.checkPass(Module.Magical).ext.tips;
  }

  listFilters(): TabEntry[] {
    return qualityTabs(MagicalModule.Ins.getMagicHandBookData(), (color) => COLOR_CONFIG[color]?.qualityName);
  }

  listEntries(filter: number): HandBookEntry[] {
    return sortedEntries(this.find(filter), ({ code }) =>
      stampFor(Entity.EEntityTypeMagical, [code], {
        hasHad: () => MagicalModule.Ins.checkHasMagicByCode(code) !== undefined,
        hasPoint: hasPointToClaim,
        isFirst: () => !MagicalModule.Ins.checkMagicIsFirstReceive(code),
      }),
    );
  }

  hasPoint(filter: number): boolean {
    return this.find(filter).some(({ code }) => hasPointToClaim(code));
  }

  private find(filter: number): MagicalLO[] {
    return MagicalModule.Ins.getMagicHandBookData().filter(({ color }) => filter === ALL || color === filter);
  }
}
