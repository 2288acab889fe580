import * as LoginGameProto from '#proxy/LoginGameProto';
import { ErrorCode, Refusal } from '../ErrorCode';
import { feature } from '../Feature';
import { statePart } from '../State';
import { items } from './bag';
import { equips } from './equip';
import { pools } from './gashapon';
import { campaign, offlineProgress } from './hangUpSystem';
import { heroCommon, heroes } from './hero';
import { playerInfo, profile } from './playerInfo';
import { summoner } from './summoner';
import { tasks } from './task';

const guide = statePart('guide', (): { doneSteps: number[] } => ({ doneSteps: [] }));

/** The role signs in, keeps in touch, and gets everything to start from. */
feature(LoginGameProto, {
  LoginGame(session, { playerId = 0, sessionkey = '' }) {
    const { accounts } = session.world;
    if (!accounts.isSessionKey(playerId, sessionkey)) throw new Refusal(ErrorCode.SessionExpired);
    session.signIn(session.world.findPlayer(playerId));
    return { isCreated: profile(session.player).isNamed, serverOpenDt: accounts.openDt };
  },

  Ping: ({ server }) => ({ serverDtMs: server.nowMs }),

  GetLoginGameCommonInfo: ({ player }) => ({
    playerInfo: playerInfo(player),
    guideInfo: guide(player),
    playerItem: items(player),
    offlineHangUp: offlineProgress(player),
    hangUpSystemInfo: campaign(player),
    heroInfo: heroes(player),
    heroCommonInfo: heroCommon(player),
    equipInfo: equips(player),
    userGashaponInfos: pools(player),
    summonerInfo: summoner(player),
    taskInfo: tasks(player),
  }),
});
