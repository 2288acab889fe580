import { GuideStepLO } from '#config/tables/guide';
import * as LoginGameProto from '#proxy/LoginGameProto';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { levelAt } from '#sandbox/core/robots';
import { playerState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { items } from '../bag';
import { campaign, offlineProgress } from '../campaign/hangUpSystem';
import { advanceToStage } from '../campaign/stages';
import { pools } from '../gashapon';
import { equips } from '../gear/equip';
import { heroCommon, heroes } from '../heroes/hero';
import { summoner } from '../heroes/summoner';
import { playerInfo, profile, raiseToLevel } from '../player/playerInfo';
import { tasks } from '../tasks/task';

export const guide = playerState('guide', (): { doneSteps: number[] } => ({ doneSteps: [] }));

const minStages = new WeakMap<World, number>();

/** Raises all players to at least this stage, and to its level, when they sign in. */
export const setFirstStage = (world: World, stage: number): void => void minStages.set(world, stage);

/** Game server: signs the role in, answers pings, and sends the data to start with. */
handleRequests(LoginGameProto, {
  LoginGame(session, { playerId = 0, sessionkey = '' }) {
    const { world } = session;
    if (!world.accounts.isSessionKey(playerId, sessionkey)) throw new RequestError(ErrorCode.SessionExpired);
    const player = world.findPlayer(playerId);
    session.signIn(player);
    const stage = minStages.get(world) ?? 1;
    advanceToStage(player, stage);
    raiseToLevel(player, levelAt(stage));
    handleSignIn(player);
    return { isCreated: profile(player).isNamed, serverOpenDt: world.accounts.openDt };
  },

  Ping: ({ world }) => ({ serverDtMs: world.nowMs }),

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

  SaveGuide({ player }, { doneSteps = [] }) {
    const state = guide(player);
    const completedSteps = new Set([...state.doneSteps, ...doneSteps]);
    state.doneSteps = [...completedSteps].filter((id) => GuideStepLO.get(id));
    return {};
  },
});
