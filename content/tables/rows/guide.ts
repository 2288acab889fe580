import { tableRows } from '#config/AssetWriter';
import {
  type GuideCall,
  type GuideCondition,
  type GuideFinder,
  GuideFlowLO,
  GuideStepLO,
  type GuideTexts,
} from '#config/tables/guide';
import { GuideOperationType } from '#define/Guide';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { type ItemName, item } from '../items';
import { creepId, ENEMIES, PLAYER_HEROES } from '../units';
import { STAGES } from './campaign';

type Sign = readonly [target: GuideCall<GuideFinder>, ...words: GuideTexts];
type Step = Parameters<typeof tableRows<typeof GuideStepLO.columns>>[1][number];

const red = (text: string) => `<color=#d44c31>${text}</c>`;

const toHeroes = (...words: GuideTexts): Sign => [['menu', String(Module.Hero)], ...words];
const toEquipment = (...words: GuideTexts): Sign => [['menu', String(Module.Equip)], ...words];
const on = (view: string, node: string, ...words: GuideTexts): Sign => [['node', view, ...node.split(' ')], ...words];

/** A step of the guide, which leads the player along some signs. */
const step = (
  id: number,
  signs: readonly Sign[],
  rest: Pick<Step, 'condition' | 'operation'> & Partial<Step>,
): Step => ({
  id,
  target: signs.map(([target]) => target),
  tips: signs.map(([, ...words]) => words),
  toucharea: '',
  lockID: 0,
  guideType: GuideOperationType.BUTTON_TAP,
  storyID: 0,
  offset: [0, 0],
  ...rest,
});

/**
 * A step that never interrupts the player. It starts after the return to the home screen, when nothing else is open
 * there.
 */
const atHome = (
  id: number,
  signs: readonly Sign[],
  { condition, operation }: Record<'condition' | 'operation', readonly GuideCondition[]>,
): Step => step(id, signs, { condition: [['cameHome'], ...condition], operation });

/** Signs that lead a new hero into the team, and then out of the formation view. */
const toTeam = (...words: GuideTexts): Sign[] => [
  toHeroes(...words),
  on('HeroMainView', 'formationBtn', '去布阵'),
  [['freeHero'], '就是它！', `点一下，它就${red('冲上去')}了！`],
  [['teamDone'], '排好啦！'],
];

const toPot = (...words: GuideTexts): Sign[] => [
  on('HangUpView', 'btn_offline_reward', ...words),
  on('HangupOfflineRewardView', 'blueButton', '全拿走！'),
];

/** The hero who joins after the first boss. */
const nurse = String(PLAYER_HEROES.find(({ id }) => id === 'samoyed_nurse')!.subType);

/** Tabs of the friends view: friend requests, and pets. */
const REQUESTS = '4';
const PETS = '2';

/** Tab of the bag with items that can be used. */
const GIFTS = '2';

/** Tabs of the hero view: gear, and runes. */
const GEAR = '1';
const RUNES = '3';

/** Name of the first enemy in the campaign. */
const thief = ENEMIES.find(({ subType }) => creepId(subType) === STAGES[0].waves[0].creeps[0][0])!.name;

/** Steps for the first three minutes. Players who are further don't need them. */
const BEGINNING: readonly Step[] = [
  step(101, [[['foe'], '快点它！', `嘘！${thief}来偷狗粮！\n${red('用手指点它')}，把它打跑！`]], {
    condition: [['shown', 'HangUpView']],
    operation: [['!tapsStopped'], ['reached', '2']],
    toucharea: ['round', '118'],
    guideType: GuideOperationType.EVENT_INTERACT,
    offset: [0, 66],
  }),
  step(
    102,
    [
      toHeroes('开饭啦！', `狗粮堆成山啦！\n快去${red('狗将')}窝里开饭！`),
      [['summonerButton'], '升级！', `元帅先吃头一口！\n${red('他越壮，你的火越旺')}。`],
    ],
    {
      // Without upgrades, the heroes would lose the last wave of the first stage.
      condition: [['reached', '1', '2']],
      operation: [['summonerLevel', '2']],
    },
  ),
  step(
    103,
    [toHeroes('开饭啦！'), [['heroButton'], '喂饱它！', `狗将们的口水流一地！\n${red('一个个喂')}，谁也别落下！`]],
    { condition: [['summonerLevel', '2']], operation: [['!heroCanRise'], ['reached', '5']] },
  ),
  step(104, [[['menu', String(Module.Risk)], '回去打架！']], {
    condition: [['summonerLevel', '2']],
    operation: [['shown', 'HangUpView']],
  }),
  atHome(105, toTeam('新伙伴！', `新伙伴到家啦！\n快派它${red('上阵')}露一手！`), {
    condition: [['ownsHero', nurse]],
    operation: [['teamStands'], ['reached', '12']],
  }),
  atHome(106, toPot('开锅啦！', `打架时，锅也没闲着。\n${red('满满一锅')}，趁热收！`), {
    condition: [['reached', '5'], ['potWaits']],
    operation: [['!potWaits'], ['reached', '12']],
  }),
];

