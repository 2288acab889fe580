import { HangUpCreepLO, HangUpLO } from '#config/tables/stage';
import type { Dictionary } from '#extension/collection/Dictionary';
import { Json } from '#extension/collection/Json';
import {
  EBattleResult_Battle_Enum as Result,
  SBattleInfoP_Battle_S2C,
  EBattleType_Battle_Enum as Type,
} from '#proxy/BattleProto';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import * as HangUpSystemProto from '#proxy/HangUpSystemProto';
import { fightersOf, foes, teamOf } from '../battle/teams';
import { feature } from '../Feature';
import { startingHangUpLimit } from '../newPlayer';
import type { Player } from '../Player';
import { statePart } from '../State';
import { grant, type Reward, type Triple, times } from '../trade';

const { EEntityTypeItem, EEntityTypeHero } = EEntityType_Common_Enum;

/** The row of a stage tells what so many seconds pay. */
export const IDLE_STEP = 5;
/** Nobody is paid for being away. In seconds. */
const LONGEST_FIGHT = 90;

const progress = statePart('hangUp', (player) => ({
  sectionId: player.origin.stage,
  /** All stages before this one have paid. */
  paidStage: player.origin.stage,
  round: 1,
  collectedDt: player.now,
  limit: startingHangUpLimit,
  /** Numbers the fights. */
  lastFight: 0,
  /** The fight whose result counts, '' when there is none. */
  openFight: '',
  /** When it began. */
  openedDt: player.now,
  /** Who fights in it, by entity id. */
  fighters: {} as Record<number, string>,
  /** What each hero has left from the last wave: whoever comes into the formation meanwhile is fresh. */
  lives: {} as Record<string, number>,
}));

export function campaign(player: Player) {
  const { sectionId, round, collectedDt, limit } = progress(player);
  return {
    hangUpInfo: { hangUpLGDt: collectedDt, hangUpLimit: limit },
    challengeInfo: { sectionId, round },
  };
}

/** Leads a player who hasn't come that far to a stage. */
export function advance(player: Player, stage: number): void {
  const { sectionId } = progress(player);
  const goal = Math.min(stage, HangUpLO.store.length);
  if (goal > sectionId) Object.assign(progress(player), { sectionId: goal, round: 1, openFight: '', lives: {} });
}

/**
 * Stages may pay more than they did when the player passed them, and who lacks what heroes are raised with never wins again.
 * Money and experience are left out: every stage has always paid them.
 */
export function payArrears(player: Player): void {
  const state = progress(player);
  for (; state.paidStage < state.sectionId; state.paidStage++) {
    const rewards = rewardsOf(state.paidStage);
    grant(
      player,
      rewards.filter(([type]) => type === EEntityTypeItem || type === EEntityTypeHero),
    );
  }
}

/** The stages that the campaign passed while the player was away. */
export const offlineProgress = (_player: Player) => ({ sectionId: 0 });

feature(HangUpSystemProto, {
  GetHangUpSystemInfo: ({ player }) => campaign(player),
  DealOfflineHangUp: ({ player }) => offlineProgress(player),

  Challenge({ player }) {
    openFight(player);
    return {};
  },

  DealBattleResult({ player }, { result, battleUuid, livesList }) {
    const state = progress(player);
    const isWon = result === Result.EBattleResultWin;
    if (state.openFight === '' || (isWon && battleUuid !== state.openFight)) return {};
    const clientReward = grant(player, earningsOf(player));
    if (isWon) goOn(player, livesList, clientReward);
    else state.lives = {};
    state.openFight = '';
    // The client sets the next fight up by the progress that it knows.
    player.tell(HangUpSystemProto.PushHangUpInfoP_HangUpSystem_S2C, { challengeInfo: campaign(player).challengeInfo });
    openFight(player);
    return { clientReward };
  },
});

const wavesOf = (stage: number): ArrayLike<number> => HangUpLO.get(stage)?.round ?? [];
const rewardsOf = (stage: number): readonly Triple[] => HangUpLO.get(stage)?.passRewards?.triples ?? [];

/** A lost fight pays as well: whoever stands before a wall gets over it by raising heroes. */
function earningsOf(player: Player): Triple[] {
  const { sectionId, openedDt } = progress(player);
  const steps = Math.round(Math.min(player.now - openedDt, LONGEST_FIGHT) / IDLE_STEP);
  return times(HangUpLO.get(sectionId)?.hangUpReward ?? [], steps);
}

/** Leads to the next wave, or to the next stage, and gives what the passed one pays. */
function goOn(player: Player, lives: Dictionary<number, number> | undefined, reward: Reward): void {
  const state = progress(player);
  if (state.round < wavesOf(state.sectionId).length) {
    state.round++;
    for (const [entityId, uuid] of Object.entries(state.fighters)) {
      state.lives[uuid] = lives?.getValue(Number(entityId)) ?? 0;
    }
    return;
  }
  const rewards = rewardsOf(state.sectionId);
  if (state.paidStage === state.sectionId) state.paidStage++;
  // Whoever has passed the last stage fights for it again.
  if (HangUpLO.get(state.sectionId + 1)) state.sectionId++;
  state.round = 1;
  state.lives = {};
  grant(player, rewards, reward);
}

/** Sends the fight against the present wave, again if it is open already. */
function openFight(player: Player): void {
  const state = progress(player);
  const wave = HangUpCreepLO.get(wavesOf(state.sectionId)[state.round - 1]);
  if (!wave) throw new Error(`Stage ${state.sectionId} has no wave ${state.round}`);
  const team = teamOf(player);
  state.fighters = fightersOf(player);
  for (const unit of team.entities) {
    const uuid = state.fighters[unit.entityId];
    unit.life = Math.min(unit.lifeMax, state.lives[uuid] ?? unit.lifeMax);
  }
  team.entities = team.entities.filter(({ life }) => life > 0);
  const creeps = [wave.creep1, wave.creep2, wave.creep3, wave.creep4, wave.creep5];
  if (!state.openFight) {
    state.openFight = `${player.id}-hangUp-${++state.lastFight}`;
    state.openedDt = player.now;
  }
  player.tell(SBattleInfoP_Battle_S2C, {
    uuid: state.openFight,
    battleType: Type.EBattleTypeHangUpSystem,
    teams: [team, foes(creeps.map((creep) => Json.parse(creep)).filter((place) => place !== undefined))],
  });
}
