import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { grant } from '#sandbox/common/trade';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { heroesOf } from '#sandbox/features/heroes/rosterOf';
import type { FeatureHarness } from '#test/harness/createFeatureHarness';
import { testChanges } from '#test/harness/testChanges';
import { EquipProxy } from './EquipProxy';
import { HeroEquipModule } from './HeroEquipModule';

const WHETSTONE = 30000107;

const firstHeroUuid = ({ player }: FeatureHarness) => heroesOf(player)[0].uuid;
const equipUuidOf = (harness: FeatureHarness, slot: number) =>
  HeroEquipModule.Ins.getEquips(firstHeroUuid(harness))[slot].uuid;

testChanges('equipment', {
  prepare(player) {
    Object.assign(summonerOf(player), { level: 40, sectionLevel: 1 });
    grant(player, [[Entity.EEntityTypeItem, WHETSTONE, 100]]);
  },
  readClientData: () => HeroEquipModule.Ins.store.all,
  requests: {
    'gets levels': (harness) => EquipProxy.Ins.EquipUpGradeRequest({ uuid: equipUuidOf(harness, 0), level: 5 }),
    'gets levels on several pieces at once': (harness) =>
      EquipProxy.Ins.EquipOneKeyUpGradeRequest({
        goals: [0, 1].map((i) => ({ uuid: equipUuidOf(harness, i), level: 20 })),
      }),
    'gets a section': (harness) =>
      EquipProxy.Ins.EquipUpSectionRequest({ uuid: equipUuidOf(harness, 0), sectionLevel: 1 }),
    'is reset': (harness) => EquipProxy.Ins.RollBackEquipRequest({ uuid: equipUuidOf(harness, 0) }),
    'is reset on all pieces at once': (harness) =>
      EquipProxy.Ins.OneKeyRollBackEquipRequest({ heroUuid: firstHeroUuid(harness) }),
  },
});
