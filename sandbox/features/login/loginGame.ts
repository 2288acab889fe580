import { GuideStepLO } from '#config/tables/guide';
import * as LoginGameProto from '#proxy/LoginGameProto';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { typicalLevelAt } from '#sandbox/core/robots';
import { playerState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { playerItems } from '../bag';
import { createCampaignInfo, getOfflineProgress } from '../campaign/hangUpSystem';
import { advanceToStage } from '../campaign/stages';
import { gashaponInfoOf } from '../gashapon';
import { equipListOf } from '../gear/equip';
import { toHeroCommonInfo, toHeroInfo } from '../heroes/hero';
import { toSummonerInfo } from '../heroes/toSummonerInfo';
import { profileOf, raiseToLevel, toPlayerInfo } from '../player/toPlayerInfo';
import { taskInfoOf } from '../tasks/task';

export const guideStateOf = playerState('guide', (): { doneSteps: number[] } => ({ doneSteps: [] }));

const minStages = new WeakMap<World, number>();

/** Sets a minimum campaign stage for all players. Players below it are raised to it when they sign in. */
export const setMinStage = (world: World, stage: number): void => void minStages.set(world, stage);

/** Requests to the game server for signing in, pings and the initial data. */
handleRequests(LoginGameProto, {
  LoginGame(session, { playerId = 0, sessionkey = '' }) {
    const { world } = session;
    if (!world.accounts.isValidSessionKey(playerId, sessionkey)) throw new RequestError(ErrorCode.SessionExpired);
    const player = world.findPlayer(playerId);
    session.signIn(player);
    const stage = minStages.get(world) ?? 1;
    advanceToStage(player, stage);
    raiseToLevel(player, typicalLevelAt(stage));
    handleSignIn(player);
    return { isCreated: profileOf(player).isNamed, serverOpenDt: world.accounts.openDt };
  },

  Ping: ({ world }) => ({ serverDtMs: world.nowMs }),

  GetLoginGameCommonInfo: ({ player }) => ({
    playerInfo: toPlayerInfo(player),
    guideInfo: guideStateOf(player),
    playerItem: playerItems(player),
    offlineHangUp: getOfflineProgress(player),
    hangUpSystemInfo: createCampaignInfo(player),
    heroInfo: toHeroInfo(player),
    heroCommonInfo: toHeroCommonInfo(player),
    equipInfo: equipListOf(player),
    userGashaponInfos: gashaponInfoOf(player),
    summonerInfo: toSummonerInfo(player),
    taskInfo: taskInfoOf(player),
  }),

  SaveGuide({ player }, { doneSteps = [] }) {
    const state = guideStateOf(player);
    const completedSteps = new Set([...state.doneSteps, ...doneSteps]);
    state.doneSteps = [...completedSteps].filter((id) => GuideStepLO.get(id));
    return {};
  },
});
