import { EHeroEventType } from '../EHeroEventType';
import type { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';

/** Carries out what the player has chosen for a hero of a team; without one it is the formation. */
export function awaitPutDowns(heroes: HeroModule): void {
  heroes.listen(heroes, EHeroEventType.NormalPutDown, (_type, [uuid, teamId]) => putDown(uuid, teamId));
  // A line that goes between the steps leaves a hero at rest that is as strong as before, and none in the fight at level 1.
  heroes.listen(heroes, EHeroEventType.RebornPutDown, (_type, [uuid, teamId]) => {
    const beginAnew = () => HeroProxy.Ins.HeroRollbackRequest({ uuid });
    if (teamId && heroes.isHeroOnFormation(uuid)) putDown(uuid, teamId, () => putDown(uuid, 0, beginAnew));
    else putDown(uuid, teamId, beginAnew);
  });
}

function putDown(uuid: string, teamId: number | undefined, then = () => {}): void {
  HeroProxy.Ins.HeroPutDownRequest({ uuid, teamId }, [], (failure) => {
    if (failure === undefined) then();
  });
}
