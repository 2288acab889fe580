import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { grant } from '#sandbox/common/trade';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { heroesOf } from '#sandbox/features/heroes/roster';
import { testChanges } from '#test/harness/changes';
import type { FeatureHarness } from '#test/harness/createFeatureHarness';
import { EquipProxy } from './EquipProxy';
import { HeroEquipModule } from './HeroEquipModule';

const WHETSTONE = 30000107;

const heroUuid = ({ player }: FeatureHarness) => heroesOf(player)[0].uuid;
const uuidOf = (play: FeatureHarness, piece: number) => HeroEquipModule.Ins.getEquips(heroUuid(play))[piece].uuid;

testChanges('equipment', {
  prepare(player) {
    Object.assign(summonerOf(player), { level: 40, sectionLevel: 1 });
    grant(player, [[Entity.EEntityTypeItem, WHETSTONE, 100]]);
  },
  known: () => HeroEquipModule.Ins.store.all,
  requests: {
    'gets levels': (play) => EquipProxy.Ins.EquipUpGradeRequest({ uuid: uuidOf(play, 0), level: 5 }),
    'gets levels on several pieces at once': (play) =>
      EquipProxy.Ins.EquipOneKeyUpGradeRequest({ goals: [0, 1].map((i) => ({ uuid: uuidOf(play, i), level: 20 })) }),
    'gets a section': (play) => EquipProxy.Ins.EquipUpSectionRequest({ uuid: uuidOf(play, 0), sectionLevel: 1 }),
    'is reset': (play) => EquipProxy.Ins.RollBackEquipRequest({ uuid: uuidOf(play, 0) }),
    'is reset on all pieces at once': (play) => EquipProxy.Ins.OneKeyRollBackEquipRequest({ heroUuid: heroUuid(play) }),
  },
});
