import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import type { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import {
  claimableRewards,
  claimsAfterClaiming,
  lastLevel,
  levelsForSale,
  type PassClaim,
  type PassCode,
  type PassLevel,
  PassOffer,
  type PassState,
  priceOfLevels,
  stageLevels,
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
  readonly isFirst: boolean;
}

/** Codes of the passes that the player has had. */
const knownPasses = playerState('passes', () => ({ codes: [] as PassCode[] }));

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
      const rewards = claimableRewards(levels(run.state), passState, Number(level));
      if (!rewards.length) throw new RequestError(ActivityError.NotReached);
      run.state.targeted = claimsAfterClaiming(levels(run.state), passState, Number(level));
      return rewards;
    },
    offers: (player, { state }) => [
      {
        key: PassOffer.PaidSide,
        goods: goodsId(state),
        rewards: [],
        most: 1,
        sold: () => {
          state.isPurchase = true;
        },
      },
      ...(offers?.(player, state) ?? []),
    ],
    settle: (player, run) => claimableRewards(levels(run.state), stateOf(player, run)),
  });
}

/** Returns a function that reads a player's points of one kind. Used by passes whose levels are reached with points. */
export const pointsReader =
  (kind: Exp) =>
  (player: Player): number =>
    expOf(player)[kind] ?? 0;

const practicePass = () => rowsOf(Code.ExperienceWarOrder)[0];
const practicePoints = pointsReader(Exp.EExpTypeExperienceWarOrder);
const practiceLevel = (player: Player, { start, bought }: PassRun): number =>
  Math.min(lastLevel(practicePass()[4]), Math.floor((practicePoints(player) - start) / practicePass()[1]) + bought);

registerPass(Code.ExperienceWarOrder, {
  goodsId: () => practicePass()[0],
  currentProgress: practicePoints,
  levels: () => practicePass()[4],
  reachedLevel: practiceLevel,
  dataOf: (player, { endDt, state }, passState) => ({
    ...passState,
    orderCode: 1,
    triggerDt: endDt - practicePass()[2],
    extra: { exp: (practicePoints(player) - state.start) % practicePass()[1], bought: state.bought },
  }),
  /** Sells levels to owners of the pass. */
  offers: (player, state) => {
    const level = practiceLevel(player, state);
    const maxLevels = state.bought + levelsForSale(practicePass(), level);
    const costs = (num: number) => priceOfLevels(practicePass(), level, num);
    const onSold = (_player: Player, num: number) => {
      state.bought += num;
    };
    return state.isPurchase ? [{ key: PassOffer.Levels, costs, rewards: [], most: maxLevels, sold: onSold }] : [];
  },
});

const stagePassRow = (run: Partial<PassRun>) => stageRowOf(rowsOf(Code.HangUpSystemWarOrder), run);
const stagesPassed = (player: Player): number => campaignState(player).sectionId - 1;

registerPass(Code.HangUpSystemWarOrder, {
  /** The pass isn't offered near the end of the campaign, where too few bosses are left. */
  isFor(player) {
    const [, levels] = stagePassRow({ isFirst: false });
    return stageLevels(levels, stagesPassed(player)).length === levels.length;
  },
  goodsId: (state) => stagePassRow(state)[0],
  currentProgress: stagesPassed,
  levels: (state) => stageLevels(stagePassRow(state)[1], state.start),
  reachedLevel: stagesPassed,
  dataOf: (_player, { state }, passState) => ({ ...passState, orderCode: state.start, isFirst: state.isFirst }),
});
