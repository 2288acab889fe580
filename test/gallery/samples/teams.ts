/*
 * Sets up formations and attribute lists for the views that replace heroes or show their details.
 * Most samples go through `selectLeavingHero`, which creates the heroes and picks the first one in
 * the formation. Further steps then build a second team, replace a server request or attach
 * attributes. The attribute tables are shared by three views.
 */
import { Dictionary } from '#extension/collection/Dictionary';
import { toList } from '#extension/collection/List';
import type { TeamHero } from '#module/formation/teams/BattleFormationMapChangePanel';
import { BattleFormationModule } from '#module/formation/teams/BattleFormationModule';
import type { AttributeSum } from '#module/growth/HeroRuneAttrDetailView';
import { HeroModule } from '#module/hero/HeroModule';
import { HeroProxy } from '#module/hero/HeroProxy';
import type { LeavingHero } from '#module/hero/putDown/HeroRebornPutDownPanel';
import type { HeroAttrDetails } from '#module/hero/train/HeroAttrDetailView';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { HeroRollbackPreviewR_Hero_S2C } from '#proxy/HeroProto';
import { createSampleHeroes, setUpTeam } from '../sampleHeroes';
import type { Samples } from '../views';

/** Returns the first hero of the formation, who is to be replaced. */
function selectLeavingHero(): LeavingHero {
  createSampleHeroes();
  return { heroUuid: HeroModule.Ins.uuidListOnPos[0] };
}

const returnedItems = [
  { type: 1, code: 1, num: 386_400_000 },
  ...[101, 102, 103, 104, 105].map((code) => ({ type: 3, code: 30000000 + code, num: 12_860 })),
];

/**
 * Dividing by the type gives each row its own whole number, from 1,286,400,000 for type 1 down to
 * 257,280,000 for type 5.
 */
const BASIC_ATTRIBUTES = [1, 2, 3, 4, 5].map((type) => [type, 1_286_400_000 / type] as const);
/**
 * Adding the type keeps the values apart: type 6 has 12,351. No type appears in both tables, so
 * they can go into one dictionary.
 */
const PERCENT_ATTRIBUTES = [6, 7, 11, 12, 13, 14, 15, 16, 17, 29, 30, 32, 35, 36, 38].map(
  (type) => [type, 12_345 + type] as const,
);

export default {
  HeroRebornPutDownPanel: () => {
    // Answers at once with the same items, whichever hero is asked about.
    const HeroRollbackPreviewRequest = (_: object, [onResponse]: [(answer: HeroRollbackPreviewR_Hero_S2C) => void]) =>
      onResponse({ rewardPreview: { rewards: toList(returnedItems) } });
    Object.assign(HeroProxy.Ins, { HeroRollbackPreviewRequest });
    return selectLeavingHero();
  },
  HeroChangePutDownPanel: selectLeavingHero,
  HeroChangePutDownConfirmPanel: selectLeavingHero,
  BattleFormationMapChangePanel: (): TeamHero => {
    const { heroUuid } = selectLeavingHero();
    const [, partnerHeroUuid, otherHeroUuid] = HeroModule.Ins.uuidListOnPos;
    // Takes the fourth hero without a position. With fewer than four of them, reading `uuid` would
    // throw.
    const weakHeroUuid = HeroModule.Ins.heroList.filter(({ pos }) => !pos)[3].uuid;
    // The new hero stands first with the second formation hero as partner, and the leaving hero is
    // second with the third as partner.
    setUpTeam(2, [
      { pos: 1, uuid: weakHeroUuid, partnerUuid: partnerHeroUuid },
      { pos: 2, uuid: heroUuid, partnerUuid: otherHeroUuid },
    ]);
    return { teamId: 2, heroUuid: weakHeroUuid! };
  },
  HeroAttrDetailView: (): HeroAttrDetails => {
    const hero = HeroModule.Ins.getHero(selectLeavingHero().heroUuid);
    const attr = new Dictionary<number, number>();
    for (const [type, value] of [...BASIC_ATTRIBUTES, ...PERCENT_ATTRIBUTES]) attr.add(type, value);
    // The attributes go into a copy, so the hero in the module keeps its own.
    return { hero: { ...hero, attr } };
  },
  HeroRuneAttrDetailView: {
    attrs: [...BASIC_ATTRIBUTES, ...PERCENT_ATTRIBUTES.slice(0, 6), [8, 0]],
  } satisfies AttributeSum,
  SummonerDestinyAttrPanel: {
    attrs: [...BASIC_ATTRIBUTES, ...PERCENT_ATTRIBUTES].map(([type, value]) => [1000 + type, value] as const),
  } satisfies AttributeSum,
  TeamWidgetsView: () => {
    selectLeavingHero();
    // Uses the hero list that `selectLeavingHero` has just created, so the order of these calls
    // matters.
    setUpTeam(2, [{ pos: 1, uuid: HeroModule.Ins.uuidListOnPos[0] }]);
    BattleFormationModule.Ins.updateTeamUse({ moduleId: Module.DailyFortress, teamId: 2 });
    return HeroModule.Ins.heroList.slice(0, 6);
  },
} satisfies Samples;
