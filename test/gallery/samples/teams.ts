import { Dictionary } from '#extension/collection/Dictionary';
import { toList } from '#extension/collection/List';
import type { TeamHero } from '#module/formation/teams/BattleFormationMapChangePanel';
import { BattleFormationModule } from '#module/formation/teams/BattleFormationModule';
import type { AttributeSum } from '#module/growth/HeroRuneAttrDetailView';
import { HeroModule } from '#module/hero/HeroModule';
import { HeroProxy } from '#module/hero/HeroProxy';
import type { LeavingHero } from '#module/hero/putDown/HeroRebornPutDownPanel';
import type { MeasuredHero } from '#module/hero/train/HeroAttrDetailView';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { HeroRollbackPreviewR_Hero_S2C } from '#proxy/HeroProto';
import { createSampleHeroes, setUpTeam } from '../sampleHeroes';
import type { Samples } from '../views';

/** Selects the first hero of the formation as the one to be replaced. */
function leaving(): LeavingHero {
  createSampleHeroes();
  return { heroUuid: HeroModule.Ins.uuidListOnPos[0] };
}

const returned = [
  { type: 1, code: 1, num: 386_400_000 },
  ...[101, 102, 103, 104, 105].map((code) => ({ type: 3, code: 30000000 + code, num: 12_860 })),
];

const BASIC = [1, 2, 3, 4, 5].map((type) => [type, 1_286_400_000 / type] as const);
const SHARES = [6, 7, 11, 12, 13, 14, 15, 16, 17, 29, 30, 32, 35, 36, 38].map((type) => [type, 12_345 + type] as const);

export default {
  HeroRebornPutDownPanel: () => {
    const HeroRollbackPreviewRequest = (_: object, [show]: [(answer: HeroRollbackPreviewR_Hero_S2C) => void]) =>
      show({ rewardPreview: { rewards: toList(returned) } });
    Object.assign(HeroProxy.Ins, { HeroRollbackPreviewRequest });
    return leaving();
  },
  HeroChangePutDownPanel: leaving,
  HeroChangePutDownConfirmPanel: leaving,
  BattleFormationMapChangePanel: (): TeamHero => {
    const { heroUuid } = leaving();
    const [, partner, other] = HeroModule.Ins.uuidListOnPos;
    const weak = HeroModule.Ins.heroList.filter(({ pos }) => !pos)[3].uuid;
    setUpTeam(2, [
      { pos: 1, uuid: weak, partnerUuid: partner },
      { pos: 2, uuid: heroUuid, partnerUuid: other },
    ]);
    return { teamId: 2, heroUuid: weak! };
  },
  HeroAttrDetailView: (): MeasuredHero => {
    const hero = HeroModule.Ins.getHero(leaving().heroUuid);
    const attr = new Dictionary<number, number>();
    for (const [type, value] of [...BASIC, ...SHARES]) attr.add(type, value);
    return { hero: { ...hero, attr } };
  },
  HeroRuneAttrDetailView: { attrs: [...BASIC, ...SHARES.slice(0, 6), [8, 0]] } satisfies AttributeSum,
  SummonerDestinyAttrPanel: {
    attrs: [...BASIC, ...SHARES].map(([type, value]) => [1000 + type, value] as const),
  } satisfies AttributeSum,
  TeamWidgetsView: () => {
    leaving();
    setUpTeam(2, [{ pos: 1, uuid: HeroModule.Ins.uuidListOnPos[0] }]);
    BattleFormationModule.Ins.updateUse({ moduleId: Module.DailyFortress, teamId: 2 });
    return HeroModule.Ins.heroList.slice(0, 6);
  },
} satisfies Samples;
