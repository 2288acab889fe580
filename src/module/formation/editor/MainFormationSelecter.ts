import type { OnEnd } from '#extension/socket/ProtoInfo';
import { HeroProxy } from '../../hero/HeroProxy';
import type { Places } from '../board/places';
import { MAIN_TEAM } from '../teams/BattleFormationModule';
import { FormationSelecter, slotsOf } from './FormationSelecter';

/** The team that fights the campaign. */
export class MainFormationSelecter extends FormationSelecter {
  override readonly boardView = 'HeroChangePutDownPanel';
  override readonly listView = 'HeroChangePutDownPanel';

  constructor(onEnd: () => void) {
    super(MAIN_TEAM, onEnd);
  }

  protected override send(places: Places, uuid: string, onEnd: OnEnd): void {
    const pos = places.get(uuid);
    if (!pos) HeroProxy.Ins.HeroPutDownRequest({ uuid }, [], onEnd);
    else if (this.getPlaces().has(uuid))
      HeroProxy.Ins.HeroChangeFormationRequest({ slots: slotsOf(places) }, [], onEnd);
    else HeroProxy.Ins.HeroPutOnRequest({ uuid, pos }, [], onEnd);
  }
}
