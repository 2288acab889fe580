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

/** The stages that the campaign passed while the player was away. */
export const offlineProgress = (_player: Player) => ({ sectionId: 0 });

feature(HangUpSystemProto, {
  GetHangUpSystemInfo: ({ player }) => campaign(player),
  DealOfflineHangUp: ({ player }) => offlineProgress(player),
});
