import { toList } from '#extension/collection/List';
import { HangUpModule } from '#module/hangUp/HangUpModule';
import { createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';
import { createSampleFight } from './battle';

const createRewardItem = (code: number, num: number) => ({ type: 3, code: 30000000 + code, num });

/** Creates the data of a victory over a stage's boss. `&stage=4` selects the stage. */
const createBossVictory = (urlParams: URLSearchParams) => {
  createSampleHeroes();
  const battleVo = createSampleFight('boss');
  return { sectionID: Number(urlParams.get('stage') ?? 24), round: 1, uuid: battleVo.uuid, battleVo };
};

/**
 * Creates the rewards for the time in which the player was away. `&passed=3` sets the number of stages passed during
 * this time.
 */
const createOfflineReward = (urlParams: URLSearchParams) => {
  createSampleHeroes();
  HangUpModule.Ins.updateChallengeInfo({ sectionId: 3232, round: 1 });
  const items = toList([
    createRewardItem(183, 1),
    createRewardItem(166, 20),
    createRewardItem(112, 30),
    createRewardItem(104, 5),
    createRewardItem(107, 965_000),
    createRewardItem(116, 3),
  ]);
  return { s2c: { sectionId: Number(urlParams.get('passed') ?? 12), clientReward: { items } } };
};

export default {
  HangupBattleResultView: createBossVictory,
  HangupSectionPassView: { tip: '恭喜通关第24关' },
  HangupBattleOfflineRewardView: createOfflineReward,
} satisfies Samples;
