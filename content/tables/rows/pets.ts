import { tableRows } from '#config/AssetWriter';
import { FriendPetInteractLO, FriendPetRecordLO, FriendPetWorkEndLO } from '#config/tables/friend';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import {
  FriendPetRecordType_Friend_Enum as Kind,
  FriendPetWorkEndReason_Friend_Enum as Reason,
  FriendPetIdentity_Friend_Enum as Role,
} from '#proxy/FriendProto';
import { food, item } from '../items';

interface Interaction {
  readonly name: string;
  readonly img: string;
  /** Text that the player sees before choosing the interaction. */
  readonly choiceText: string;
  /** Text for the master after the interaction. */
  readonly master: string;
  /** Text for the pet after the interaction. */
  readonly pet: string;
  /** Text for all players after the interaction. {0} is the player who acted, and {1} is the other player. */
  readonly broadcastText: string;
}

/** Interactions that a master can choose for a pet. */
const MASTER_INTERACTIONS: readonly Interaction[] = [
  {
    name: '请吃蛋糕',
    img: 'cake',
    choiceText: '切一大块蛋糕给{pet}，看看奶油会沾到哪里',
    master: '你切了一大块蛋糕给{pet}，TA连胡子都舔干净了',
    pet: '{master}切了一大块蛋糕给你，奶油沾了一脸',
    broadcastText: '{0}切了一大块蛋糕给{1}，奶油沾了一脸',
  },
  {
    name: '挠挠肚皮',
    img: 'belly',
    choiceText: '{pet}揉面揉累了，挠挠TA的肚皮吧',
    master: '你挠了挠{pet}的肚皮，TA的后腿蹬个不停',
    pet: '{master}挠了挠你的肚皮，你的后腿自己蹬了起来',
    broadcastText: '{0}挠了挠{1}的肚皮，一条后腿蹬个不停',
  },
  {
    name: '扣厨师帽',
    img: 'hat',
    choiceText: '给{pet}换一顶大厨师帽，大得能盖住眼睛',
    master: '你给{pet}扣上大厨师帽，TA撞进了面粉堆',
    pet: '{master}给你扣上大厨师帽，你一头撞进了面粉堆',
    broadcastText: '{0}给{1}扣上大厨师帽，面粉堆里多了一个坑',
  },
  {
    name: '吹泡泡',
    img: 'bubble',
    choiceText: '洗碗水里有好多泡泡，叫{pet}来追吧',
    master: '你吹了一串泡泡，{pet}一个也没放过',
    pet: '{master}吹了一串泡泡，你一口一个，打了个泡泡嗝',
    broadcastText: '{0}吹了一串泡泡，{1}打了个泡泡嗝',
  },
];

/** Interactions that a pet can choose for its master. */
const PET_INTERACTIONS: readonly Interaction[] = [
  {
    name: '抹面粉',
    img: 'flour',
    choiceText: '{master}睡着了，鼻尖上正好缺一点面粉',
    master: '你睡着的时候，{pet}把面粉抹在了你的鼻尖上',
    pet: '你把面粉抹在了{master}的鼻尖上，TA打了个大喷嚏',
    broadcastText: '{0}把面粉抹在{1}的鼻尖上，换来一个大喷嚏',
  },
  {
    name: '藏拖鞋',
    img: 'slipper',
    choiceText: '把{master}的拖鞋藏进烤箱旁边的篮子里',
    master: '{pet}藏起了你的拖鞋，你光着脚找了一下午',
    pet: '你藏起了{master}的拖鞋，TA光着脚找了一下午',
    broadcastText: '{0}藏起了{1}的拖鞋，有人光着脚找了一下午',
  },
  {
    name: '烤爱心饼干',
    img: 'heart',
    choiceText: '给{master}烤一块爱心饼干，耳朵形状的那种',
    master: '{pet}给你烤了一块爱心饼干，已经咬掉了一角',
    pet: '你给{master}烤了一块爱心饼干，先帮TA尝了一口',
    broadcastText: '{0}给{1}烤了一块爱心饼干，还先帮忙尝了一口',
  },
  {
    name: '装睡',
    img: 'nap',
    choiceText: '一听见{master}的脚步声，就倒在面团上打呼噜',
    master: '{pet}在面团上打呼噜，你给TA盖上了小毯子',
    pet: '你在面团上打呼噜，{master}给你盖上了小毯子',
    broadcastText: '{0}在面团上装睡，{1}给盖上了小毯子',
  },
];

/** Difference between the id of an interaction and the id of its row in `BroadcastLO`. */
const BROADCAST_ID_OFFSET = 100;

