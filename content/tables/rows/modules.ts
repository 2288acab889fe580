import { tableRows } from '#config/AssetWriter';
import { GUILD_BOSS_ROUNDS } from '#config/guild/boss';
import { EntranceTimeLO } from '#config/tables/activity';
import { ModuleHelpLO, ModuleOpenLO, UnlockLO } from '#config/tables/module';
import { MAX_CHALLENGES } from '#define/Champion';
import { FREE_FIGHTS } from '#define/SeasonArena';
import { HOUR } from '#define/Time';
import { FREE_GRAB_INTERVAL, GUARANTEED_GRAB_INTERVAL } from '#define/ToyMaker';
import { MODULE_Common_Enum as Module, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { MAX_DAILY_HEARTS, MAX_RECOVERED_POWER } from '#rules/friend/friends';
import {
  CAPTURE_PROTECTION_TIME,
  CATCH_POWER_COST,
  MAX_DAILY_TIMES,
  MAX_WORK_TIME,
  PET_STAY_TIME,
} from '#rules/friend/petCount';
import { BUDGET, GUARANTEED_DRAW_INTERVAL } from '../budget';
import { diamonds, item } from '../items';
import { CONSTANTS } from './constants';

type UnlockCondition = readonly [kind: Unlock, ...values: number[]];
const afterStage = (stage: number): UnlockCondition => [Unlock.HangUpSection, stage];

/**
 * Modules that open with the player's progress, besides the features in the budget. All others are open from the start.
 */
const UNLOCKS: readonly (readonly [module: Module, condition: UnlockCondition])[] = [
  // Opens after the first stage, because new players want to play, not to read announcements.
  [Module.Notice, afterStage(1)],
  [Module.Equip, afterStage(3)],
  [Module.HangUpSystemTurret, afterStage(6)],
  [Module.ShopMystical, afterStage(10)],
  [Module.ShopDecompose, afterStage(240)],
  // Closed, because players can't earn the currencies of these shops yet.
  ...[Module.ShopArean, Module.ShopRaceGashapon, Module.ShopExpedition, Module.ShopHeroChallenge].map(
    (module) => [module, [Unlock.Enable, 0]] as const,
  ),
  [Module.ShopNationalDay, afterStage(56)],
  [Module.ToyMaker, afterStage(12)],
  [Module.HeroArtifact, afterStage(12)],
  [Module.PersonalMail, [Unlock.Level, 4]],
  [Module.GuildShop, [Unlock.GuildLevel, 2]],
  [Module.Rune, afterStage(28)],
  [Module.Magical, afterStage(48)],
  ...[2, 3, 4, 5].map((can) => [Module.CaptureCan1 + can - 1, afterStage(12 + 8 * can)] as const),
  // Modules for additional battle teams. Each team becomes available together with the game mode that needs it.
  ...(['championTower', 'cans', 'fortress', 'wildBoss', 'arena'] as const).map(
    (mode, i) => [Module.BattleFormation1 + i, afterStage(BUDGET[mode].opens)] as const,
  ),
  ...Object.values(BUDGET).flatMap(({ opens, modules }) =>
    modules.map((module) => [module, typeof opens === 'number' ? afterStage(opens) : opens] as const),
  ),
];

/** Modules that the home screen announces when they open: [module, name, description]. */
const ANNOUNCED_MODULES = [
  [Module.Equip, '装备', '为狗将穿上一身好装备'],
  [Module.HeroGaCha, '招募', '招募新的狗将加入队伍'],
  [Module.Task, '任务', '每天完成任务领取奖励'],
  [Module.HangUpSystemTurret, '火把', '点燃火把自动攻击敌人'],
  [Module.PersonalMail, '私信', '给其他元帅写信'],
  [Module.CrystalTower, '水晶塔', '敲开水晶获得惊喜'],
  [Module.ShopMystical, '黑市', '黑市老板的好货天天更新'],
  [Module.Friend, '好友', '结识其他元帅'],
  [Module.Champion, '荣耀之塔', '一层一层登上塔顶'],
  [Module.Guild, '联盟', '和伙伴们并肩作战'],
  [Module.ToyMaker, '玩具机', '抓取玩具送给狗将'],
  [Module.Rune, '符文', '镶嵌符文提升实力'],
  [Module.DailyFortress, '梦境挑战', '把伙伴们从噩梦里叫醒'],
  [Module.FriendPet, '萌宠', '用蛋糕请别家元帅来帮工'],
  [Module.TrialBoss, '野外BOSS', '每天一名首领，伤害越高礼物越多'],
  [Module.ServerBoss, '世界boss', '全服一起赶跑本周的首领'],
  [Module.Canyon, '峡谷守卫战', '守住峡谷的每一波进攻'],
  [Module.SeasonArena, '竞技赛', '戴上拳套，和别的队伍比一比'],
  [Module.Magical, '神器', '唤醒沉睡的神器'],
  [Module.ShopDecompose, '分解商店', '用多余的材料换好东西'],
] as const;

const [FREE_ATTACKS, PAID_ATTACKS] = CONSTANTS.GuildFortressInitTimes;

const HELP_TEXTS: Partial<Record<Module, readonly string[]>> = {
  [Module.HangUpSystem]: [
    '1. 狗将会自动挑战冒险关卡，点击屏幕可以助攻。',
    '2. 每四关有一名首领，击败首领可获得丰厚奖励。',
    '3. 离线时也会积累收益，记得回来领取。',
  ],
  [Module.HangUpSystemEarn]: ['1. 挂机收益随关卡提升。', '2. 收益积满后不再增加，请及时领取。'],
  [Module.HangUpSystemTurret]: [
    '1. 点燃火把后，火把自动攻击，战斗也会加速，每支燃烧1小时。',
    '2. 再点燃同一种火把，时长叠加；换成另一种，原来的会熄灭。',
    '3. 火把只在探险中生效，离线时也会继续燃烧。',
  ],
  [Module.Hero]: ['1. 消耗狗粮提升狗将等级。', '2. 达到等级上限后需要升阶。', '3. 集齐碎片可以升星。'],
  [Module.HeroGaCha]: [
    '1. 每次招募消耗一个招募令，每天免费一次。',
    `2. 每${GUARANTEED_DRAW_INTERVAL}次招募必得一名红将，单次和十连一起累计。`,
    '3. 已有的狗将会变成它的碎片，可用于升星。',
  ],
  [Module.Equip]: ['1. 每名狗将可穿戴四件装备。', '2. 装备强化到上限后可以进阶。'],
  [Module.Magical]: [
    '1. 每名狗将可佩戴一件神器，穿上或喂过后随机获得2~4条属性。',
    '2. 喂食其他神器可升级；有主或培养过的神器不会被吃掉。',
    '3. 五个位置轮流升星，全部升满一星，神器才算一星。',
    '4. 刻印可替换一条随机属性，重置时不返还刻印道具。',
    '5. 标有（唯一）的全队属性不叠加，只取最高的一条。',
  ],
  [Module.ToyMaker]: [
    `1. 每次抓取消耗一枚代币，普通抓取每${FREE_GRAB_INTERVAL / HOUR}小时免费一次。`,
    `2. 每${GUARANTEED_GRAB_INTERVAL}次高级抓取，必得橙色以上的玩具。`,
    '3. 两台机器的抓取都会积累积分，积分满了就能拆礼物。',
  ],
  [Module.Bag]: ['1. 礼包可以直接使用。', '2. 碎片集齐后可以合成狗将。'],
  [Module.Mail]: ['1. 邮件最多保存100封。', '2. 过期邮件会自动删除，请及时领取附件。'],
  [Module.Friend]: [
    `1. 每天可以送每位好友一份体力饼干，也能收下${MAX_DAILY_HEARTS}份。`,
    `2. 占领和抢夺罐头各消耗1点体力；体力每小时恢复1点，最多恢复到${MAX_RECOVERED_POWER}点。`,
    '3. 最多占领3个罐头，等级不能相同。守住倒计时，就能打开它。',
    '4. 罐头被抢走后重新计时。战报里可以复仇！',
  ],
  [Module.FriendPet]: [
    `1. 抓捕消耗${CATCH_POWER_COST}点体力，战胜对方或TA的主人，TA就来你家打工${PET_STAY_TIME / HOUR}小时。`,
    `2. 萌宠每工作${MAX_WORK_TIME / HOUR}小时会停下来等你收获，通关更多关卡可以多养几只。`,
    '3. 被抓走也不会损失任何东西！主人收获多少，你下班时就领多少工钱，“已上缴”只是你为主人赚到的数目。',
    `4. 想回家可以反叛，也可以向好友求救；下班后${CAPTURE_PROTECTION_TIME / HOUR}小时内没有人能抓你。`,
    `5. 每天可以和萌宠、主人互动${MAX_DAILY_TIMES.interactTimes}次，点心和恶作剧都有奖励。`,
  ],
  [Module.Guild]: [
    '1. 每天在联盟中心签到，可获得联盟贡献，也能让联盟升级。',
    '2. 挑战试炼BOSS同样可获得联盟贡献。用它学习联盟科技，或在联盟商店换好东西。',
    '3. 盟主和副盟主可修改名称和公告，长老以上可处理申请。',
    `4. 退出联盟后${CONSTANTS.QuitGuildTimeLimit / HOUR}小时内无法加入其他联盟，学到的科技仍然有效。`,
  ],
  [Module.GuildWar]: [
    '1. 每周一开始新的联赛周期，每天一轮；达到条件的联盟自动参赛。',
    '2. 报名布阵阶段点击报名，就会被分到人最少的一路；盟主和副盟主可以调整大家的路线和出战顺序。',
    '3. 每人三条命：赢一场、平一场都要花掉一条，输一场就退场，所以没人能赢三场以上。',
    '4. 一路上没人了，那一路就输了；赢下两路就拿下整场，胜方积3分，平局1分，每赢一路再加1分。',
    '5. 照明火箭能看到对手一路大约有多少人，每轮一枚，每个周期五枚。',
    '6. 每轮结束后按胜负发放贡献，每周一按联盟和个人排名发放奖励。',
  ],
  [Module.GuildTranscript]: [
    `1. 联盟成员一起挑战首领，每天${FREE_ATTACKS}次免费机会，还可以再兑换${PAID_ATTACKS}次。`,
    `2. 每次挑战最多${GUILD_BOSS_ROUNDS}回合，大家的伤害都会累计。`,
    '3. 首领倒下时，出过力的成员都会收到奖励邮件，伤害越高奖励越多。',
  ],
  [Module.Canyon]: [
    '1. 每周一至周六开放，每天可以进入一次。',
    '2. 所有狗将都能上阵。伤势会带到下一波，倒下的狗将本次不能再上阵。',
    '3. 每守住三波可选一个天赋，只在本次挑战生效。',
    '4. 每十波有一名首领，击败后获得神器匣。',
    '5. 再次进入时先扫荡前面的波次。每一波的奖励每周只能获得一次。',
  ],
  [Module.CrystalTower]: ['1. 敲开水晶获得积分和奖励。', '2. 水晶越稀有，奖励越丰厚。'],
  [Module.BattleFormation]: [
    '1. 除主队外还可编排五支队伍，供各个玩法出战。',
    '2. 同一名狗将可以加入多支队伍。',
    '3. 点击“使用”后，当前玩法由这支队伍出战。',
  ],
  [Module.Champion]: [
    `1. 只有战败才消耗挑战次数，每小时恢复1次，最多存${MAX_CHALLENGES}次。`,
    '2. 登上塔顶即可打开宝箱，然后前往下一座塔。',
    '3. 点击放大镜，可查看以最低战力通关的三位元帅。',
  ],
  [Module.SeasonArena]: [
    `1. 每天前${FREE_FIGHTS}场免费，之后每场消耗一张竞技券，每天送来五张。`,
    '2. 对手越强，获胜得到的积分越多；战败会扣除积分。',
    '3. 出战队伍也负责防守，别人挑战你时积分同样会变化。',
    '4. 每晚零点按排名发放每日奖励，周日赛季结束再发放赛季奖励，积分重新计算。',
  ],
  [Module.Rune]: [
    '1. 项圈上共有27个孔，蓝、红、绿各9个，通关后依次开启。',
    '2. 同色4枚同级以上的符文组成套装，为狗将加一个技能。',
    '3. 多余的符文在背包里分解成碎片，9个碎片合成一个更好的符文袋。',
  ],
  [Module.TrialBoss]: [
    '1. 每天都有不同的首领，打不倒也没关系：8回合内造成的伤害越高，挤出来的礼物越多。',
    '2. 挑战次数不限，只算当天最高的一次，每份礼物每天领取一次。',
    '3. 每名首领都有自己的弱点，点开它的技能看看，换一支合适的队伍。',
  ],
  [Module.ServerBoss]: [
    '1. 每周一名首领，15回合内造成的伤害越高，礼物越多，每份礼物每周领取一次。',
    '2. 每天有3次免费挑战，也可以花费钻石兑换更多次数。',
    '3. 周日24点按最高伤害排名，奖励通过邮件发放。',
  ],
  [Module.DailyFortress]: [
    '1. 周一、周四是噩梦连连，周二、周五是满汉全席，周三、周六是追猫大赛，周日全部开放。',
    '2. 每天3次机会，挑战失败不消耗次数。',
    '3. 赶跑过的噩梦可以直接扫荡。',
  ],
};

const ALL_WEEKDAYS = [1, 2, 3, 4, 5, 6, 7];

export default [
  tableRows(
    UnlockLO,
    UNLOCKS.map(([moduleId, condition]) => ({ moduleId, condition, rewards: [] })),
  ),
  tableRows(
    ModuleOpenLO,
    ANNOUNCED_MODULES.map(([moduleId, name, desc], i) => ({
      id: i + 1,
      moduleId,
      pic: `feature/${Module[moduleId]}`,
      flyPos: '',
      flyView: 'HangUpView',
      isOpen: 1,
      name,
      desc,
      layerId: 0,
    })),
  ),
  tableRows(
    ModuleHelpLO,
    Object.entries(HELP_TEXTS).map(([moduleId, content]) => ({ moduleId: Number(moduleId), content })),
  ),
  tableRows(
    EntranceTimeLO,
    (
      [
        [Module.Canyon, [1, 6], '周一至周六开放', [item('hourglass')]],
        [Module.SeasonArena, [1, 7], '周一至周日开放', [diamonds(100)]],
        [Module.TrialBoss, ALL_WEEKDAYS, '每日开放', [diamonds(50)]],
      ] as const
    ).map(([id, weekdays, desc, rewards]) => ({
      id,
      moduleId: id,
      imgBg: '',
      rewards,
      timeConfig: [[[0, 0, 0], [23, 59, 59], weekdays]] as const,
      timeGaoLiang: '',
      desc,
    })),
  ),
];
