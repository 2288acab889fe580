import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { pick } from '#sandbox/common/pick';
import { isOnline } from '#sandbox/common/presence';
import { eachSecond } from '#sandbox/core/moments';
import { madeIds } from '#sandbox/core/origins';
import type { World } from '#sandbox/core/World';
import { WORLD } from './channels';
import { say } from './say';

const SAYINGS = [
  '有人一起打首领吗？我带骨头！',
  '沙发自己裂开的，我作证！',
  '谁家在煮骨头汤？香到我这儿了',
  '各位晚安，我明早还要巡逻…',
  '终于抽到橙色狗将了/005',
  '今天的猫怎么比昨天的还凶',
  '吸尘器真的可以打败吗？求攻略',
  '我家元帅睡着了，先别告诉他',
  '刚刚被洗澡水打败了/012',
  '毛线团攒够了，该给谁升星呢？',
  '新来的元帅们好呀！有问题尽管问',
  '把牛排留到后面再用，血的教训',
  '火把点起来，挂机快好多',
  '玩具机给了我一只小黄鸭/001',
  '邮差今天没来，大家都没精神',
  '谁见过我的拖鞋？左边那只',
  '装备先强化前排，后排躲远点就行',
  '又过了一关！这一关卡了我两天',
  '有人想加好友吗？每天互送饼干',
  '下雨天，适合趴着看小狗打架',
  '别忘了领碗里的收益，满了就白攒了',
  '我把作业吃了，味道一般',
  '暴击！暴击！又是暴击！/020',
  '听说将军城堡里有一张超大的狗窝',
] as const;

/** What somebody answers who was told something with these words in it; the last ones fit everything. */
const ANSWERS: readonly (readonly [asked: RegExp, answers: readonly string[]])[] = [
  [/你好|在吗|哈喽|嗨|早|hi|hello/i, ['你好呀/001', '在呢在呢！刚啃完骨头', '汪！你也好']],
  [/好友|加我|饼干/, ['好呀，加我吧，每天互送饼干', '加上啦，以后一起玩']],
  [/怎么|攻略|过不去|打不过|求助/, ['先把前排的装备升一升，很管用', '试试换阵，奶妈放后排', '点火把再打，快很多']],
  [/谢|感谢/, ['不客气/003', '小事小事，下次请我吃骨头']],
  [/再见|拜|晚安/, ['回头见！', '晚安，梦里也有骨头']],
  [/[?？]$/, ['这个我也不太清楚，问问世界频道？', '嗯…让我闻一闻再告诉你']],
  [/^/, ['哈哈哈，说得对/004', '汪汪！', '等我一下，有猫！', '我也这么觉得']],
];

export const answerTo = (asked: string): string => pick(ANSWERS.find(([words]) => words.test(asked))![1]);

/** Seconds between two sayings, and how long made players leave a real one the word. */
const EVERY = 60;
const MANNERS = 300;

/** When somebody may say something again. */
const silence = new WeakMap<World, number>();
export const keepStill = (world: World, seconds = MANNERS): void => void silence.set(world, world.now + seconds);

eachSecond((world) => {
  if (world.now < (silence.get(world) ?? 0) || world.onlinePlayers.length === 0) return;
  keepStill(world, EVERY);
  const speaker = pick(madeIds.map((id) => world.findPlayer(id)).filter(isOnline));
  const players = world.onlinePlayers;
  say(speaker, Channel.EChatChannelTypeWorld, { key: WORLD, players }, pick(SAYINGS));
});
