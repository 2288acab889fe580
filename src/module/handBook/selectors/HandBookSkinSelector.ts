/*
 * Supplies the handbook with two kinds of skins, those of heroes and those of the leader, which
 * come from separate modules and tables. They are first brought into one shape whose type tells
 * which module to ask about ownership and points. The same type serves as filter value, so the
 * tabs divide by kind and not by quality. Both modules' events have to be listed, or changes to
 * one kind would go unnoticed.
 */
import type { TabEntry } from '#component/tab/TabEntry';
import { HeroDermaLO } from '#config/tables/hero';
import { AvatarLO } from '#config/tables/item';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { HeroDermaModule, HeroDermaModuleEventType } from '../../hero/derma/HeroDermaModule';
import { SummonerSkinModule, SummonerSkinModuleEventType } from '../../summoner/SummonerSkinModule';
import { createEntry, type HandBookEntry } from '../album/HandBookEntry';
import { createAllTab, createFilterTab, createSortedEntries } from './filters';
import { FILTER_ALL, type IHandBoolSelector } from './IHandBoolSelector';

const { EEntityTypeDerma: HeroSkin, EEntityTypeSummonerDerma: LeaderSkin } = Entity;

interface Skin {
  readonly type: Entity;
  readonly code: number;
  readonly color: number;
}

/**
 * The modules answer differently: one returns the skin's info or undefined, the other a boolean.
 */
const isOwned = ({ type, code }: Skin): boolean =>
  type === HeroSkin
    ? HeroDermaModule.Ins.getDermaInfoByCode(code) !== undefined
    : SummonerSkinModule.Ins.checkSkinHasGet(code);

/**
 * Both modules offer this method under the same name, so choosing the module is enough.
 */
const hasPointToClaim = ({ type, code }: Skin): boolean =>
  (type === HeroSkin ? HeroDermaModule : SummonerSkinModule).Ins.checkSkinHasPoint(code);

/** Skins of the heroes and the leader. */
export class HandBookSkinSelector implements IHandBoolSelector {
  readonly lockTip = '';

  get changeEvents() {
    return [
      [HeroDermaModule.Ins, HeroDermaModuleEventType.DermaInfoUpdate],
      [SummonerSkinModule.Ins, SummonerSkinModuleEventType.SkinInfoUpdate],
    ] as const;
  }

  listFilters(): TabEntry[] {
    // The index of a tab is the entity type that findSkins compares with, which therefore must
    // differ from FILTER_ALL, 0.
    return [
      createAllTab(),
      createFilterTab(HeroSkin, 'heroes', { text: '狗将' }),
      createFilterTab(LeaderSkin, 'leader', { text: '元帅' }),
    ];
  }

  listEntries(filter: number): HandBookEntry[] {
    // A skin has no stars, so its entry holds one code and the callbacks can ignore their
    // argument.
    return createSortedEntries(this.findSkins(filter), (skin) =>
      createEntry(skin.type, [skin.code], {
        hasEverOwned: () => isOwned(skin),
        hasClaimablePoint: () => hasPointToClaim(skin),
        // Always true, because a skin has only one point.
        isFirstPoint: () => true,
      }),
    );
  }

  hasClaimablePoint(filter: number): boolean {
    return this.findSkins(filter).some(hasPointToClaim);
  }

  private findSkins(filter: number): Skin[] {
    // Leader skins stand first, and sorting is stable, so they stay ahead of hero skins with equal
    // ownership and quality. A hero skin without an avatar row gets colour 0 and sorts behind
    // those with a higher one.
    const skins: Skin[] = [
      ...SummonerSkinModule.Ins.getHandBookConfig().map(({ code, color }) => ({ type: LeaderSkin, code, color })),
      ...HeroDermaLO.store
        .getValues()
        .map(({ code }) => ({ type: HeroSkin, code, color: AvatarLO.get(code)?.dermaColor ?? 0 })),
    ];
    return skins.filter(({ type }) => filter === FILTER_ALL || type === filter);
  }
}
