import { MagicalLO } from '#config/tables/magical';
import { HeroArtifactLO } from '#config/tables/toy';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { grant } from '#sandbox/common/trade';
import { testChanges } from '#test/harness/testChanges';
import { HeroModule } from '../hero/HeroModule';
import type { GearRecord, GearStore } from './GearStore';
import { HeroArtifactModule } from './HeroArtifactModule';
import { HeroArtifactProxy } from './HeroArtifactProxy';
import { MagicalModule } from './MagicalModule';
import { MagicalProxy } from './MagicalProxy';
import { RuneModule } from './RuneModule';
import { RuneProxy } from './RuneProxy';

const [ROBOT_TOY, BEAR_TOY] = [60101, 60401];
const [CROWN_MAGICAL, SHELL_MAGICAL] = [80001, 80008];
const HOUSE_RUNE = 70071;
const [YARN_ITEM, STAR_DUST_ITEM] = [30000110, 30000151];

const heroUuidAt = (i: number) => HeroModule.Ins.uuidListOnPos[i];
const freeGearUuid = (store: GearStore<GearRecord>, code: number) => store.freePiecesOf(code)[0]?.uuid;

testChanges('toys', {
  prepare: (player) =>
    void grant(player, [
      [Entity.EEntityTypeHeroArtifact, ROBOT_TOY, 1],
      [Entity.EEntityTypeHeroArtifact, BEAR_TOY, 4],
      [Entity.EEntityTypeItem, YARN_ITEM, 100],
    ]),
  readClientData: () => [
    HeroArtifactModule.Ins.store.all,
    HeroArtifactLO.store.getKeys().filter((code) => HeroArtifactModule.Ins.hasEverOwned(code)),
    HeroArtifactModule.Ins.commonInfo,
  ],
  requests: {
    'a toy is put on': () => putOnToy(BEAR_TOY, 0),
    'the toy is moved to another hero': () => {
      const uuid = HeroArtifactModule.Ins.getHeroArtifact(heroUuidAt(0))?.uuid;
      HeroArtifactProxy.Ins.HeroArtifactPutOnRequest({ uuid, heroUuid: heroUuidAt(1) });
    },
    'the toy gets a star': () => {
      const { uuid, code = 0 } = HeroArtifactModule.Ins.getHeroArtifact(heroUuidAt(1))!;
      HeroArtifactProxy.Ins.HeroArtifactNewUpStarRequest({ uuid, code: code + 1 });
    },
    'the point of the star is claimed': () =>
      HeroArtifactProxy.Ins.GetHeroArtifactStarPointRequest({ code: BEAR_TOY + 1 }),
    'a second hero puts on another toy': () => putOnToy(ROBOT_TOY, 1),
    'a toy is taken off': () => {
      const uuid = HeroArtifactModule.Ins.getHeroArtifact(heroUuidAt(1))?.uuid;
      HeroArtifactProxy.Ins.HeroArtifactPutDownRequest({ uuid });
    },
    'a toy is reset': () => HeroArtifactProxy.Ins.HeroArtifactRollbackRequest({ uuid: freeToyUuid(BEAR_TOY + 1) }),
  },
});

const freeToyUuid = (code: number) => freeGearUuid(HeroArtifactModule.Ins.store, code);
const putOnToy = (code: number, hero: number) =>
  HeroArtifactProxy.Ins.HeroArtifactPutOnRequest({ uuid: freeToyUuid(code), heroUuid: heroUuidAt(hero) });

const wornCrownUuid = () => MagicalModule.Ins.getHeroMagical(heroUuidAt(0))?.uuid;
const shellCosts = (num: number) => [{ uuid: freeGearUuid(MagicalModule.Ins.store, SHELL_MAGICAL), num }];

testChanges('magical items', {
  prepare: (player) =>
    void grant(player, [
      [Entity.EEntityTypeMagical, CROWN_MAGICAL, 1],
      [Entity.EEntityTypeMagical, SHELL_MAGICAL, 40],
      [Entity.EEntityTypeItem, STAR_DUST_ITEM, 2],
    ]),
  readClientData: () => [
    MagicalModule.Ins.store.all,
    MagicalLO.store.getKeys().map((code) => [code, MagicalModule.Ins.checkHasMagicByCode(code)?.starLevel]),
    [...MagicalModule.Ins.getHandBookList()],
  ],
  requests: {
    'a magical item is put on': () => {
      const uuid = freeGearUuid(MagicalModule.Ins.store, CROWN_MAGICAL);
      MagicalProxy.Ins.PutOnMagicalRequest({ uuid, heroUuid: heroUuidAt(0) });
    },
    'the item gets levels': () =>
      MagicalProxy.Ins.UpGradeMagicalRequest({ uuid: wornCrownUuid(), costs: shellCosts(5) }),
    'the item gets a star': () =>
      MagicalProxy.Ins.UpStarMagicalRequest({ uuid: wornCrownUuid(), pos: 1, level: 1, costs: shellCosts(1) }),
    'the item is engraved': () =>
      MagicalProxy.Ins.EngraveMagicalRequest({ uuid: wornCrownUuid(), itemCode: STAR_DUST_ITEM, pos: 1 }),
    'the handbook point of the item is claimed': () =>
      MagicalProxy.Ins.ActivateMagicalHandbookRequest({ code: CROWN_MAGICAL, num: 1 }),
    'the item is reset': () => MagicalProxy.Ins.RollbackMagicalRequest({ uuid: wornCrownUuid() }),
    'the item is taken off': () => MagicalProxy.Ins.PutDownMagicalRequest({ uuid: wornCrownUuid() }),
  },
});

const putOnRune = (pos: number) =>
  RuneProxy.Ins.PutOnRuneRequest({
    uuid: freeGearUuid(RuneModule.Ins.store, HOUSE_RUNE),
    heroUuid: heroUuidAt(0),
    pos,
  });

testChanges('runes', {
  prepare: (player) => void grant(player, [[Entity.EEntityTypeRune, HOUSE_RUNE, 9]]),
  readClientData: () => RuneModule.Ins.store.all,
  requests: {
    'a rune is put on': () => putOnRune(1),
    'a second rune is put on': () => putOnRune(2),
    'a rune is taken off': () =>
      RuneProxy.Ins.PutDownRuneRequest({ uuid: RuneModule.Ins.getHeroRunes(heroUuidAt(0))[0].uuid }),
    'all runes are taken off': () => RuneProxy.Ins.PutDownAllRuneRequest({ heroUuid: heroUuidAt(0) }),
    'spare runes are turned into shards': () =>
      RuneProxy.Ins.ResolveRuneRequest({ costs: [{ uuid: freeGearUuid(RuneModule.Ins.store, HOUSE_RUNE), num: 3 }] }),
  },
});
