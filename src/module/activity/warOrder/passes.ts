import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getHonorLevelPoints, getHonorLevels, getTotalPoints } from '#rules/activities/honor';
import {
  countLevelsForSale,
  getStageLevels,
  hasClaimableReward,
  type PassCode,
  type PassLevel,
  PassOffer,
  type PassState,
  priceOfLevels,
  type StagePassRow,
  stageRowOf,
  type TaskPassRow,
} from '#rules/activities/passes';
import type { Offer } from '../../common/offer/Offer';
import type { GoodsId } from '../../common/offer/PriceList';
import { ActivityModule } from '../common/ActivityModule';
import { entryOffer } from '../offer/entryOffer';

/** A pass with the player's progress. */
interface Pass {
  readonly goods: GoodsId;
  readonly levels: readonly PassLevel[];
  readonly state: PassState;
}

/** Returns the config of the player's daily task pass, which exists in several variants. */
export function getTaskPassConfig(): TaskPassRow | undefined {
  const { orderCode } = ActivityModule.Ins.getData(Code.ExperienceWarOrder) ?? {};
  return ActivityModule.Ins.getInfo(Code.ExperienceWarOrder)?.config?.[(orderCode || 1) - 1];
}

/**
 * Returns the time at which a variant of the daily task pass ends for the player, in epoch seconds, or 0 if the pass
 * hasn't begun. The default is the first variant, which ends together with the whole pass.
 */
export function getTaskPassEnd(row = ActivityModule.Ins.getInfo(Code.ExperienceWarOrder)?.config?.[0]): number {
  const { triggerDt = 0 } = ActivityModule.Ins.getData(Code.ExperienceWarOrder) ?? {};
  return triggerDt && row ? triggerDt + Number(row[2]) : 0;
}

/** Returns the config of the stage pass for the player's current run. */
export function getStagePassConfig(): StagePassRow | undefined {
  const config = ActivityModule.Ins.getInfo(Code.HangUpSystemWarOrder)?.config;
  return config && stageRowOf(config, ActivityModule.Ins.getData(Code.HangUpSystemWarOrder));
}

/** Reads the goods id and the levels of each pass from its config. */
const passReaders: Readonly<Record<PassCode, () => Omit<Pass, 'state'> | undefined>> = {
  [Code.ExperienceWarOrder]() {
    const row = getTaskPassConfig();
    return row && { goods: row[0], levels: row[4] };
  },
  [Code.HangUpSystemWarOrder]() {
    const [goods, levels] = getStagePassConfig() ?? [];
    const { orderCode: start = 0 } = ActivityModule.Ins.getData(Code.HangUpSystemWarOrder) ?? {};
    return goods && levels ? { goods, levels: getStageLevels(levels, start) } : undefined;
  },
  [Code.HonorOrder]() {
    const [goods, chest] = ActivityModule.Ins.getInfo(Code.HonorOrder)?.config ?? [];
    return goods && chest ? { goods, levels: getHonorLevels(chest) } : undefined;
  },
};

export function passOf(code: PassCode): Pass | undefined {
  const state = ActivityModule.Ins.getData(code);
  const pass = state && passReaders[code]();
  return pass && { ...pass, state };
}

export function hasPassReward(code: PassCode): boolean {
  const pass = passOf(code);
  return pass !== undefined && hasClaimableReward(pass.levels, pass.state);
}

/** Returns the offer that unlocks the paid rewards. */
export function createPaidSideOffer(code: PassCode): Offer | undefined {
  const pass = passOf(code);
  return (
    pass &&
    entryOffer(code, { key: PassOffer.PaidSide, goods: pass.goods, rewards: [], done: Number(pass.state.isPurchase) })
  );
}

/** Returns the offer to buy further levels, or undefined if the player has reached the last level. */
export function createLevelOffer(): Offer | undefined {
  const data = ActivityModule.Ins.getData(Code.ExperienceWarOrder);
  const row = getTaskPassConfig();
  if (!data || !row) return undefined;
  const remainingLevels = countLevelsForSale(row, data.level);
  const { bought = 0 } = data.extra ?? {};
  if (remainingLevels === 0) return undefined;
  const offer = entryOffer(Code.ExperienceWarOrder, {
    key: PassOffer.Levels,
    costs: (count) => priceOfLevels(row, data.level, count),
    rewards: [],
    max: bought + remainingLevels,
    done: bought,
  });
  return { ...offer, getCurrent: createLevelOffer };
}

/** Returns the points earned in the current run, without those of bought levels. */
export function countTaskPassPoints(): number {
  const { level = 0, extra } = ActivityModule.Ins.getData(Code.ExperienceWarOrder) ?? {};
  const { exp = 0, bought = 0 } = extra ?? {};
  return exp + (level - bought) * (getTaskPassConfig()?.[1] ?? 0);
}

export function countHonorPassPoints(): number {
  const { level = 0, exp = 0 } = ActivityModule.Ins.getData(Code.HonorOrder) ?? {};
  const [, chest] = ActivityModule.Ins.getInfo(Code.HonorOrder)?.config ?? [];
  return chest ? getTotalPoints(level, exp, getHonorLevelPoints(chest)) : 0;
}
