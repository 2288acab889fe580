/*
 * Describes for testChanges how hero requests are to be tried out: how to prepare the player,
 * which client data to read and which requests to send. The requests choose their heroes from the
 * sandbox's roster and send them through the real HeroProxy. They rely on the levels and materials
 * that `prepare` provides.
 */
import { HeroUtils } from '#config/growth/HeroUtils';
import { HeroLO } from '#config/tables/hero';
import { HeroPutDownType_Hero_Enum as PutDown } from '#proxy/HeroProto';
import { grant } from '#sandbox/common/trade';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { formationOf, heroesOf } from '#sandbox/features/heroes/rosterOf';
import { testChanges } from '#test/harness/testChanges';
import { HeroEquipModule } from '../gear/HeroEquipModule';
import { HeroModule } from './HeroModule';
import { HeroProxy } from './HeroProxy';

testChanges('heroes', {
  prepare(player) {
    // A leader of high level and rank keeps the leader's limits from getting in the way of the
    // heroes' upgrades.
    Object.assign(summonerOf(player), { level: 250, sectionLevel: 3 });
    for (const hero of heroesOf(player)) {
      // Each hero stands at the last level of rank 0 and gets the price of a star and of the first
      // rank, so both upgrades are possible.
      hero.level = HeroUtils.getHeroMaxLevel(hero.code, 0);
      grant(player, [...HeroUtils.getHeroUpStarCost(hero.code), ...HeroUtils.getHeroUpSectionCost(0)]);
    }
  },
  readClientData: () => [HeroModule.Ins.heroList, HeroEquipModule.Ins.store.all],
  requests: {
    'raises the rank of a hero': ({ player }) => {
      const [{ uuid }] = formationOf(player);
      HeroProxy.Ins.HeroUpSectionRequest({ uuid, sectionLevel: 1 });
    },
    'gives a star to a hero': ({ player }) => {
      const [{ uuid, code }] = formationOf(player);
      // A request names the star level to reach, not the number of stars to add, hence the initial
      // one plus 1.
      HeroProxy.Ins.HeroUpStarRequest({ uuid, starLevel: HeroLO.get(code)!.initStar + 1 });
    },
    'changes the position of a hero': ({ player }) =>
      HeroProxy.Ins.HeroPutOnRequest({ uuid: formationOf(player)[0].uuid, pos: 5 }),
    'passes the level of a hero on to another one': ({ player }) => {
      const heir = heroesOf(player).find(({ pos }) => !pos)!;
      // `prepare` has raised the reserve heroes too, so the heir is set back to level 1 to make
      // the inherited level a visible change.
      heir.level = 1;
      HeroProxy.Ins.HeroPutDownRequest({
        uuid: formationOf(player)[0].uuid,
        type: PutDown.Inherit,
        heirUuid: heir.uuid,
      });
    },
    'one leaves': ({ player }) => HeroProxy.Ins.HeroPutDownRequest({ uuid: formationOf(player)[0].uuid }),
    'resets a hero to level 1': ({ player }) =>
      HeroProxy.Ins.HeroRollbackRequest({ uuid: formationOf(player)[0].uuid }),
  },
});
