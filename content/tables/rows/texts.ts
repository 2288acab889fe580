import { rows } from '#config/AssetWriter';
import { MailLO } from '#config/tables/item';
import { NNoticeLO } from '#config/tables/notice';
import { GREETING_CODE } from './purse';

/** Templates by their key: [key, title, text, sender]. {0}, {1} … stand for the properties that the mail brings. */
const MAILS = [
  [1, '系统通知', '亲爱的元帅：\n{0}', '系统'],
  [2, '奖励发放', '这是你应得的奖励，请查收附件。', '系统'],
  [5, '联盟首领已被击败', '联盟合力赶跑了第{0}名首领，请查收附件。', '系统'],
  [6, '联盟首领伤害排名', '你对第{0}名联盟首领的伤害排名第{1}，请查收附件。', '系统'],
  [7, '充值成功', '感谢支持！你购买的{0}已送达，请查收附件。', '系统'],
  [8, '欢迎来到骨头平原', '元帅大人，狗狗军团等你很久了！\n先收下这些补给，带着大家向将军城堡出发吧。', '阿黄'],
  [10, '世界boss联盟排名奖励', '本期世界boss已被赶跑，你的联盟伤害排名第{0}，请查收附件。', '系统'],
  [9, '世界boss排名奖励', '本期世界boss已被赶跑，你的伤害排名第{0}，请查收附件。', '系统'],
  [15, '背包已满', '背包放不下了，这些物品先寄给你。', '系统'],
  [28, '特权卡奖励', '你的{0}有{1}天的奖励忘了领取，都在附件里。', '系统'],
  [35, '特权等级提升', '恭喜你的特权等级提升至{0}级，请查收附件。', '系统'],
  [38, '荣耀之塔通关', '恭喜你登上{0}，请查收附件。', '系统'],
  [50, '物品过期通知', '你的{0}已过期，系统已为你折算成狗粮。', '系统'],
  [70, '礼包码奖励', '礼包码“{0}”兑换成功，请查收附件。', '系统'],
  [156, '荣耀之塔排名奖励', '你在荣耀之塔中排名第{0}，请查收附件。', '系统'],
  [157, '每日任务奖励', '昨日未领取的任务奖励已为你保存，请查收附件。', '系统'],
  [173, '赛季竞技场每日奖励', '你昨日在赛季竞技场排名第{0}，请查收附件。', '系统'],
  [174, '赛季竞技场赛季奖励', '本赛季结束，你在赛季竞技场排名第{0}，请查收附件。', '系统'],
  [176, '私信', '{0}', '玩家'],
  [183, '活动道具折算', '“{0}”已经结束，没有用完的活动道具都换成了狗粮，请查收附件。', '系统'],
  [186, '飞艇竞速里程奖励', '今天的飞艇竞速已经结束，你的里程排名第{0}，请查收附件。', '系统'],
  [185, '飞艇竞速荣耀奖励', '今天的飞艇竞速已经结束，你的联盟荣耀排名第{0}，请查收附件。', '系统'],
  [190, '特权卡到期', '你的{0}已到期，感谢一路相伴。随时欢迎再来！', '系统'],
  [192, '团购差价返还', '这次共有{0}位玩家参团，最终价为{1}折。你多付的钻石都在附件里。', '系统'],
] as const;

/** Kinds of elements that the announcement draws. */
enum Element {
  Title = 2,
  Picture = 3,
  Paragraph = 4,
}

/** [kind, section, text]. */
const NOTICE = [
  [Element.Picture, 0, 'gg_img_biaoti.png'],
  [Element.Title, 1, '狗狗军团集结'],
  [Element.Paragraph, 0, '一群小狗立志成为将军，带上它们，从骨头平原一路打到将军城堡！'],
  [Element.Title, 2, '新狗将登场'],
  [Element.Paragraph, 0, '武圣柴帅、金冠元帅、圣翼萨摩三位传说狗将已加入招募。'],
  [Element.Title, 3, '开服福利'],
  [Element.Paragraph, 0, '每日登录可领取招募令和狗粮，累计登录更有史诗狗将自选箱相送。'],
  [Element.Paragraph, 0, `点击头像，在“礼包码”中输入 ${GREETING_CODE}，再领一份见面礼！`],
  [Element.Title, 4, '温馨提示'],
  [Element.Paragraph, 0, '适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。'],
] as const;

export default [
  rows(
    MailLO,
    MAILS.map(([key, theme, content, name]) => ({ key, theme, content, name, platform: '' })),
  ),
  rows(
    NNoticeLO,
    NOTICE.map(([type, point, desc], i) => ({ code: i + 1, type, point, desc })),
  ),
];