export const PET_FRIEND_INTERACTIONS = [
  ...MASTER_INTERACTIONS.map((interaction) => ({ ...interaction, role: Role.Master })),
  ...PET_INTERACTIONS.map((interaction) => ({ ...interaction, role: Role.Pet })),
].map((interaction, i) => ({ ...interaction, id: i + 1, broadcast: BROADCAST_ID_OFFSET + i + 1 }));

/** Messages at the end of a pet's work: [reason for the end, text for the master, text for the pet]. */
const WORK_END_MESSAGES: readonly (readonly [Reason, master: string, pet: string])[] = [
  [Reason.WorkEnd, '{pet}的一天到点了，擦擦爪子回家去', '在{master}家的一天到点了，工钱一分不少'],
  [Reason.Release, '你送{pet}回了家，TA还带走了一块蛋糕', '{master}送你回家，临走塞来一包工钱'],
  [Reason.Rebel, '{pet}挥挥爪子回家了，留下了烤好的饼干', '你打赢了{master}，背着工钱回家了'],
  [Reason.AskHelp, '{pet}被好友接回了家，留下了烤好的饼干', '好友从{master}家接走了你，工钱也带上了'],
  [Reason.CatchPet, '{pet}闻到了更香的蛋糕，换了一家打工', '你离开了{master}家，工钱也带上了'],
];

type FightMessages = readonly [master: string, pet: string, other: string];

/**
 * Messages after a fight over a pet: [kind of fight, texts if the attacker has won, texts if the attacker has lost].
 */
const FIGHT_MESSAGES: readonly (readonly [Kind, won: FightMessages, lost: FightMessages])[] = [
  [
    Kind.CatchPet1,
    ['你用一块蛋糕请来了{pet}', '{master}的蛋糕太香了，你跟着回了家', '{pet}跟着蛋糕去了{master}家'],
    ['{pet}吃完你的蛋糕就溜了', '你吃完{master}的蛋糕就溜了', '{pet}吃完{master}的蛋糕就溜了'],
  ],
  [
    Kind.CatchPet2,
    [
      '你用更大的蛋糕，从{other}家请来了{pet}',
      '{master}的蛋糕比{other}家的大，你换了一家打工',
      '{master}用更大的蛋糕，从你家请走了{pet}',
    ],
    ['{other}把{pet}看得很紧，你没能请走', '{master}想请走你，{other}不答应', '{master}想请走{pet}，被你拦下了'],
  ],
  [
    Kind.Rebel,
    ['{pet}打赢了你，挥挥爪子回家了', '你打赢了{master}，背着工钱回家了', '{pet}打赢了{master}，回家了'],
    ['{pet}想溜回家，被你的点心留住了', '你想溜回家，被{master}的点心留住了', '{pet}被{master}的点心留住了'],
  ],
  [
    Kind.AskHelp,
    ['{other}打赢了你，接{pet}回了家', '{other}打赢了{master}，接你回了家', '你打赢了{master}，接{pet}回了家'],
    [
      '{other}来接{pet}，被你的点心留下喝了杯茶',
      '{other}来接你，被{master}留下喝了杯茶',
      '你去{master}家接{pet}，结果被留下喝了杯茶',
    ],
  ],
];

/**
 * Rewards of an interaction with a pet. Players always get the first reward, and with some luck the second one, too.
 * The amount of food is in minutes of idle income.
 */
const REWARD_POOLS = [[food(4)], [item('hourglass')]];

export default [
  tableRows(
    FriendPetInteractLO,
    PET_FRIEND_INTERACTIONS.map(({ id, name, img, role, choiceText, master, pet, broadcast }) => ({
      id,
      name,
      img,
      type: role,
      desc1: master,
      desc2: pet,
      desc3: choiceText,
      broadcastType: broadcast,
      action: 1,
      weight: 1,
      poolRewards: REWARD_POOLS,
    })),
  ),
  tableRows(
    FriendPetWorkEndLO,
    WORK_END_MESSAGES.map(([type, desc1, desc2]) => ({ type, desc1, desc2 })),
  ),
  tableRows(
    FriendPetRecordLO,
    FIGHT_MESSAGES.flatMap(([type, won, lost]) =>
      ([Result.EBattleResultWin, Result.EBattleResultLose] as const).map((result) => {
        const [masterDesc, petDesc, otherDesc] = result === Result.EBattleResultWin ? won : lost;
        return { id: 10 * type + result, type, result, masterDesc, petDesc, otherDesc };
      }),
    ),
  ),
];
