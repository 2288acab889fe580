import { CAN_OBSTACLES } from '#define/Friend';
import { defineErrors } from '#sandbox/core/RequestError';

export const FriendError = defineErrors('Friend', {
  Oneself: '自己和自己早就是好朋友了',
  Friends: '你们已经是好友了',
  NoFriend: '对方不是你的好友',
  Asked: '已经申请过了，等等对方吧',
  Refused: '对方不想被打扰',
  ListFull: '你的好友已满',
  TheirListFull: '对方的好友已满',
  NoRequest: '申请已经处理过了',
  NoHeart: '今天的体力饼干都送完收完了',
  Unripe: '罐头还没有熟',
  ...CAN_OBSTACLES,
});
