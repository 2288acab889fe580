/*
 * Runs the live stream shop with fixed goods and a canned event feed. The proxy's request method
 * is replaced before the activity starts, so a request for the details gets the sample events as a
 * JSON string.
 */
import { ActivityProxy } from '#module/activity/common/ActivityProxy';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { goodsKeyOf, type LiveStreamEvents } from '#rules/activities/liveStream';
import { runActivity } from '../activities';
import type { Samples } from '../views';

/**
 * Used both in the key of the bought goods and in the activity data, so that the two refer to the
 * same roll.
 */
const SHOP_ROLL = 1;

const SAMPLE_EVENTS: LiveStreamEvents = {
  now: 100,
  records: [
    { time: 99, player: 1001, name: '老斗船长', goods: [3, 30000101, 60] },
    { time: 99, player: 1002, name: '可可不吃糖', gift: 'hj' },
  ],
  baseInfos: ['retriever_guard', 'husky_page', 'husky_wrecker', 'poodle_rose', 'shiba_ninja'].map((dog) => ({
    avatar: `avatar/${dog}`,
  })),
};

const runLiveStream = () => {
  // Takes the callback from the first place of the second argument and calls it at once, before
  // the request returns.
  const GetCommonDetailInfoRequest = (_: object, [onResponse]: [(answer: { info: string }) => void]) =>
    onResponse({ info: JSON.stringify(SAMPLE_EVENTS) });
  Object.assign(ActivityProxy.Ins, { GetCommonDetailInfoRequest });
  const goods = [16, 3, 7, 17, 15, 10, 20, 13];
  const targeted = [{ code: goodsKeyOf(SHOP_ROLL, goods[1]), times: 1 }];
  return runActivity(Code.LiveRefreshShop, { data: { roll: SHOP_ROLL, goods, refreshes: 0, targeted } });
};

export default {
  ActViewLiveStream: runLiveStream,
  ActViewLiveStreamPreview: runLiveStream,
} satisfies Samples;
