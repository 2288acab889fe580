import { HeroLO } from '#config/tables/hero';
import { FORMATION_SIZE } from '#define/Hero';
import * as CanyonProto from '#proxy/CanyonProto';
import { lifeRatioOf } from '#sandbox/features/canyon/fights';
import { canyonState, getCurrentAction } from '#sandbox/features/canyon/run';
import { type Hero, heroesOf } from '#sandbox/features/heroes/rosterOf';
import type { SimulatedPlayer } from '../SimulatedPlayer';

const { CanyonStatusType_Canyon_Enum: Status } = CanyonProto;

/** Duration of a wave in seconds. */
const WAVE_SECONDS = 15;

/**
 * Plays one day's run. First wins the waves that need no fight (sweep), then fights one wave after another until a
 * defeat.
 */
export default function playCanyon(newcomer: SimulatedPlayer): void {
  const { player, ask } = newcomer;
  if (getCurrentAction(player) === 'sweep') ask(CanyonProto.Sweep_Canyon_C2S, {});
  if (getCurrentAction(player) === 'talents') ask(CanyonProto.ChooseBuffByOneKey_Canyon_C2S, {});
  if (getCurrentAction(player) !== 'lineUp') return;
  submitTeam(newcomer);
  while (getCurrentAction(player) === 'fight') {
    const { status, offer } = canyonState(player).run;
    if (status === Status.Talent) ask(CanyonProto.ChooseBuff_Canyon_C2S, { id: offer.ids[1] });
    else {
      ask(CanyonProto.Challenge_Canyon_C2S, {});
      ask(CanyonProto.DealBattleResult_Canyon_C2S, {});
      newcomer.wait(WAVE_SECONDS);
      if (canyonState(player).run.status !== Status.Over) submitTeam(newcomer);
    }
  }
}

/** Sends a team of the strongest heroes. Heroes who have lost life count as weaker. */
function submitTeam({ player, ask }: SimulatedPlayer): void {
  const getStrength = ({ uuid, code, level }: Hero) =>
    lifeRatioOf(player, uuid) * (level + 40) * (1 + 0.15 * (HeroLO.get(code)?.color ?? 0));
  const strongest = heroesOf(player)
    .filter(({ uuid }) => lifeRatioOf(player, uuid) > 0)
    .sort((a, b) => getStrength(b) - getStrength(a));
  const slots = strongest.slice(0, FORMATION_SIZE).map(({ uuid }, i) => ({ pos: i + 1, uuid }));
  ask(CanyonProto.EnterInto_Canyon_C2S, { slots });
}
