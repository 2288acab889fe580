import { drawByWeight } from '#config/drawByWeight';
import { CanyonBuffPoolLO } from '#config/tables/challenge';
import { CanyonInfoP_Canyon_S2C, CanyonStatusType_Canyon_Enum as Status } from '#proxy/CanyonProto';
import { delayedJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { canyonInfo, canyonState } from './run';

const OFFERED_TALENT_COUNT = 3;
/** Seconds that the player has to choose a talent. */
const CHOICE_TIME = 10;

const timeoutJob = delayedJob('canyonTalent', (world, playerId: number) => {
  const player = world.findPlayer(playerId);
  chooseTalent(player, middleOf(canyonState(player).run.offer.ids));
  player.push(CanyonInfoP_Canyon_S2C, { canyonInfo: canyonInfo(player) });
});

function drawTalents(): number[] {
  const drawn: CanyonBuffPoolLO[] = [];
  while (drawn.length < OFFERED_TALENT_COUNT) {
    const candidates = CanyonBuffPoolLO.store
      .getValues()
      .filter(({ kind }) => drawn.every((each) => each.kind !== kind));
    drawn.push(drawByWeight(candidates, ({ weight }) => weight, Math.random())!);
  }
  return drawn.map(({ id }) => id);
}

const middleOf = (ids: readonly number[]): number => ids[Math.floor(ids.length / 2)];

/** Offers the player new talents to choose from. */
export function offerTalents(player: Player): void {
  const { world, now, id } = player;
  canyonState(player).run.offer = { ids: drawTalents(), endDt: now + CHOICE_TIME };
  timeoutJob.schedule(world, id, now + CHOICE_TIME);
}

/** Adds the chosen talent to the run. If the player can choose another talent, offers the next talents immediately. */
export function chooseTalent(player: Player, id: number): void {
  const { run } = canyonState(player);
  run.talents.push(id);
  run.owed--;
  if (run.owed > 0) offerTalents(player);
  else continueRun(player);
}

/** Chooses the middle talent for all remaining choices of the player. */
export function chooseAllTalents(player: Player): number[] {
  const { run } = canyonState(player);
  const chosen = Array.from({ length: run.owed }, (_, i) =>
    middleOf(i === 0 && run.offer.ids.length ? run.offer.ids : drawTalents()),
  );
  run.talents.push(...chosen);
  run.owed = 0;
  continueRun(player);
  return chosen;
}

/** Removes the offered talents, and stops their timer. */
export function cancelOffer(player: Player): void {
  canyonState(player).run.offer = { ids: [], endDt: 0 };
  timeoutJob.cancel(player.world, player.id);
}

function continueRun(player: Player): void {
  const { run } = canyonState(player);
  cancelOffer(player);
  run.status = run.status === Status.SweepTalents ? Status.LineUp : Status.NextFight;
}
