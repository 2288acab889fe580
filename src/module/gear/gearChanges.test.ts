import { MagicalLO } from '#config/tables/magical';
import { HeroArtifactLO } from '#config/tables/toy';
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
  known: () => [
    HeroArtifactModule.Ins.store.all,
    HeroArtifactLO.store.getKeys().filter((code) => HeroArtifactModule.Ins.hasEverOwned(code)),
    HeroArtifactModule.Ins.commonInfo,
  ],
  requests: {
    'a toy is put on': () => wear(BEAR, 0),
    'the toy is moved to another hero': () => {
      const uuid = HeroArtifactModule.Ins.getHeroArtifact(heroUuid(0))?.uuid;
      HeroArtifactProxy.Ins.HeroArtifactPutOnRequest({ uuid, heroUuid: heroUuid(1) });
    },
    'the toy gets a star': () => {
      const { uuid, code = 0 } = HeroArtifactModule.Ins.getHeroArtifact(heroUuid(1))!;
      HeroArtifactProxy.Ins.HeroArtifactNewUpStarRequest({ uuid, code: code + 1 });
    },
    'the point of the star is claimed': () => HeroArtifactProxy.Ins.GetHeroArtifactStarPointRequest({ code: BEAR + 1 }),
    'a second hero puts on another toy': () => wear(ROBOT, 1),
    'a toy is taken off': () => {
      const uuid = HeroArtifactModule.Ins.getHeroArtifact(heroUuid(1))?.uuid;
      HeroArtifactProxy.Ins.HeroArtifactPutDownRequest({ uuid });
    },
    'a toy is reset': () => HeroArtifactProxy.Ins.HeroArtifactRollbackRequest({ uuid: toy(BEAR + 1) }),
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
  known: () => [
    MagicalModule.Ins.store.all,
    MagicalLO.store.getKeys().map((code) => [code, MagicalModule.Ins.checkHasMagicByCode(code)?.starLevel]),
    [...MagicalModule.Ins.getHandBookList()],
  ],
  requests: {
    'a magical item is put on': () => {
      const uuid = freeOne(MagicalModule.Ins.store, CROWN);
      MagicalProxy.Ins.PutOnMagicalRequest({ uuid, heroUuid: heroUuid(0) });
    },
    'the item gets levels': () => MagicalProxy.Ins.UpGradeMagicalRequest({ uuid: crown(), costs: shells(5) }),
    'the item gets a star': () =>
      MagicalProxy.Ins.UpStarMagicalRequest({ uuid: crown(), pos: 1, level: 1, costs: shells(1) }),
    'the item is engraved': () =>
      MagicalProxy.Ins.EngraveMagicalRequest({ uuid: crown(), itemCode: STAR_DUST, pos: 1 }),
    'the handbook point of the item is claimed': () =>
      MagicalProxy.Ins.ActivateMagicalHandbookRequest({ code: CROWN, num: 1 }),
    'the item is reset': () => MagicalProxy.Ins.RollbackMagicalRequest({ uuid: crown() }),
    'the item is taken off': () => MagicalProxy.Ins.PutDownMagicalRequest({ uuid: crown() }),
  },
});

const put = (pos: number) =>
  RuneProxy.Ins.PutOnRuneRequest({ uuid: freeOne(RuneModule.Ins.store, HOUSE), heroUuid: heroUuid(0), pos });

testChanges('runes', {
  prepare: (player) => void grant(player, [[Entity.EEntityTypeRune, HOUSE, 9]]),
  known: () => RuneModule.Ins.store.all,
  requests: {
    'a rune is put on': () => put(1),
    'a second rune is put on': () => put(2),
    'a rune is taken off': () =>
      RuneProxy.Ins.PutDownRuneRequest({ uuid: RuneModule.Ins.getHeroRunes(heroUuid(0))[0].uuid }),
    'all runes are taken off': () => RuneProxy.Ins.PutDownAllRuneRequest({ heroUuid: heroUuid(0) }),
    'spare runes are turned into shards': () =>
      RuneProxy.Ins.ResolveRuneRequest({ costs: [{ uuid: freeOne(RuneModule.Ins.store, HOUSE), num: 3 }] }),
  },
});
