import { EHeroEventType } from '../EHeroEventType';
import type { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';

/** Carries out what the player has chosen for a hero of the formation. A view that edits another team changes that team by itself. */
export function awaitPutDowns(heroes: HeroModule): void {
  heroes.listen(heroes, EHeroEventType.NormalPutDown, (_type, [uuid, teamId]) => {
    if (!teamId) HeroProxy.Ins.HeroPutDownRequest({ uuid });
  });
  // A line that goes between the steps leaves a hero at rest that is as strong as before, and none in the fight at level 1.
  heroes.listen(heroes, EHeroEventType.RebornPutDown, (_type, [uuid]) => {
    const beginAnew = () => HeroProxy.Ins.HeroRollbackRequest({ uuid });
    if (heroes.isHeroOnFormation(uuid)) HeroProxy.Ins.HeroPutDownRequest({ uuid }, [beginAnew]);
    else beginAnew();
  });
}
