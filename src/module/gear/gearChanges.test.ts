import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { grant } from '#sandbox/common/trade';
import { testChanges } from '#test/harness/changes';
import { HeroModule } from '../hero/HeroModule';
import type { GearRecord, GearStore } from './GearStore';
import { HeroArtifactModule } from './HeroArtifactModule';
import { HeroArtifactProxy } from './HeroArtifactProxy';
import { MagicalModule } from './MagicalModule';
import { MagicalProxy } from './MagicalProxy';
import { RuneModule } from './RuneModule';
import { RuneProxy } from './RuneProxy';

const [ROBOT, BEAR] = [60101, 60401];
const [CROWN, SHELL] = [80001, 80008];
const HOUSE = 70071;
const [YARN, STAR_DUST] = [30000110, 30000151];

const heroUuid = (i: number) => HeroModule.Ins.uuidListOnPos[i];
const freeOne = (store: GearStore<GearRecord>, code: number) => store.freeOf(code)[0]?.uuid;

testChanges('toys', {
  prepare: (player) =>
    void grant(player, [
      [Entity.EEntityTypeHeroArtifact, ROBOT, 1],
      [Entity.EEntityTypeHeroArtifact, BEAR, 4],
      [Entity.EEntityTypeItem, YARN, 100],
    ]),
  known: () => HeroArtifactModule.Ins.store.all,
  requests: {
    'one is put on': () => wear(BEAR, 0),
    'another hero takes it': () => {
      const uuid = HeroArtifactModule.Ins.getHeroArtifact(heroUuid(0))?.uuid;
      HeroArtifactProxy.Ins.HeroArtifactPutOnRequest({ uuid, heroUuid: heroUuid(1) });
    },
    'it gets a star': () => {
      const { uuid, code = 0 } = HeroArtifactModule.Ins.getHeroArtifact(heroUuid(1))!;
      HeroArtifactProxy.Ins.HeroArtifactNewUpStarRequest({ uuid, code: code + 1 });
    },
    'another one takes its place': () => wear(ROBOT, 1),
    'one is taken off': () => {
      const uuid = HeroArtifactModule.Ins.getHeroArtifact(heroUuid(1))?.uuid;
      HeroArtifactProxy.Ins.HeroArtifactPutDownRequest({ uuid });
    },
    'one begins anew': () => HeroArtifactProxy.Ins.HeroArtifactRollbackRequest({ uuid: toy(BEAR + 1) }),
  },
});

const toy = (code: number) => freeOne(HeroArtifactModule.Ins.store, code);
const wear = (code: number, hero: number) =>
  HeroArtifactProxy.Ins.HeroArtifactPutOnRequest({ uuid: toy(code), heroUuid: heroUuid(hero) });

const crown = () => MagicalModule.Ins.getHeroMagical(heroUuid(0))?.uuid;
const shells = (num: number) => [{ uuid: freeOne(MagicalModule.Ins.store, SHELL), num }];

testChanges('magical items', {
  prepare: (player) =>
    void grant(player, [
      [Entity.EEntityTypeMagical, CROWN, 1],
      [Entity.EEntityTypeMagical, SHELL, 40],
      [Entity.EEntityTypeItem, STAR_DUST, 2],
    ]),
  known: () => MagicalModule.Ins.store.all,
  requests: {
    'one is put on': () => {
      const uuid = freeOne(MagicalModule.Ins.store, CROWN);
      MagicalProxy.Ins.PutOnMagicalRequest({ uuid, heroUuid: heroUuid(0) });
    },
    'it is fed': () => MagicalProxy.Ins.UpGradeMagicalRequest({ uuid: crown(), costs: shells(5) }),
    'it gets a star': () =>
      MagicalProxy.Ins.UpStarMagicalRequest({ uuid: crown(), pos: 1, level: 1, costs: shells(1) }),
    'it is engraved': () => MagicalProxy.Ins.EngraveMagicalRequest({ uuid: crown(), itemCode: STAR_DUST, pos: 1 }),
    'it begins anew': () => MagicalProxy.Ins.RollbackMagicalRequest({ uuid: crown() }),
    'it is taken off': () => MagicalProxy.Ins.PutDownMagicalRequest({ uuid: crown() }),
  },
});

const put = (pos: number) =>
  RuneProxy.Ins.PutOnRuneRequest({ uuid: freeOne(RuneModule.Ins.store, HOUSE), heroUuid: heroUuid(0), pos });

testChanges('runes', {
  prepare: (player) => void grant(player, [[Entity.EEntityTypeRune, HOUSE, 9]]),
  known: () => RuneModule.Ins.store.all,
  requests: {
    'one is put on': () => put(1),
    'another one is put on': () => put(2),
    'one is taken off': () =>
      RuneProxy.Ins.PutDownRuneRequest({ uuid: RuneModule.Ins.getHeroRunes(heroUuid(0))[0].uuid }),
    'all are taken off': () => RuneProxy.Ins.PutDownAllRuneRequest({ heroUuid: heroUuid(0) }),
    'some become shards': () =>
      RuneProxy.Ins.ResolveRuneRequest({ costs: [{ uuid: freeOne(RuneModule.Ins.store, HOUSE), num: 3 }] }),
  },
});
