import { tableRows } from '#config/AssetWriter';
import { MailLO } from '#config/tables/item';
import { NNoticeLO } from '#config/tables/notice';
import { GREETING_CODE } from './purse';

/** Mail templates: [key, title, text, sender]. {0}, {1} … stand for the values that each mail supplies. */
const MAIL_TEMPLATES = [
  [1, '系统通知', '亲爱的元帅：\n{0}', '系统'],
  [2, '奖励发放', '这是你应得的奖励，请查收附件。', '系统'],
  [5, '联盟首领已被击败', '联盟合力赶跑了第{0}名首领，请查收附件。', '系统'],
  [6, '联盟首领伤害排名', '你对第{0}名联盟首领的伤害排名第{1}，请查收附件。', '系统'],
  [7, '充值成功', '感谢支持！你购买的{0}已送达，请查收附件。', '系统'],
  [8, '欢迎来到骨头平原', '元帅大人，狗狗军团等你很久了！\n先收下这些补给，带着大家向将军城堡出发吧。', '阿黄'],
  [10, '世界boss联盟排名奖励', '本期世界boss已被赶跑，你的联盟伤害排名第{0}，请查收附件。', '系统'],
  [9, '世界boss排名奖励', '本期世界boss已被赶跑，你的伤害排名第{0}，请查收附件。', '系统'],
  [21, '冠军联赛胜利', '第{0}轮联赛我盟获胜，你赢了{1}场对决，请查收附件。', '系统'],
  [22, '冠军联赛失利', '第{0}轮联赛我盟惜败，你赢了{1}场对决，请查收附件。', '系统'],
  [23, '冠军联赛联盟排名奖励', '本周期联赛结束，你的联盟排名第{0}，请查收附件。', '系统'],
  [184, '冠军联赛个人排名奖励', '本周期联赛结束，你的胜场排名第{0}，请查收附件。', '系统'],
  [187, '冠军联赛平局', '第{0}轮联赛双方战平，你赢了{1}场对决，请查收附件。', '系统'],
  [28, '特权卡奖励', '你的{0}有{1}天的奖励忘了领取，都在附件里。', '系统'],
  [35, '特权等级提升', '恭喜你的特权等级提升至{0}级，请查收附件。', '系统'],
  [50, '物品过期通知', '你的{0}已过期，系统已为你折算成狗粮。', '系统'],
  [70, '礼包码奖励', '礼包码“{0}”兑换成功，请查收附件。', '系统'],
  [137, '荣耀战令奖励', '这一期荣耀战令已经结束，你达到了却还没有领取的奖励，连同超级宝箱，都在附件里。', '系统'],
  [173, '赛季竞技场每日奖励', '你昨日在赛季竞技场排名第{0}，请查收附件。', '系统'],
  [174, '赛季竞技场赛季奖励', '本赛季结束，你在赛季竞技场排名第{0}，请查收附件。', '系统'],
  [176, '私信', '{0}', '玩家'],
  [183, '活动道具折算', '“{0}”已经结束，没有用完的活动道具都换成了狗粮，请查收附件。', '系统'],
  [186, '飞艇竞速里程奖励', '今天的飞艇竞速已经结束，你的里程排名第{0}，请查收附件。', '系统'],
  [185, '飞艇竞速荣耀奖励', '今天的飞艇竞速已经结束，你的联盟荣耀排名第{0}，请查收附件。', '系统'],
  [190, '特权卡到期', '你的{0}已到期，感谢一路相伴。随时欢迎再来！', '系统'],
  [192, '团购差价返还', '这次共有{0}位玩家参团，最终价为{1}折。你多付的钻石都在附件里。', '系统'],
] as const;

/** Types of elements in the announcement. */
enum NoticeElement {
  Title = 2,
  Picture = 3,
  Paragraph = 4,
}

/** Elements of the announcement: [type, section, text or picture]. */
const NOTICE_ELEMENTS = [
  [NoticeElement.Picture, 0, 'gg_img_biaoti.png'],
  [NoticeElement.Title, 1, '狗狗军团集结'],
  [NoticeElement.Paragraph, 0, '一群小狗立志成为将军，带上它们，从骨头平原一路打到将军城堡！'],
  [NoticeElement.Title, 2, '新狗将登场'],
  [NoticeElement.Paragraph, 0, '武圣柴帅、金冠元帅、圣翼萨摩三位传奇狗将已加入招募。'],
  [NoticeElement.Title, 3, '开服福利'],
  [NoticeElement.Paragraph, 0, '每日登录可领取招募令和狗粮，累计登录更有精英狗将自选箱相送。'],
  [NoticeElement.Paragraph, 0, `点击头像，在“礼包码”中输入 ${GREETING_CODE}，再领一份见面礼！`],
  [NoticeElement.Title, 4, '温馨提示'],
  [NoticeElement.Paragraph, 0, '适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。'],
] as const;

export default [
  tableRows(
    MailLO,
    MAIL_TEMPLATES.map(([key, theme, content, name]) => ({ key, theme, content, name, platform: '' })),
  ),
  tableRows(
    NNoticeLO,
    NOTICE_ELEMENTS.map(([type, point, desc], i) => ({ code: i + 1, type, point, desc })),
  ),
];
