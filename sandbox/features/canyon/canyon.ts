/*
 * Handles the requests of a canyon run: entering or sweeping, fighting wave after wave, choosing
 * talents, collecting rewards and buying entries. The run's status and the player's current action
 * decide which request is allowed, and a refused one throws a `RequestError`. A normal run goes
 * from `EnterInto` through pairs of `Challenge` and `DealBattleResult`, with talent choices in
 * between, until a loss or the last wave ends it. Successful requests answer with a fresh
 * `canyonInfo`.
 */
import { type CanyonAction, getLastSweptWave, WAVES_PER_TALENT } from '#config/challenges/canyon';
import { ItemLO } from '#config/tables/item';
import { PublicBuyCostLO, VipLO } from '#config/tables/vip';
import { SBattleInfoP_Battle_S2C } from '#proxy/BattleProto';
import * as CanyonProto from '#proxy/CanyonProto';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { type EntityTriple, grant, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { CanyonError } from '#sandbox/errors/canyon';
import { unpack } from '../bag';
import { vipOf } from '../player/vip';
import { changeModuleTeam } from '../teams/teams';
import { woundedHeroes } from './canyonHero';
import { lifeRatioOf, openFight, settleFight, type WonWave } from './fights';
import { canyonInfo, canyonState, getCanyonToday, getCurrentAction, passWave, rewardPreview } from './run';
import { endRun, hasPassedAll, startRun } from './runLifecycle';
import { chooseAllTalents, chooseTalent, offerTalents } from './talents';

const { CanyonStatusType_Canyon_Enum: Status, CanyonRewardType_Canyon_Enum: RewardType } = CanyonProto;

/** Error codes for refused requests, by the reason: the canyon is closed, all waves are won, or no entry is left. */
const ERRORS_BY_ACTION: Partial<Record<CanyonAction, number>> = {
  rest: CanyonError.Closed,
  done: CanyonError.AllPassed,
  buy: CanyonError.NoEntry,
};

/**
 * Throws unless the player's current action is one of those given. Actions without an entry in
 * `ERRORS_BY_ACTION` give `NotNow`, for example a second sweep right after the first.
 */
function requireAction(player: Player, ...actions: readonly CanyonAction[]): void {
  const action = getCurrentAction(player);
  if (!actions.includes(action)) throw new RequestError(ERRORS_BY_ACTION[action] ?? CanyonError.NotNow);
}

handleRequests(CanyonProto, {
  GetCanyonInfo: ({ player }) => ({ canyonInfo: canyonInfo(player) }),

  Sweep({ player }) {
    requireAction(player, 'sweep');
    const target = getLastSweptWave(getCanyonToday(player).passed);
    startRun(player);
    // Read after `startRun`, so that the talents are owed to the new run and not to the one
    // before.
    const { run } = canyonState(player);
    // Calls `passWave` once for each swept wave, in order, without a fight.
    const won = Array.from({ length: target }, () => passWave(player));
    // Incomplete groups earn nothing: 7 waves at three for a talent give 2. With none owed, the
    // status stays as `startRun` left it.
    run.owed = Math.floor(target / WAVES_PER_TALENT);
    if (run.owed > 0) run.status = Status.SweepTalents;
    // Swept rewards are granted at once, whereas those of fought waves wait in the run until they
    // are collected or the run ends.
    const clientReward = grant(
      player,
      won.flatMap(({ rewards, specialRewards }) => [...rewards, ...specialRewards]),
    );
    return { canyonInfo: canyonInfo(player), clientReward };
  },

  DealSweepBuff({ player }) {
    const { status, offer } = canyonState(player).run;
    // Makes an offer just when none is open, so repeating the request can't draw other talents.
    if (status === Status.SweepTalents && !offer.ids.length) offerTalents(player);
    return { canyonInfo: canyonInfo(player) };
  },

  ChooseBuff({ player }, { id = 0 }) {
    // An empty offer contains no id, so this also refuses a choice when nothing is on offer.
    if (!canyonState(player).run.offer.ids.includes(id)) throw new RequestError(CanyonError.NoSuchTalent);
    chooseTalent(player, id);
    return { canyonInfo: canyonInfo(player) };
  },

  ChooseBuffByOneKey({ player }) {
    if (!canyonState(player).run.owed) throw new RequestError(CanyonError.NoSuchTalent);
    // Settles all owed choices in one go, and tells the client which talents were picked.
    const buffs = chooseAllTalents(player).map((id) => ({ id }));
    return { canyonInfo: canyonInfo(player), buffs };
  },

  EnterInto({ player }, { slots = [] }) {
    requireAction(player, 'lineUp', 'fight');
    const { run } = canyonState(player);
    // Checked before the team is changed, because the open fight belongs to the team that started
    // it.
    if (run.status === Status.Fight) throw new RequestError(CanyonError.FightOpen);
    changeModuleTeam(player, Module.Canyon, slots);
    // A ratio of 0 means that the hero has fallen in this run. Wounded heroes above 0 may still
    // enter.
    if (Array.from(slots).some(({ uuid = '' }) => lifeRatioOf(player, uuid) === 0))
      throw new RequestError(CanyonError.Fallen);
    // Entering between two fights keeps the run and just changes the team; a new run starts only
    // if the last one is over.
    if (run.status === Status.Over) startRun(player);
    // Looks the run up again, because `run` was read before `startRun`.
    if (canyonState(player).run.status === Status.LineUp) canyonState(player).run.status = Status.NextFight;
    return { canyonInfo: canyonInfo(player) };
  },

  Challenge({ player }) {
    requireAction(player, 'fight');
    // The action can be 'fight' while a talent choice is still open, so the status needs its own
    // check.
    if (canyonState(player).run.status === Status.Talent) throw new RequestError(CanyonError.NotNow);
    // If a fight is already open, the same one is sent again, with the same result.
    player.push(SBattleInfoP_Battle_S2C, openFight(player));
    return { canyonInfo: canyonInfo(player) };
  },

  /**
   * Settles the open fight. If an earlier request has already settled it, returns the current state without any other
   * effect.
   */
  DealBattleResult({ player }) {
    if (!canyonState(player).run.fight.uuid) return { canyonInfo: canyonInfo(player) };
    const won = settleFight(player);
    const heros = woundedHeroes(player);
    // Winning the last wave ends the run just as a loss does.
    const isOver = !won || hasPassedAll(player);
    // `endRun` hands over what the player hasn't collected yet. While the run goes on, nothing is
    // granted here.
    const clientReward = isOver ? grant(player, endRun(player)) : undefined;
    return { canyonInfo: canyonInfo(player), lastestReward: won && toWaveReward(won), clientReward, heros };
  },

  /** If the rewards contain relic boxes, these boxes are opened immediately. */
  ReceiveRewards({ player }, { type }) {
    const { run } = canyonState(player);
    const isSpecial = type === RewardType.Special;
    // Taken out of the run before the list is emptied below, so a second request finds nothing to
    // grant.
    const uncollectedRewards = isSpecial ? run.specialRewards.flatMap((box) => openBox(player, box)) : run.rewards;
    run[isSpecial ? 'specialRewards' : 'rewards'] = [];
    return { canyonInfo: canyonInfo(player), clientReward: grant(player, uncollectedRewards) };
  },

  BuyCount({ player }) {
    // Entries can't be hoarded: buying is possible only when the lack of an entry is what stops
    // the player.
    requireAction(player, 'buy');
    const state = getCanyonToday(player);
    // A VIP level without a row allows no purchases.
    const limit = VipLO.get(vipOf(player).vipLevel)?.canyonBuyTimes ?? 0;
    if (state.bought >= limit) throw new RequestError(CanyonError.NoPurchase);
    const price = PublicBuyCostLO.store.find((row) => row.type === Module.Canyon)?.costs;
    const clientCost = pay(player, price?.triples ?? []);
    state.bought++;
    // `bought` counts towards the limit, while `entries` is what the next run uses up.
    state.entries++;
    return { canyonInfo: canyonInfo(player), clientCost };
  },
});

const toWaveReward = ({ rewards, specialRewards, stageId }: WonWave) => ({
  rewards: rewardPreview(rewards),
  specialRewards: rewardPreview(specialRewards),
  stageId,
});

/**
 * Replaces a box with the content of all `num` boxes. A reward that isn't a known item is passed
 * on unchanged.
 */
function openBox(player: Player, [type, code, num]: EntityTriple): readonly EntityTriple[] {
  const box = type === Entity.EEntityTypeItem ? ItemLO.get(code) : undefined;
  return box ? unpack(player, box, num) : [[type, code, num]];
}
