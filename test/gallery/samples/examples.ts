import type { Letter } from '../examples/LettersPanel';
import type { Samples } from '../views';

const THEMES = ['中秋团圆礼', '首领战排名奖励', '版本更新公告', '欢迎来到骨头平原', '联盟会战结算'];
const TEXTS = ['新狗将“雷霆边牧”加入队伍，快来招募！', '亲爱的玩家：愿你的狗粮永远吃不完。'];
const rewardItem = (code: number, num: number) => ({ type: 3, code: 30000000 + code, num });

const createLetter = (_: unknown, i: number): Letter => ({
  theme: `8月 ${15 - (i % 14)}日  ${THEMES[i % THEMES.length]}`,
  text: TEXTS[i % TEXTS.length],
  daysLeft: i % 5 === 3 ? 0 : 6 - (i % 6),
  rewards: [
    [rewardItem(118, 300), rewardItem(171, 10), rewardItem(101, 50000)],
    [rewardItem(110, 1), rewardItem(118, 120)],
    [],
    [],
    [],
  ][i % 5],
  isRead: i % 5 > 2,
});

export default {
  LettersPanel: () => Array.from({ length: 1000 }, createLetter),
  LetterPanel: {
    theme: '联盟嘉奖',
    from: '来自：奔跑的柯基',
    text: '各位狗将：\n　　昨夜的联盟大战打得漂亮！首领被我们追着跑了三条街，特此送上骨头与钻石，请查收。\n　　今晚八点，城堡门口集合，不见不散！',
  },
} satisfies Samples;
