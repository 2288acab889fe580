/*
 * Supplies the handbook with toys: the tabs, the sorted entries and the check for unclaimed
 * points. An entry stands for a sub type and holds the codes of all its star levels, while claims
 * are checked per code. The module answers what is owned or claimed, so nothing is cached here and
 * the album has to ask again after one of the change events.
 */
import type { TabEntry } from '#component/tab/TabEntry';
import { HeroArtifactLO } from '#config/tables/toy';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { COLOR_CONFIG } from '#define/Quality';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { HeroArtifactEventType, HeroArtifactModule } from '../../gear/HeroArtifactModule';
import { createEntry, type HandBookEntry } from '../album/HandBookEntry';
import { createQualityTabs, createSortedEntries, groupCodesBySubType } from './filters';
import { FILTER_ALL, type IHandBoolSelector } from './IHandBoolSelector';

/** Toys, filtered by quality. */
export class HandBookArtifactSelector implements IHandBoolSelector {
  get changeEvents() {
    return [
      [HeroArtifactModule.Ins, HeroArtifactEventType.ArtifactStarPoint],
      [HeroArtifactModule.Ins, HeroArtifactEventType.ArtifactHistoryListUpdate],
    ] as const;
  }

  get lockTip(): string {
    return UnlockMgr.Ins.checkPass(Module.HeroArtifact).ext.tips;
  }

  listFilters(): TabEntry[] {
    return createQualityTabs(
      HeroArtifactModule.Ins.heroArtifactBookConfig,
      (color) => COLOR_CONFIG[color]?.qualityName,
    );
  }

  listEntries(filter: number): HandBookEntry[] {
    // Groups the whole table before filtering, as the handbook's rows stand for one toy each and
    // the codes of its other stars come from here.
    const codes = groupCodesBySubType(HeroArtifactLO.store.getValues());
    const toys = HeroArtifactModule.Ins.heroArtifactBookConfig;
    return createSortedEntries(
      toys.filter(({ color }) => filter === FILTER_ALL || color === filter),
      ({ subType }) =>
        createEntry(Entity.EEntityTypeHeroArtifact, codes.get(subType) ?? [], {
          hasEverOwned: (code) => HeroArtifactModule.Ins.hasEverOwned(code),
          hasClaimablePoint: (code) => HeroArtifactModule.Ins.checkArtifactHasPoint(code),
          // Asks by sub type, unlike its neighbours, because the first point concerns the toy and
          // not one of its stars.
          isFirstPoint: () => HeroArtifactModule.Ins.checkOneArtifactIsFirstGetPoint(subType),
        }),
    );
  }

  /**
   * Runs through all star levels in the table, since a point may wait at any of them, and stops at
   * the first hit without building entries.
   */
  hasClaimablePoint(filter: number): boolean {
    return HeroArtifactLO.store
      .getValues()
      .some(
        ({ code, color }) =>
          (filter === FILTER_ALL || color === filter) && HeroArtifactModule.Ins.checkArtifactHasPoint(code),
      );
  }
}
