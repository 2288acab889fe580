import { EHeroEventType } from '../EHeroEventType';
import type { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';

/**
 * Registers the functions that remove a hero from the formation after the player's choice. Views that edit another team
 * remove the hero themselves.
 */
export function registerPutDownHandlers(heroes: HeroModule): void {
  heroes.listen(heroes, EHeroEventType.NormalPutDown, (_type, [uuid, teamId]) => {
    if (!teamId) HeroProxy.Ins.HeroPutDownRequest({ uuid });
  });
  // Removes the hero from the formation before the reset. If the connection is lost between these steps, the hero keeps
  // its level outside the formation, instead of fighting at level 1.
  heroes.listen(heroes, EHeroEventType.RebornPutDown, (_type, [uuid]) => {
    const resetHero = () => HeroProxy.Ins.HeroRollbackRequest({ uuid });
    if (heroes.isHeroOnFormation(uuid)) HeroProxy.Ins.HeroPutDownRequest({ uuid }, [resetHero]);
    else resetHero();
  });
}
