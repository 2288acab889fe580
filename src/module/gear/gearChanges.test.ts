import { nextToy } from '#config/growth/gear/toys';
import { MagicalLO } from '#config/tables/magical';
import { HeroArtifactLO } from '#config/tables/toy';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { grant } from '#sandbox/common/trade';
import { testChanges } from '#test/harness/changes';
import { ShownRewards } from '../entity/ShownRewards';
import { HeroModule } from '../hero/HeroModule';
import { HeroArtifactModule } from './HeroArtifactModule';
import { HeroArtifactProxy } from './HeroArtifactProxy';
import { MagicalModule } from './MagicalModule';
import { MagicalProxy } from './MagicalProxy';
import { RuneModule } from './RuneModule';
import { RuneProxy } from './RuneProxy';

const [BEAR, CROWN, SHELL, HOUSE] = [60401, 80001, 80008, 70071];
const [STAR_DUST, YARN] = [30000151, 30000110];

/** What is given back belongs to the player when the reward view closes. */
const seen = () => ShownRewards.Ins.settle();

const hero = (place: number) => HeroModule.Ins.uuidListOnPos[place];

const toys = () => HeroArtifactModule.Ins;
const bear = () => toys().artifactList.find(({ heroUuid }) => heroUuid)?.uuid;
testChanges('toys', {
  prepare(player) {
    grant(player, [
      [Entity.EEntityTypeHeroArtifact, BEAR, 5],
      [Entity.EEntityTypeItem, YARN, 100],
    ]);
  },
  known: () => [
    toys().artifactList,
    toys().commonInfo,
    HeroArtifactLO.store.getKeys().filter((code) => toys().hasEverOwned(code)),
  ],
  requests: {
    'one is put on': () =>
      HeroArtifactProxy.Ins.HeroArtifactPutOnRequest({ uuid: toys().artifactList[0].uuid, heroUuid: hero(0) }),
    'another hero takes it': () => HeroArtifactProxy.Ins.HeroArtifactPutOnRequest({ uuid: bear(), heroUuid: hero(1) }),
    'it gets a star': () =>
      HeroArtifactProxy.Ins.HeroArtifactNewUpStarRequest({ uuid: bear(), code: nextToy(BEAR)?.code }),
    'its point is claimed': () => HeroArtifactProxy.Ins.GetHeroArtifactStarPointRequest({ code: nextToy(BEAR)?.code }),
    'it is reset': () => HeroArtifactProxy.Ins.HeroArtifactRollbackRequest({ uuid: bear() }, [], seen),
    'it is taken off': () => HeroArtifactProxy.Ins.HeroArtifactPutDownRequest({ uuid: bear() }),
  },
});

const magicals = () => MagicalModule.Ins;
const crown = () => magicals().store.all.find(({ code }) => code === CROWN)?.uuid;
const shells = (num: number) => [{ uuid: magicals().store.freeOf(SHELL)[0].uuid, num }];
testChanges('神器', {
  prepare(player) {
    grant(player, [
      [Entity.EEntityTypeMagical, CROWN, 1],
      [Entity.EEntityTypeMagical, SHELL, 10],
      [Entity.EEntityTypeItem, STAR_DUST, 1],
    ]);
  },
  known: () => [
    magicals().store.all,
    MagicalLO.store.getKeys().map((code) => magicals().checkHasMagicByCode(code)?.starLevel),
    [...magicals().getHandBookList()],
  ],
  requests: {
    'one is put on': () => MagicalProxy.Ins.PutOnMagicalRequest({ uuid: crown(), heroUuid: hero(0) }),
    'it gets a level': () => MagicalProxy.Ins.UpGradeMagicalRequest({ uuid: crown(), costs: shells(5) }),
    'it gets a star': () =>
      MagicalProxy.Ins.UpStarMagicalRequest({ uuid: crown(), pos: 1, level: 1, costs: shells(1) }),
    'it is engraved': () => MagicalProxy.Ins.EngraveMagicalRequest({ uuid: crown(), itemCode: STAR_DUST, pos: 1 }),
    'it is reset': () => MagicalProxy.Ins.RollbackMagicalRequest({ uuid: crown() }, [], seen),
    'its point is claimed': () => MagicalProxy.Ins.ActivateMagicalHandbookRequest({ code: CROWN, num: 1 }),
    'it is taken off': () => MagicalProxy.Ins.PutDownMagicalRequest({ uuid: crown() }),
  },
});

const runes = () => RuneModule.Ins;
const free = () => runes().runeList.find(({ heroUuid }) => !heroUuid);
testChanges('runes', {
  prepare: (player) => grant(player, [[Entity.EEntityTypeRune, HOUSE, 3]]),
  known: () => runes().runeList,
  requests: {
    'one is put on': () => RuneProxy.Ins.PutOnRuneRequest({ uuid: free()?.uuid, heroUuid: hero(0), pos: 1 }),
    'another one is put on': () => RuneProxy.Ins.PutOnRuneRequest({ uuid: free()?.uuid, heroUuid: hero(0), pos: 2 }),
    'one is taken off': () => RuneProxy.Ins.PutDownRuneRequest({ uuid: runes().getHeroRunes(hero(0))[0].uuid }),
    'all others are taken off': () => RuneProxy.Ins.PutDownAllRuneRequest({ heroUuid: hero(0) }),
    'all are taken apart': () => RuneProxy.Ins.ResolveRuneRequest({ costs: [{ uuid: free()?.uuid, num: 3 }] }),
  },
});
