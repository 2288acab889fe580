/*
 * Answers the client's requests in the idle campaign: collecting the pot, reporting fights,
 * lighting torches and helping a friend through an invitation link. The handlers share the
 * player's `campaignState`, and build their answers from it after changing it. A fight has to be
 * open before its result counts, and settling one opens the next.
 */
import { HangUpChapterLO, HangUpLO, HangUpTurretLO } from '#config/tables/stage';
import { BROADCAST } from '#define/Chat';
import { HOUR } from '#define/Time';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import * as HangUpSystemProto from '#proxy/HangUpSystemProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { countProgress } from '#sandbox/common/taskProgress';
import { grant, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { broadcast } from '../chat/broadcast';
import { campaignState, challengeInfo, wavesOf } from './campaignState';
import { openFight, saveLives } from './fights';
import { addHelper, collectPot, hangUpInfo } from './pot';
import { passWave } from './stages';

const MAX_TAPS = 1000;

/** Seconds for which a torch burns. */
const TORCH_DURATION = HOUR;

export const createCampaignInfo = (player: Player) => ({
  hangUpInfo: hangUpInfo(player),
  challengeInfo: challengeInfo(player),
});

/**
 * Returns the number of stages that were passed while the player was away. Their rewards are claimed by a separate
 * request.
 */
export const getOfflineProgress = (player: Player) => ({ sectionId: campaignState(player).absence.stages });

const chapterOf = (stage: number): string => HangUpChapterLO.get(HangUpLO.get(stage)?.chapterID ?? 0)?.name ?? '';

handleRequests(HangUpSystemProto, {
  GetHangUpSystemInfo: ({ player }) => createCampaignInfo(player),
  GetHangUpInfo: ({ player }) => ({ hangUpInfo: hangUpInfo(player) }),

  GetHangUpRewards({ player }) {
    // `collectPot` throws if the last collection is too recent, so nothing is granted or counted
    // then. Fractions stay behind: of 2.6 units, 2 are granted and 0.6 wait in the pot.
    const clientReward = grant(player, collectPot(player));
    countProgress(player, TaskSubType.ReceiveHangUpRewardTimes);
    return { clientReward, hangUpInfo: hangUpInfo(player) };
  },

  DealOfflineHangUp({ player }) {
    const state = campaignState(player);
    const { stages, rewards } = state.absence;
    // Replaced before the grant, so that asking again returns 0 stages and no rewards.
    state.absence = { stages: 0, rewards: [] };
    return { sectionId: stages, clientReward: grant(player, rewards) };
  },

  Challenge({ player }) {
    openFight(player);
    return {};
  },

  DealBattleResult({ player }, { result, clickNum = 0, battleUuid, livesList }) {
    const state = campaignState(player);
    const isWon = result === Result.EBattleResultWin;
    // A win has to name the open fight, while a loss is accepted for whichever fight is open.
    // Otherwise the player just gets the current state.
    if (state.openFight === '' || (isWon && battleUuid !== state.openFight)) {
      return { challengeInfo: challengeInfo(player) };
    }
    // Counts the taps that the client reports, up to the number that is possible in one fight.
    countProgress(player, TaskSubType.HangUpSystemClickTimes, Math.min(clickNum, MAX_TAPS));
    if (wavesOf(state.sectionId).length === 1) countProgress(player, TaskSubType.HangUpBoss);
    state.reportedDt = player.now;
    state.openFight = '';
    // Has to precede `passWave`, which clears the lives when the stage is complete. Saved later,
    // old wounds would follow the heroes into the next stage.
    if (isWon) saveLives(player, livesList);
    else state.lives = {};
    // Read before `passWave` moves the player on, since the broadcast names the chapter that was
    // left.
    const chapter = chapterOf(state.sectionId);
    const clientReward = isWon ? grant(player, passWave(player)) : undefined;
    if (chapter !== chapterOf(state.sectionId)) broadcast(player, BROADCAST.ChapterFinished, chapter);
    openFight(player);
    return { clientReward, challengeInfo: challengeInfo(player) };
  },

  UseTurret({ player }, { code = 0 }) {
    const cost = HangUpTurretLO.get(code)?.cost;
    if (!cost) throw new RequestError(ErrorCode.NotUsable);
    const clientCost = pay(player, cost.triples);
    const state = campaignState(player);
    const isBurning = state.turret.code === code && state.turret.endDt > player.now;
    // The same torch is prolonged: with 20 minutes left, it burns for 80 from now. A different or
    // burnt-out one starts afresh for 60, and what was left of another torch is lost.
    state.turret = { code, endDt: (isBurning ? state.turret.endDt : player.now) + TORCH_DURATION };
    return { clientCost, challengeInfo: challengeInfo(player) };
  },

  ClickWeChatHangUpLink({ player, world }, { playerId }) {
    const friend = world.findPlayer(playerId);
    if (friend.isRobot) throw new RequestError(ErrorCode.NoSuchPlayer);
    // The sender is the helper, and the pot that gains time is the friend's.
    addHelper(friend, player);
    return {};
  },
});
