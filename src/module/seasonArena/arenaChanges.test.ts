import { testChanges } from '#test/harness/testChanges';
import { SeasonArenaModule } from './SeasonArenaModule';
import { SeasonArenaProxy } from './SeasonArenaProxy';

testChanges('the arena', {
  readClientData: () => {
    const { info, rivals } = SeasonArenaModule.Ins;
    return { info, rivals };
  },
  // Keeps the optional fields that only the local server sends. Without these fields, the client would have to request
  // the new rivals.
  needsExtra: true,
  requests: {
    'tickets are bought': () => SeasonArenaProxy.Ins.BuyTicketsRequest({ num: 2, buyCount: 0 }),
    'the list of rivals is refreshed': () => SeasonArenaModule.Ins.refreshRivals(),
    'a rival is attacked while fights are skipped': () => {
      SeasonArenaModule.Ins.isSkipping = true;
      SeasonArenaModule.Ins.challenge(SeasonArenaModule.Ins.rivals[0].baseInfo?.playerId ?? 0);
    },
  },
});
