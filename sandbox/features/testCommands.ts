import * as TestProto from '#proxy/TestProto';
import { feature } from '../Feature';
import { grant, type Triple } from '../trade';

feature(TestProto, {
  MakeTestOper({ player, server }, { cmd, extra = '{}' }) {
    if (cmd !== 'AddRewards') {
      server.noteGap(`test command ${cmd}`);
      return {};
    }
    const triples: Triple[] = JSON.parse(JSON.parse(extra).rewards);
    return { clientReward: grant(player, triples) };
  },
});
