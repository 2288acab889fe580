import { HangUpLO } from '#config/tables/stage';
import * as HangUpSystemProto from '#proxy/HangUpSystemProto';
import { feature } from '../Feature';
import { startingHangUpLimit } from '../newPlayer';
import type { Player } from '../Player';
import { statePart } from '../State';

const progress = statePart('hangUp', (player) => ({
  sectionId: player.origin.stage,
  round: 1,
  collectedDt: player.now,
  limit: startingHangUpLimit,
}));

export function campaign(player: Player) {
  const { sectionId, round, collectedDt, limit } = progress(player);
  return {
    hangUpInfo: { hangUpLGDt: collectedDt, hangUpLimit: limit },
    challengeInfo: { sectionId, round },
  };
}

/** Leads a player who hasn't come that far to a stage. */
export function advance(player: Player, stage: number): void {
  const { sectionId } = progress(player);
  const goal = Math.min(stage, HangUpLO.store.length);
  if (goal > sectionId) Object.assign(progress(player), { sectionId: goal, round: 1 });
}

/** The stages that the campaign passed while the player was away. */
export const offlineProgress = (_player: Player) => ({ sectionId: 0 });

feature(HangUpSystemProto, {
  GetHangUpSystemInfo: ({ player }) => campaign(player),
  DealOfflineHangUp: ({ player }) => offlineProgress(player),
});
