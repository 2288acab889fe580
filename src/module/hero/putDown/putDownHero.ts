import { EHeroEventType } from '../EHeroEventType';
import type { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';

/** Carries out what the player has chosen for a hero of the main formation. */
export function awaitPutDowns(heroes: HeroModule): void {
  heroes.listen(heroes, EHeroEventType.NormalPutDown, (_type, [uuid]) => HeroProxy.Ins.HeroPutDownRequest({ uuid }));
  // A line that goes between the two leaves a hero at rest that is as strong as before, and none in the fight at level 1.
  heroes.listen(heroes, EHeroEventType.RebornPutDown, (_type, [uuid]) =>
    HeroProxy.Ins.HeroPutDownRequest({ uuid }, [], (failure) => {
      if (failure === undefined) HeroProxy.Ins.HeroRollbackRequest({ uuid });
    }),
  );
}