const toDraw = (...words: GuideTexts): Sign[] => [
  on('HangUpView', 'Gacha', ...words),
  on('GashaponMainView', 'btn_1', '下竿！'),
];

const toGrab = (...words: GuideTexts): Sign[] => [
  on('HangUpView', 'ToyMaker', ...words),
  on('ToyMakerView', 'btn_common', '免费抓！'),
];

/** Signs that lead to a tab about the first hero of the team. */
const toPage = (page: string, ...words: GuideTexts): Sign[] => [
  toHeroes(...words),
  [['hero'], '就是它！'],
  [['tab', 'HeroQuickTrainView', page], '这一页！'],
];

/**
 * Shows how to put on the first gear of a type, if the player is between two stages. The gear may still be in its box.
 */
const toWear = (id: number, type: Entity, [from, until]: [string, string], signs: readonly Sign[]): Step =>
  atHome(id, signs, {
    condition: [
      ['reached', from],
      ['gearWaits', String(type)],
    ],
    operation: [
      ['gearWorn', String(type)],
      ['reached', until],
    ],
  });

/**
 * Leads to an item in the bag after a defeat, until the view opens in which the player chooses an amount or a reward.
 */
const toGift = (id: number, name: ItemName, page: string, speech: string, call: string): Step => {
  const code = String(item(name)[1]);
  const signs: Sign[] = [
    [['menu', String(Module.Bag)], '翻背包！', speech],
    [['tab', 'BagView', GIFTS], '看这边！'],
    [['gift', code], call],
  ];
  return step(id, signs, { condition: [['lost'], ['giftWaits', code]], operation: [['shown', page]] });
};

