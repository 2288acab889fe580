import { toList } from '#extension/collection/List';
import { HangUpModule } from '#module/hangUp/HangUpModule';
import { createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';
import { sampleFight } from './battle';

const item = (code: number, num: number) => ({ type: 3, code: 30000000 + code, num });

/** `&stage=4` shows the rewards for another stage's boss. */
const beatenBoss = (address: URLSearchParams) => {
  createSampleHeroes();
  const battleVo = sampleFight('boss');
  return { sectionID: Number(address.get('stage') ?? 24), round: 1, uuid: battleVo.uuid, battleVo };
};

/** `&passed=3` sets the number of stages passed while the player was away. */
const absence = (address: URLSearchParams) => {
  createSampleHeroes();
  HangUpModule.Ins.updateChallengeInfo({ sectionId: 3232, round: 1 });
  const items = toList([item(183, 1), item(166, 20), item(112, 30), item(104, 5), item(107, 965_000), item(116, 3)]);
  return { s2c: { sectionId: Number(address.get('passed') ?? 12), clientReward: { items } } };
};

export default {
  HangupBattleResultView: beatenBoss,
  HangupSectionPassView: { tip: '恭喜通关第24关' },
  HangupBattleOfflineRewardView: absence,
} satisfies Samples;
