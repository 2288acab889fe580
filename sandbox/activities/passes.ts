/*
 * Registers two passes, one with levels reached by points and one with levels reached by campaign
 * stages. registerPass turns the rules of a pass into an activity, and createPassRun stores the
 * player's progress at the start of each run. The reached level isn't stored: it is calculated
 * from current progress whenever data, claims or final rewards are needed. Buying the paid side
 * only sets a flag in the run, which the reward rules then take into account.
 */
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import type { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import {
  countLevelsForSale,
  getClaimablePassRewards,
  getClaimsAfterClaiming,
  getLastLevel,
  getStageLevels,
  type PassClaim,
  type PassCode,
  type PassLevel,
  PassOffer,
  type PassState,
  priceOfLevels,
  stageRowOf,
} from '#rules/activities/passes';
import type { DataOf } from '#rules/activities/types';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import { ActivityError } from '#sandbox/errors/activity';
import type { ActivityOffer } from '#sandbox/features/activity/offers';
import { type PlayerRun, registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { expOf } from '#sandbox/features/player/toPlayerInfo';

interface PassRun {
  isPurchase: boolean;
  targeted: PassClaim[];
  /** Player's progress when the run began. */
  readonly start: number;
  /** Number of levels that the player has bought. */
  bought: number;
  /**
   * Fixed when the run is created. The stage pass uses it to choose its table row, so the product
   * and the levels stay the same during a run.
   */
  readonly isFirst: boolean;
}

/** Codes of the passes that the player has had. */
const knownPasses = playerState('passes', () => ({ codes: [] as PassCode[] }));

/**
 * Also records the pass as known, so a second call for the same player and pass gives isFirst =
 * false. Call it only to begin a run.
 */
function createPassRun(player: Player, code: PassCode, start: number): PassRun {
  const { codes } = knownPasses(player);
  const isFirst = !codes.includes(code);
  if (isFirst) codes.push(code);
  return { isPurchase: false, targeted: [], start, bought: 0, isFirst };
}

/** Rules of one pass: its levels, and how a player reaches them. */
interface PassRules<C extends PassCode> {
  isFor?(player: Player): boolean;
  goodsId(state: PassRun): number;
  currentProgress(player: Player): number;
  levels(state: PassRun): readonly PassLevel[];
  reachedLevel(player: Player, state: PassRun): number;
  dataOf(player: Player, run: PlayerRun<PassRun>, state: PassState): DataOf<C>;
  readonly offers?: (player: Player, state: PassRun) => readonly ActivityOffer[];
  readonly mail?: Mail;
}

export function registerPass<C extends PassCode>(
  code: C,
  { isFor, goodsId, currentProgress, levels, reachedLevel, dataOf, offers, mail }: PassRules<C>,
): void {
  // Built anew for each request, so that the level includes progress made since the last one.
  const stateOf = (player: Player, { state }: PlayerRun<PassRun>): PassState => ({
    level: reachedLevel(player, state),
    isPurchase: state.isPurchase,
    targeted: state.targeted,
  });
  registerActivity<C, PassRun>({
    code,
    mail,
    isFor,
    state: (player) => createPassRun(player, code, currentProgress(player)),
    dataOf: (player, run) => dataOf(player, run, stateOf(player, run)),
    claim(player, run, { level }) {
      const passState = stateOf(player, run);
      const rewards = getClaimablePassRewards(levels(run.state), passState, Number(level));
      // Also stops a repeated claim: after the first one, targeted covers the rewards, and none
      // are left for the same level.
      if (!rewards.length) throw new RequestError(ActivityError.NotReached);
      run.state.targeted = getClaimsAfterClaiming(levels(run.state), passState, Number(level));
      return rewards;
    },
    offers: (player, { state }) => [
      {
        key: PassOffer.PaidSide,
        goods: goodsId(state),
        rewards: [],
        most: 1,
        // Gives nothing directly. The paid rewards of levels that were already reached become
        // claimable through the changed flag.
        sold: () => {
          state.isPurchase = true;
        },
      },
      ...(offers?.(player, state) ?? []),
    ],
    // No level is given here, so this covers the open rewards of all reached levels.
    settle: (player, run) => getClaimablePassRewards(levels(run.state), stateOf(player, run)),
  });
}

/** Returns a function that reads a player's points of one kind. Used by passes whose levels are reached with points. */
export const createPointsReader =
  (kind: Exp) =>
  (player: Player): number =>
    expOf(player)[kind] ?? 0;

/**
 * A function and not a constant, so that the table is read when it is needed and not while this
 * module loads. The row holds the product at index 0, the points per level at 1 and the levels at
 * 4.
 */
const getPracticePass = () => rowsOf(Code.ExperienceWarOrder)[0];
const readPracticePoints = createPointsReader(Exp.EExpTypeExperienceWarOrder);
/**
 * Only points gained since the start of the run count. With 100 points per level, a start of 500,
 * 750 points now and one bought level, the result is floor(250 / 100) + 1 = 3. The last level is
 * the upper limit.
 */
const getPracticeLevel = (player: Player, { start, bought }: PassRun): number =>
  Math.min(
    getLastLevel(getPracticePass()[4]),
    Math.floor((readPracticePoints(player) - start) / getPracticePass()[1]) + bought,
  );

registerPass(Code.ExperienceWarOrder, {
  goodsId: () => getPracticePass()[0],
  currentProgress: readPracticePoints,
  levels: () => getPracticePass()[4],
  reachedLevel: getPracticeLevel,
  dataOf: (player, { endDt, state }, passState) => ({
    ...passState,
    orderCode: 1,
    triggerDt: endDt - getPracticePass()[2],
    extra: { exp: (readPracticePoints(player) - state.start) % getPracticePass()[1], bought: state.bought },
  }),
  /** Sells levels to owners of the pass. */
  offers: (player, state) => {
    const level = getPracticeLevel(player, state);
    // The limit covers the whole run, so it includes the levels already bought. With 3 bought and
    // 10 still for sale, it is 13.
    const maxPurchasedLevels = state.bought + countLevelsForSale(getPracticePass(), level);
    const costs = (num: number) => priceOfLevels(getPracticePass(), level, num);
    const onSold = (_player: Player, num: number) => {
      state.bought += num;
    };
    // Before the paid side is bought, no levels are for sale.
    return state.isPurchase
      ? [{ key: PassOffer.Levels, costs, rewards: [], most: maxPurchasedLevels, sold: onSold }]
      : [];
  },
});

const getStagePassRow = (run: Partial<PassRun>) => stageRowOf(rowsOf(Code.HangUpSystemWarOrder), run);
const countPassedStages = (player: Player): number => campaignState(player).sectionId - 1;

registerPass(Code.HangUpSystemWarOrder, {
  /** Whether the campaign has enough bosses left for all levels of the pass. */
  isFor(player) {
    // This check gets only the player and no run, so it uses the row of a repeated pass. If the
    // campaign ends too early, getStageLevels returns fewer levels than the row has, and the pass
    // isn't offered.
    const [, levels] = getStagePassRow({ isFirst: false });
    return getStageLevels(levels, countPassedStages(player)).length === levels.length;
  },
  goodsId: (state) => getStagePassRow(state)[0],
  currentProgress: countPassedStages,
  // The levels are laid out from the stage count at the start of the run. Using current progress
  // instead would move them with each stage that the player passes.
  levels: (state) => getStageLevels(getStagePassRow(state)[1], state.start),
  reachedLevel: countPassedStages,
  dataOf: (_player, { state }, passState) => ({ ...passState, orderCode: state.start, isFirst: state.isFirst }),
});
