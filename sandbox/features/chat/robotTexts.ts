import { pickRandom } from '#sandbox/common/pickRandom';
import { worldState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';

/** Messages that robots write by themselves. They fit any time of the day. */
const CHAT_TEXTS = [
  '有人一起打首领吗？我带骨头！',
  '沙发自己裂开的，我作证！',
  '谁家在煮骨头汤？香到我这儿了',
  '先眯一会儿，晚上还要巡逻…',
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
  '骨头埋哪儿了？我自己也忘了',
  '隔壁的猫又在偷看我们聊天',
  '挂机一晚上，醒来碗都满了',
  '谁能告诉我，尾巴为什么追不上？',
  '听见门铃了，我先去叫两声',
  '战力涨了一点点，开心一整天',
  '升级升到爪子酸，歇会儿',
  '今天吃什么？反正不是猫粮',
];

/**
 * Answers of robots to messages that contain certain words. Used for private messages, and in the world channel if only
 * one real player is writing.
 */
const ANSWERS_BY_PATTERN: readonly (readonly [asked: RegExp, answers: readonly string[]])[] = [
  [/谢/, ['不客气/003', '小事小事，下次请我吃骨头']],
  [/晚安|先睡/, ['晚安，梦里也有骨头', '好梦！我再守一会儿夜']],
  [/再见|拜拜|下线|先下/, ['回头见！', '慢走，记得回来吃饭']],
  [/好友|加我|饼干/, ['好呀，加我吧，每天互送饼干', '发个申请，我马上点']],
  [/新人|新来|萌新|报到|刚来|刚玩/, ['欢迎欢迎！有问题尽管问', '欢迎！我当初也是小奶狗一只']],
  [
    /怎么|如何|攻略|过不去|打不过|求助|帮/,
    ['先把前排的装备升一升，很管用', '试试换阵，奶妈放后排', '点火把再打，快很多'],
  ],
  [
    /你好|[家位]好|[早晚午]上?[好安]|^早|早$|在吗|有人|哈喽|嗨|\b(hi|hello)\b/i,
    ['你好呀/001', '在呢在呢！刚啃完骨头', '汪！你也好'],
  ],
  [/[?？吗呢]$|什么|哪|谁/, ['这个我也不太清楚，我去打听打听', '嗯…让我闻一闻再告诉你']],
  [/^/, ['哈哈哈，说得对/004', '汪汪！', '等我一下，有猫！', '我也这么觉得', '哈哈，尾巴都摇起来了']],
];

export const chooseChatText = (world: World): string => chooseLeastRecent(world, CHAT_TEXTS);

export const chooseAnswer = (world: World, question: string): string =>
  chooseLeastRecent(world, ANSWERS_BY_PATTERN.find(([pattern]) => pattern.test(question))![1]);

/** Texts that robots have used, the latest last. */
const usedTexts = worldState('sayings', () => ({ texts: [] as readonly string[] }));

/** Chooses a text that no robot has used yet, or else the one whose last use is the longest ago. */
function chooseLeastRecent(world: World, texts: readonly string[]): string {
  const usedState = usedTexts(world);
  const unusedTexts = texts.filter((text) => !usedState.texts.includes(text));
  const text = unusedTexts.length > 0 ? pickRandom(unusedTexts) : usedState.texts.find((each) => texts.includes(each))!;
  usedState.texts = [...usedState.texts.filter((each) => each !== text), text];
  return text;
}
