/*
 * Answers GetSummonerInfo with the player's summoner state, which starts at level 1 and which no
 * request here changes.
 */
import * as SummonerProto from '#proxy/SummonerProto';
import { feature } from '../Feature';
import type { Player } from '../Player';
import { statePart } from '../State';

const state = statePart('summoner', () => ({ level: 1, sectionLevel: 0, dermaCode: 0 }));

export const summoner = (player: Player) => ({ info: state(player) });

feature(SummonerProto, {
  GetSummonerInfo: ({ player }) => summoner(player),
});
