import { toList } from '#extension/collection/List';
import { HangUpModule } from '#module/hangUp/HangUpModule';
import { createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';
import { sampleFight } from './battle';

const rewardItem = (code: number, num: number) => ({ type: 3, code: 30000000 + code, num });

/** `&stage=4` shows the rewards for another stage's boss. */
const bossVictoryData = (urlParams: URLSearchParams) => {
  createSampleHeroes();
  const battleVo = sampleFight('boss');
  return { sectionID: Number(urlParams.get('stage') ?? 24), round: 1, uuid: battleVo.uuid, battleVo };
};

/** `&passed=3` sets the number of stages passed while the player was away. */
const offlineRewardData = (urlParams: URLSearchParams) => {
  createSampleHeroes();
  HangUpModule.Ins.updateChallengeInfo({ sectionId: 3232, round: 1 });
  const items = toList([
    rewardItem(183, 1),
    rewardItem(166, 20),
    rewardItem(112, 30),
    rewardItem(104, 5),
    rewardItem(107, 965_000),
    rewardItem(116, 3),
  ]);
  return { s2c: { sectionId: Number(urlParams.get('passed') ?? 12), clientReward: { items } } };
};

export default {
  HangupBattleResultView: bossVictoryData,
  HangupSectionPassView: { tip: '恭喜通关第24关' },
  HangupBattleOfflineRewardView: offlineRewardData,
} satisfies Samples;
