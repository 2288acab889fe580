import { JOIN_ERRORS } from '#config/guild/joining';
import { defineErrors } from '#sandbox/core/RequestError';

export const GuildError = defineErrors('Guild', {
  ...JOIN_ERRORS,
  TooEarly: '退出联盟不久，暂时无法加入其他联盟',
  NoSuchGuild: '该联盟已经解散',
  HasGuild: '已经加入了联盟',
  NoGuild: '尚未加入联盟',
  NameRefused: '这个联盟名称不能使用',
  NameTaken: '联盟名称已被使用',
  TextRefused: '文字过长或含有不当内容',
  FlagNotOwned: '尚未获得该旗帜',
  NotAllowed: '你无权限进行此操作',
  NoMember: '该成员已离开联盟',
  NotApplied: '该玩家的申请已失效',
  HandOverFirst: '请先将盟主转让给其他成员',
  SignedIn: '今日您已进行过签到，明天再来吧！',
  NotReady: '需要先学习前面的技能',
  GuildTooLow: '联盟等级不足',
  BossBeaten: '这名首领已被击败',
  NoTriesLeft: '挑战次数不足',
  TriesChanged: '挑战次数已变化，请重试',
  RecruitedLately: '刚刚发布过招募，请稍后再试',
});
