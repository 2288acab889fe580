import type { TabEntry } from '#component/tab/TabEntry';
import { HeroArtifactLO } from '#config/tables/toy';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { COLOR_CONFIG } from '#define/Quality';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { HeroArtifactEventType, HeroArtifactModule } from '../../gear/HeroArtifactModule';
import { type HandBookEntry, stampFor } from '../album/HandBookEntry';
import { codesByKind, qualityTabs, sortedEntries } from './filters';
import { ALL, type IHandBoolSelector } from './IHandBoolSelector';

/** Toys, filtered by quality. */
export class HandBookArtifactSelector implements IHandBoolSelector {
  get news() {
    return [
      [HeroArtifactModule.Ins, HeroArtifactEventType.ArtifactStarPoint],
      [HeroArtifactModule.Ins, HeroArtifactEventType.ArtifactHistoryListUpdate],
    ] as const;
  }

  get lockTip(): string {
    return UnlockMgr.Ins.checkPass(Module.HeroArtifact).ext.tips;
  }

  listFilters(): TabEntry[] {
    return qualityTabs(HeroArtifactModule.Ins.heroArtifactBookConfig, (color) => COLOR_CONFIG[color]?.qualityName);
  }

  listEntries(filter: number): HandBookEntry[] {
    const codes = codesByKind(HeroArtifactLO.store.getValues());
    const toys = HeroArtifactModule.Ins.heroArtifactBookConfig;
    return sortedEntries(
      toys.filter(({ color }) => filter === ALL || color === filter),
      ({ subType }) =>
        stampFor(Entity.EEntityTypeHeroArtifact, codes.get(subType) ?? [], {
          hasHad: (code) => HeroArtifactModule.Ins.hasEverOwned(code),
          hasPoint: (code) => HeroArtifactModule.Ins.checkArtifactHasPoint(code),
          isFirst: () => HeroArtifactModule.Ins.checkOneArtifactIsFirstGetPoint(subType),
        }),
    );
  }

  hasPoint(filter: number): boolean {
    return HeroArtifactLO.store
      .getValues()
      .some(
        ({ code, color }) => (filter === ALL || color === filter) && HeroArtifactModule.Ins.checkArtifactHasPoint(code),
      );
  }
}
