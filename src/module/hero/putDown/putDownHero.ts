import { EHeroEventType } from '../EHeroEventType';
import type { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';

/** Carries out the player's choice for a hero of the formation. Views that edit another team change it themselves. */
export function registerPutDownHandlers(heroes: HeroModule): void {
  heroes.listen(heroes, EHeroEventType.NormalPutDown, (_type, [uuid, teamId]) => {
    if (!teamId) HeroProxy.Ins.HeroPutDownRequest({ uuid });
  });
  // Removes the hero before the reset. If the connection is lost in between, it keeps its level outside the formation,
  // instead of fighting at level 1.
  heroes.listen(heroes, EHeroEventType.RebornPutDown, (_type, [uuid]) => {
    const resetHero = () => HeroProxy.Ins.HeroRollbackRequest({ uuid });
    if (heroes.isHeroOnFormation(uuid)) HeroProxy.Ins.HeroPutDownRequest({ uuid }, [resetHero]);
    else resetHero();
  });
}