/** Steps that are shown once, when they are useful. After a defeat they lead to something that the player lacks. */
const LATER: readonly Step[] = [
  // The box comes before the team, because the hero from the box needs a place in the team, too.
  toGift(111, 'heroChoice', 'BagItemUseView', `没打过？背包里有大礼！\n${red('精英狗将')}任你挑！`, '打开它！'),
  step(110, toTeam('派帮手！', `没打过？新伙伴还闲着！\n派它${red('上阵')}，再来一回！`), {
    condition: [['lost'], ['heroWaits']],
    operation: [['teamStands']],
  }),
  step(
    113,
    [
      toHeroes('换将！', `没打过？高手在家睡觉！\n${red('无损换将')}，等级不会丢！`),
      on('HeroMainView', 'formationBtn', '去布阵'),
      [['freeHero'], '先上这只！'],
      [['leaver'], '按住不放！', `手指${red('按住它')}，\n它就让位给高手！`],
      on('HeroChangePutDownPanel', 'lossLessChangeBtn', '就选这个！'),
      [['heir'], '就是它！'],
    ],
    { condition: [['lost'], ['heirWaits']], operation: [['!heirWaits']] },
  ),
  // Items in the bag come before everything that costs something.
  toGift(
    112,
    'hourglass',
    'BagNonselectableItemUsePanel',
    `没打过？背包里有沙漏！\n${red('倒一倒')}，狗粮哗哗来！`,
    '倒过来！',
  ),
  // Equipment gives the greatest strength for the same food, so this step is also shown to players who already know the
  // view.
  step(502, [toEquipment('磨磨刀！', `没打过？刀都钝了！\n${red('磨一磨')}，再来一回！`)], {
    condition: [['lost'], ['equipWaits']],
    operation: [['shown', 'HeroEquipMainView']],
  }),
  step(109, toDraw('钓狗将！', `没打过？帮手不够！\n${red('钓一只')}，再来一回！`), {
    condition: [['lost'], ['freeDrawWaits']],
    operation: [['!freeDrawWaits']],
  }),
  step(
    301,
    [
      on('HangUpView', 'resourceBar buttonAdd', '点加号！', `没打过？多吃才有劲！\n${red('头一回免费')}，快去换！`),
      on('TouchGoldView', 'freeBtn', '免费！'),
    ],
    { condition: [['lost'], ['freeFoodWaits']], operation: [['!freeFoodWaits']] },
  ),
  step(402, toPot('开锅！', `没打过？锅里还有饭呢！\n${red('全倒出来')}，再来一回！`), {
    condition: [['lost'], ['potWaits'], ['potOutweighsPurse']],
    operation: [['!potWaits']],
  }),
  step(401, [toHeroes('喂狗将！', `汪呜！没打过？不丢人。\n${red('喂饱狗将')}，再来一回！`)], {
    condition: [['lost'], ['heroCanRise']],
    operation: [['shown', 'HeroMainView']],
  }),
  step(602, toGrab('抓玩具！', `没打过？缺个玩具壮胆！\n${red('抓一个')}，再来一回！`), {
    condition: [['lost'], ['!heroCanRise'], ['freeGrabWaits']],
    operation: [['!freeGrabWaits']],
  }),
  atHome(108, toDraw('钓狗将！', `草丛里有动静！\n${red('头一竿免费')}，香肠备好！`), {
    condition: [['freeDrawWaits']],
    operation: [['!freeDrawWaits'], ['reached', '20']],
  }),
  atHome(107, toTeam('又来一只！', `队里还空着一个位子！\n快让新伙伴${red('上阵')}！`), {
    condition: [['reached', '9'], ['heroWaits']],
    operation: [['teamStands'], ['reached', '20']],
  }),
  atHome(
    201,
    [
      [['torch'], '点元帅！', `捡到一根竹火把！\n${red('点着它')}，手指歇一歇。`],
      on('HangupTorchView', 'btnUse', '点火！'),
    ],
    { condition: [['torchWaits']], operation: [['torchBurns'], ['reached', '20']] },
  ),
  atHome(
    501,
    [
      toEquipment('磨磨刀！', `刀剑盔甲都到啦！\n${red('磨一磨')}，首领都发抖！`),
      on('HeroEquipMainView', 'oneKeyUpLevelBtn', '全部强化！'),
    ],
    { condition: [['reached', '6'], ['equipWaits']], operation: [['equipRaised'], ['reached', '20']] },
  ),
  atHome(601, toGrab('抓玩具！', `玩具机亮灯啦！\n${red('头一抓免费')}，爪子别抖！`), {
    condition: [['freeGrabWaits']],
    operation: [['!freeGrabWaits'], ['reached', '28']],
  }),
  atHome(
    801,
    [
      on('HangUpView', 'TASK', '写作业！', `每天都有小作业！\n做完一张，${red('奖励一份')}！`),
      on('TaskView', 'scrollerView go_btn', '领奖励！'),
    ],
    { condition: [['reached', '6'], ['taskWaits']], operation: [['!taskWaits'], ['reached', '20']] },
  ),
  atHome(
    911,
    [
      on('MainView', 'campaign_btn', '去冒险！', `擂台上有狗在叫阵！\n${red('头一场免费')}，敢不敢上？`),
      [['mode', String(Module.SeasonArena)], '上擂台！'],
      on('SeasonArenaMainView', 'rival5 challenge_Btn', '就挑它！', `越往上越厉害，\n${red('积分也越多')}。`),
    ],
    { condition: [['arenaWaits']], operation: [['!arenaWaits'], ['reached', '80']] },
  ),
  atHome(
    901,
    [
      [['menu', String(Module.CrystalTower)], '敲水晶！', `首领掉了几颗水晶！\n里面${red('冻着宝贝')}，快敲开！`],
      on('CrystalTowerMainView', 'open_btn', '敲三下！'),
    ],
    { condition: [['reached', '9'], ['crystalWaits']], operation: [['crystalOpened'], ['reached', '20']] },
  ),
  atHome(
    1801,
    [
      on('HangUpView', 'FRIEND', '交朋友！', `咚咚咚！有元帅来敲门。\n${red('点个头')}，就是好朋友！`),
      [['tab', 'FriendView', REQUESTS], '在门口！'],
      on('FriendView', 'btn_agreeAll', '点个头！'),
    ],
    { condition: [['reached', '15'], ['friendWaits']], operation: [['!friendWaits'], ['reached', '30']] },
  ),
  atHome(
    1803,
    [
      on('HangUpView', 'FRIEND', '来客人啦！', `别家元帅闻着香味来啦！\n${red('请来帮工')}，饼干管够！`),
      [['tab', 'FriendView', PETS], '这边！'],
      on('FriendView', 'arrestBtn', '放蛋糕！'),
      on('FriendPetArrestPanel', 'arrestBtn', '就请TA！', `第一位最好请，\n${red('谁也不会吃亏')}！`),
      on('FriendPetChallengePanel', 'challengeBtn', '开饭！'),
    ],
    { condition: [['reached', '37'], ['petWaits']], operation: [['!petWaits'], ['reached', '60']] },
  ),
  atHome(1101, [on('HangUpView', 'Guild', '找伙伴！', `隔壁有一大窝狗在招人！\n${red('一起打架')}，有肉同吃！`)], {
    condition: [['reached', '21'], ['guildless']],
    operation: [
      ['shown', 'GuildApplicationView'],
      ['reached', '40'],
    ],
  }),
  atHome(
    1102,
    [
      on('HangUpView', 'Guild', '去报到！', `消防栓边上排着队呢！\n${red('天天报到')}，贡献到手！`),
      on('GuildMainView', 'build_kxzx', '就是这儿！'),
      on('GuildManagerCenterView', 'signInBtn', '按爪印！'),
    ],
    { condition: [['reached', '21'], ['signInWaits']], operation: [['!signInWaits'], ['reached', '40']] },
  ),
  atHome(
    1091,
    [
      on('HangUpView', 'btn_canyon', '守峡谷！', `洗澡水涨到峡谷口啦！\n${red('全员出动')}，谁也不洗澡！`),
      on('CanyonMainView', 'challenge_btn', '挡住它！'),
      on('CanyonConfirmFormationView', 'enter_btn', '冲啊！', `伤势会带到下一波，\n${red('留几只')}在后面歇着。`),
    ],
    {
      condition: [
        ['reached', '51'],
        ['modeWaits', String(Module.Canyon)],
      ],
      operation: [
        ['shown', 'CanyonBattleView'],
        ['reached', '80'],
      ],
    },
  ),
  toWear(
    1201,
    Entity.EEntityTypeRune,
    ['29', '60'],
    [
      ...toPage(RUNES, '镶符文！', `首领吐出几袋彩石头！\n${red('镶上项圈')}，力气大增！`),
      on('HeroQuickTrainView', 'replaceBtn', '镶一颗！'),
      on('RuneSelectView', 'boxBtn', '开袋子！'),
      on('RuneSelectView', 'runeList operateBtn', '就这颗！'),
    ],
  ),
  toWear(
    1202,
    Entity.EEntityTypeMagical,
    ['49', '80'],
    [
      ...toPage(GEAR, '醒神器！', `首领怀里掉出个匣子！\n${red('神器')}睡在里面，叫醒它！`),
      on('HeroQuickTrainView', 'magicalSlot', '放这儿！'),
      on('MagicalSelectPanel', 'boxBtn', '开匣子！'),
      on('MagicalSelectPanel', 'magicals btn_wear', '就是它！'),
    ],
  ),
  atHome(
    1401,
    [
      on('MainView', 'campaign_btn', '做噩梦啦！', `伙伴们睡不安稳！\n${red('把噩梦赶跑')}，睡个好觉！`),
      [['mode', String(Module.DailyFortress)], '进梦里！'],
      on('DailyFortressMainView', 'go_btn', '叫醒它！', `${red('输了不花次数')}，放心上！`),
    ],
    {
      condition: [
        ['reached', '33'],
        ['modeWaits', String(Module.DailyFortress)],
      ],
      operation: [
        ['fights', String(Battle.EBattleTypeDailyFortress)],
        ['reached', '44'],
      ],
    },
  ),
  atHome(
    1501,
    [
      on('MainView', 'campaign_btn', '礼物被吞啦！', `大家伙吞了一肚子礼物！\n${red('打得越狠，吐得越多')}！`),
      [['mode', String(Module.TrialBoss)], '找它算账！'],
      on('TrialBossMainView', 'challenge_trial_btn', '挤出来！', `它打不倒，${red('也咬不疼')}，\n随便试！`),
    ],
    {
      condition: [
        ['reached', '45'],
        ['modeWaits', String(Module.TrialBoss)],
      ],
      operation: [
        ['!modeWaits', String(Module.TrialBoss)],
        ['reached', '60'],
      ],
    },
  ),
  atHome(
    1301,
    [
      on('MainView', 'campaign_btn', '爬猫塔！', `猫咪把宝箱叼上了屋顶！\n${red('一层层打上去')}，抢回来！`),
      on('CommonEntranceView', 'wide_cards card', '就是这儿！'),
      on('ChampionView', 'challengeBtn', '冲上去！', `${red('赢了不花次数')}，\n放心往上爬！`),
    ],
    {
      condition: [
        ['reached', '17'],
        ['championFloor', '1'],
      ],
      operation: [
        ['championFloor', '2'],
        ['reached', '28'],
      ],
    },
  ),
  atHome(
    701,
    [
      toHeroes('新衣裳！', `元帅的衣柜里挂着新衣！\n${red('钻石就能换')}，先去看看！`),
      [['leader'], '点元帅！'],
      on('SummonerMainPanel', 'skinBtn', '开衣柜！'),
    ],
    { condition: [['reached', '9'], ['costumeNear']], operation: [['shown', 'SummonerSkinSubView']] },
  ),
];

export default [
  tableRows(GuideStepLO, [...BEGINNING, ...LATER]),
  tableRows(GuideFlowLO, [
    { id: 100, steps: [BEGINNING[0].id, BEGINNING[BEGINNING.length - 1].id] },
    ...LATER.map(({ id }, i) => ({ id: 101 + i, steps: [id, id] as const })),
  ]),
];
