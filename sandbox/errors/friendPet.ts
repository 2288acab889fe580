import { CAPTURE_OBSTACLES } from '#define/FriendPet';
import { defineErrors } from '#sandbox/core/RequestError';

export const PetError = defineErrors('FriendPet', {
  ...CAPTURE_OBSTACLES,
  Changed: 'TA家刚刚有了变化，再看一眼吧',
  NoPet: 'TA已经不在这里打工了',
  NoMaster: '你现在没有主人',
  NothingEarned: '刚开始干活，还没有产出',
  NoSuchWork: '这份报酬已经领过了',
  NoInteraction: '互动次数不足',
  OtherRole: '这个互动不适合你',
  TooEarly: '刚刚才玩过，让TA歇一会儿吧',
  NoRebellion: '今日反叛次数已用完',
  NoHelp: '今日求救次数已用完',
  HasHelped: '今日已求救过该玩家',
  NoFriend: '只能向好友求救',
  MasterHelps: 'TA就是你的主人呀',
  NoRecord: '这条趣事已经翻篇了',
  OwnRecord: '不能给自己点赞',
  HasLiked: '已经赞过了',
});
