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

type GuideSign = readonly [target: GuideCall<GuideFinder>, ...words: GuideTexts];
type Step = Parameters<typeof tableRows<typeof GuideStepLO.columns>>[1][number];

const highlight = (text: string) => `<color=#d44c31>${text}</c>`;

const heroesSign = (...words: GuideTexts): GuideSign => [['menu', String(Module.Hero)], ...words];
const equipmentSign = (...words: GuideTexts): GuideSign => [['menu', String(Module.Equip)], ...words];
const nodeSign = (view: string, node: string, ...words: GuideTexts): GuideSign => [
  ['node', view, ...node.split(' ')],
  ...words,
];

/** Creates a step of the guide. Its signs point at the buttons that the player should tap, one after the other. */
const createStep = (
  id: number,
  signs: readonly GuideSign[],
  options: Pick<Step, 'condition' | 'operation'> & Partial<Step>,
): Step => ({
  id,
  target: signs.map(([target]) => target),
  tips: signs.map(([, ...words]) => words),
  toucharea: '',
  lockID: 0,
  guideType: GuideOperationType.BUTTON_TAP,
  storyID: 0,
  offset: [0, 0],
  ...options,
});

/**
 * Creates a step that never interrupts the player. It starts when the player returns to the home screen and no other
 * view is open.
 */
const createHomeStep = (
  id: number,
  signs: readonly GuideSign[],
  { condition, operation }: Record<'condition' | 'operation', readonly GuideCondition[]>,
): Step => createStep(id, signs, { condition: [['cameHome'], ...condition], operation });

/** Signs that show how to put a new hero into the team, and how to leave the formation view. */
const teamSigns = (...words: GuideTexts): GuideSign[] => [
  heroesSign(...words),
  nodeSign('HeroMainView', 'formationBtn', '去布阵'),
  [['freeHero'], '就是它！', `点一下，它就${highlight('冲上去')}了！`],
  [['teamDone'], '排好啦！'],
];

const potSigns = (...words: GuideTexts): GuideSign[] => [
  nodeSign('HangUpView', 'btn_offline_reward', ...words),
  nodeSign('HangupOfflineRewardView', 'blueButton', '全拿走！'),
];

/** Code of the hero who joins the player after the first boss. */
const joiningHeroSubType = String(PLAYER_HEROES.find(({ id }) => id === 'samoyed_nurse')!.subType);

/** Tab of the friends view that lists friend requests. */
const REQUESTS_TAB = '4';
/** Tab of the friends view that shows pets. */
const PETS_TAB = '2';

/** Tab of the bag with items that can be used. */
const USABLE_ITEMS_TAB = '2';

/** Tab of the hero view that shows gear. */
const GEAR_TAB = '1';
/** Tab of the hero view that shows runes. */
const RUNES_TAB = '3';

/** Name of the first enemy in the campaign. */
const FIRST_ENEMY_NAME = ENEMIES.find(({ subType }) => creepId(subType) === STAGES[0].waves[0].creeps[0][0])!.name;

/** Guide for the first three minutes of the game. Players who have already got further don't need it. */
const FIRST_STEPS: readonly Step[] = [
  createStep(
    101,
    [[['foe'], '快点它！', `嘘！${FIRST_ENEMY_NAME}来偷狗粮！\n${highlight('用手指点它')}，把它打跑！`]],
    {
      condition: [['shown', 'HangUpView']],
      operation: [['!tapsStopped'], ['reached', '2']],
      toucharea: ['round', '118'],
      guideType: GuideOperationType.EVENT_INTERACT,
      offset: [0, 66],
    },
  ),
  createStep(
    102,
    [
      heroesSign('开饭啦！', `狗粮堆成山啦！\n快去${highlight('狗将')}窝里开饭！`),
      [['summonerButton'], '升级！', `元帅先吃头一口！\n${highlight('他越壮，你的火越旺')}。`],
    ],
    {
      // This step appears during the first stage, because the heroes would lose the last wave without an upgrade.
      condition: [['reached', '1', '2']],
      operation: [['summonerLevel', '2']],
    },
  ),
  createStep(
    103,
    [
      heroesSign('开饭啦！'),
      [['heroButton'], '喂饱它！', `狗将们的口水流一地！\n${highlight('一个个喂')}，谁也别落下！`],
    ],
    { condition: [['summonerLevel', '2']], operation: [['!heroCanRise'], ['reached', '5']] },
  ),
  createStep(104, [[['menu', String(Module.Risk)], '回去打架！']], {
    condition: [['summonerLevel', '2']],
    operation: [['shown', 'HangUpView']],
  }),
  createHomeStep(105, teamSigns('新伙伴！', `新伙伴到家啦！\n快派它${highlight('上阵')}露一手！`), {
    condition: [['ownsHero', joiningHeroSubType]],
    operation: [['teamStands'], ['reached', '12']],
  }),
  createHomeStep(106, potSigns('开锅啦！', `打架时，锅也没闲着。\n${highlight('满满一锅')}，趁热收！`), {
    condition: [['reached', '5'], ['potWaits']],
    operation: [['!potWaits'], ['reached', '12']],
  }),
];

const recruitSigns = (...words: GuideTexts): GuideSign[] => [
  nodeSign('HangUpView', 'Gacha', ...words),
  nodeSign('GashaponMainView', 'btn_1', '下竿！'),
];

const toyMachineSigns = (...words: GuideTexts): GuideSign[] => [
  nodeSign('HangUpView', 'ToyMaker', ...words),
  nodeSign('ToyMakerView', 'btn_common', '免费抓！'),
];

/** Signs that lead to a tab about the first hero of the team. */
const heroTabSigns = (page: string, ...words: GuideTexts): GuideSign[] => [
  heroesSign(...words),
  [['hero'], '就是它！'],
  [['tab', 'HeroQuickTrainView', page], '这一页！'],
];

/**
 * Creates a step that shows how to put on gear of a type for the first time. It appears while the player's campaign
 * stage is between `from` and `until`. The gear may still be in its box.
 */
const createGearStep = (id: number, type: Entity, [from, until]: [string, string], signs: readonly GuideSign[]): Step =>
  createHomeStep(id, signs, {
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
 * Creates a step that leads to an item in the bag after a defeat. The step ends when a view opens in which the player
 * chooses an amount or a reward.
 */
const createBagItemStep = (id: number, name: ItemName, page: string, speech: string, buttonText: string): Step => {
  const code = String(item(name)[1]);
  const signs: GuideSign[] = [
    [['menu', String(Module.Bag)], '翻背包！', speech],
    [['tab', 'BagView', USABLE_ITEMS_TAB], '看这边！'],
    [['gift', code], buttonText],
  ];
  return createStep(id, signs, { condition: [['lost'], ['giftWaits', code]], operation: [['shown', page]] });
};

/** Steps that are shown once, when they are useful. After a defeat they lead to something that the player lacks. */
const LATER_STEPS: readonly Step[] = [
  // This step comes before the step for the team, because the hero from the box needs a place in the team, too.
  createBagItemStep(
    111,
    'heroChoice',
    'BagItemUseView',
    `没打过？背包里有大礼！\n${highlight('精英狗将')}任你挑！`,
    '打开它！',
  ),
  createStep(110, teamSigns('派帮手！', `没打过？新伙伴还闲着！\n派它${highlight('上阵')}，再来一回！`), {
    condition: [['lost'], ['heroWaits']],
    operation: [['teamStands']],
  }),
  createStep(
    113,
    [
      heroesSign('换将！', `没打过？高手在家睡觉！\n${highlight('无损换将')}，等级不会丢！`),
      nodeSign('HeroMainView', 'formationBtn', '去布阵'),
      [['freeHero'], '先上这只！'],
      [['leaver'], '按住不放！', `手指${highlight('按住它')}，\n它就让位给高手！`],
      nodeSign('HeroChangePutDownPanel', 'lossLessChangeBtn', '就选这个！'),
      [['heir'], '就是它！'],
    ],
    { condition: [['lost'], ['heirWaits']], operation: [['!heirWaits']] },
  ),
  // Steps for items in the bag come before steps for upgrades that cost something.
  createBagItemStep(
    112,
    'hourglass',
    'BagNonselectableItemUsePanel',
    `没打过？背包里有沙漏！\n${highlight('倒一倒')}，狗粮哗哗来！`,
    '倒过来！',
  ),
  // Equipment adds more strength for the same food than any other upgrade. So this step is also shown to players who
  // already know the equipment view.
  createStep(502, [equipmentSign('磨磨刀！', `没打过？刀都钝了！\n${highlight('磨一磨')}，再来一回！`)], {
    condition: [['lost'], ['equipWaits']],
    operation: [['shown', 'HeroEquipMainView']],
  }),
  createStep(109, recruitSigns('钓狗将！', `没打过？帮手不够！\n${highlight('钓一只')}，再来一回！`), {
    condition: [['lost'], ['freeDrawWaits']],
    operation: [['!freeDrawWaits']],
  }),
  createStep(
    301,
    [
      nodeSign(
        'HangUpView',
        'resourceBar buttonAdd',
        '点加号！',
        `没打过？多吃才有劲！\n${highlight('头一回免费')}，快去换！`,
      ),
      nodeSign('TouchGoldView', 'freeBtn', '免费！'),
    ],
    { condition: [['lost'], ['freeFoodWaits']], operation: [['!freeFoodWaits']] },
  ),
  createStep(402, potSigns('开锅！', `没打过？锅里还有饭呢！\n${highlight('全倒出来')}，再来一回！`), {
    condition: [['lost'], ['potWaits'], ['potOutweighsPurse']],
    operation: [['!potWaits']],
  }),
  createStep(401, [heroesSign('喂狗将！', `汪呜！没打过？不丢人。\n${highlight('喂饱狗将')}，再来一回！`)], {
    condition: [['lost'], ['heroCanRise']],
    operation: [['shown', 'HeroMainView']],
  }),
  createStep(602, toyMachineSigns('抓玩具！', `没打过？缺个玩具壮胆！\n${highlight('抓一个')}，再来一回！`), {
    condition: [['lost'], ['!heroCanRise'], ['freeGrabWaits']],
    operation: [['!freeGrabWaits']],
  }),
  createHomeStep(108, recruitSigns('钓狗将！', `草丛里有动静！\n${highlight('头一竿免费')}，香肠备好！`), {
    condition: [['freeDrawWaits']],
    operation: [['!freeDrawWaits'], ['reached', '20']],
  }),
  createHomeStep(107, teamSigns('又来一只！', `队里还空着一个位子！\n快让新伙伴${highlight('上阵')}！`), {
    condition: [['reached', '9'], ['heroWaits']],
    operation: [['teamStands'], ['reached', '20']],
  }),
  createHomeStep(
    201,
    [
      [['torch'], '点元帅！', `捡到一根竹火把！\n${highlight('点着它')}，手指歇一歇。`],
      nodeSign('HangupTorchView', 'btnUse', '点火！'),
    ],
    { condition: [['torchWaits']], operation: [['torchBurns'], ['reached', '20']] },
  ),
  createHomeStep(
    501,
    [
      equipmentSign('磨磨刀！', `刀剑盔甲都到啦！\n${highlight('磨一磨')}，首领都发抖！`),
      nodeSign('HeroEquipMainView', 'oneKeyUpLevelBtn', '全部强化！'),
    ],
    { condition: [['reached', '6'], ['equipWaits']], operation: [['equipRaised'], ['reached', '20']] },
  ),
  createHomeStep(601, toyMachineSigns('抓玩具！', `玩具机亮灯啦！\n${highlight('头一抓免费')}，爪子别抖！`), {
    condition: [['freeGrabWaits']],
    operation: [['!freeGrabWaits'], ['reached', '28']],
  }),
  createHomeStep(
    801,
    [
      nodeSign('HangUpView', 'TASK', '写作业！', `每天都有小作业！\n做完一张，${highlight('奖励一份')}！`),
      nodeSign('TaskView', 'scrollerView go_btn', '领奖励！'),
    ],
    { condition: [['reached', '6'], ['taskWaits']], operation: [['!taskWaits'], ['reached', '20']] },
  ),
  createHomeStep(
    911,
    [
      nodeSign('MainView', 'campaign_btn', '去冒险！', `擂台上有狗在叫阵！\n${highlight('头一场免费')}，敢不敢上？`),
      [['mode', String(Module.SeasonArena)], '上擂台！'],
      nodeSign(
        'SeasonArenaMainView',
        'rival5 challenge_Btn',
        '就挑它！',
        `越往上越厉害，\n${highlight('积分也越多')}。`,
      ),
    ],
    { condition: [['arenaWaits']], operation: [['!arenaWaits'], ['reached', '80']] },
  ),
  createHomeStep(
    901,
    [
      [['menu', String(Module.CrystalTower)], '敲水晶！', `首领掉了几颗水晶！\n里面${highlight('冻着宝贝')}，快敲开！`],
      nodeSign('CrystalTowerMainView', 'open_btn', '敲三下！'),
    ],
    { condition: [['reached', '9'], ['crystalWaits']], operation: [['crystalOpened'], ['reached', '20']] },
  ),
  createHomeStep(
    1801,
    [
      nodeSign('HangUpView', 'FRIEND', '交朋友！', `咚咚咚！有元帅来敲门。\n${highlight('点个头')}，就是好朋友！`),
      [['tab', 'FriendView', REQUESTS_TAB], '在门口！'],
      nodeSign('FriendView', 'btn_agreeAll', '点个头！'),
    ],
    { condition: [['reached', '15'], ['friendWaits']], operation: [['!friendWaits'], ['reached', '30']] },
  ),
  createHomeStep(
    1803,
    [
      nodeSign('HangUpView', 'FRIEND', '来客人啦！', `别家元帅闻着香味来啦！\n${highlight('请来帮工')}，饼干管够！`),
      [['tab', 'FriendView', PETS_TAB], '这边！'],
      nodeSign('FriendView', 'arrestBtn', '放蛋糕！'),
      nodeSign('FriendPetArrestPanel', 'arrestBtn', '就请TA！', `第一位最好请，\n${highlight('谁也不会吃亏')}！`),
      nodeSign('FriendPetChallengePanel', 'challengeBtn', '开饭！'),
    ],
    { condition: [['reached', '37'], ['petWaits']], operation: [['!petWaits'], ['reached', '60']] },
  ),
  createHomeStep(
    1101,
    [nodeSign('HangUpView', 'Guild', '找伙伴！', `隔壁有一大窝狗在招人！\n${highlight('一起打架')}，有肉同吃！`)],
    {
      condition: [['reached', '21'], ['guildless']],
      operation: [
        ['shown', 'GuildApplicationView'],
        ['reached', '40'],
      ],
    },
  ),
  createHomeStep(
    1102,
    [
      nodeSign('HangUpView', 'Guild', '去报到！', `消防栓边上排着队呢！\n${highlight('天天报到')}，贡献到手！`),
      nodeSign('GuildMainView', 'build_kxzx', '就是这儿！'),
      nodeSign('GuildManagerCenterView', 'signInBtn', '按爪印！'),
    ],
    { condition: [['reached', '21'], ['signInWaits']], operation: [['!signInWaits'], ['reached', '40']] },
  ),
  createHomeStep(
    1091,
    [
      nodeSign('HangUpView', 'btn_canyon', '守峡谷！', `洗澡水涨到峡谷口啦！\n${highlight('全员出动')}，谁也不洗澡！`),
      nodeSign('CanyonMainView', 'challenge_btn', '挡住它！'),
      nodeSign(
        'CanyonConfirmFormationView',
        'enter_btn',
        '冲啊！',
        `伤势会带到下一波，\n${highlight('留几只')}在后面歇着。`,
      ),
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
  createGearStep(
    1201,
    Entity.EEntityTypeRune,
    ['29', '60'],
    [
      ...heroTabSigns(RUNES_TAB, '镶符文！', `首领吐出几袋彩石头！\n${highlight('镶上项圈')}，力气大增！`),
      nodeSign('HeroQuickTrainView', 'replaceBtn', '镶一颗！'),
      nodeSign('RuneSelectView', 'boxBtn', '开袋子！'),
      nodeSign('RuneSelectView', 'runeList operateBtn', '就这颗！'),
    ],
  ),
  createGearStep(
    1202,
    Entity.EEntityTypeMagical,
    ['49', '80'],
    [
      ...heroTabSigns(GEAR_TAB, '醒神器！', `首领怀里掉出个匣子！\n${highlight('神器')}睡在里面，叫醒它！`),
      nodeSign('HeroQuickTrainView', 'magicalSlot', '放这儿！'),
      nodeSign('MagicalSelectPanel', 'boxBtn', '开匣子！'),
      nodeSign('MagicalSelectPanel', 'magicals btn_wear', '就是它！'),
    ],
  ),
  createHomeStep(
    1401,
    [
      nodeSign('MainView', 'campaign_btn', '做噩梦啦！', `伙伴们睡不安稳！\n${highlight('把噩梦赶跑')}，睡个好觉！`),
      [['mode', String(Module.DailyFortress)], '进梦里！'],
      nodeSign('DailyFortressMainView', 'go_btn', '叫醒它！', `${highlight('输了不花次数')}，放心上！`),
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
  createHomeStep(
    1501,
    [
      nodeSign(
        'MainView',
        'campaign_btn',
        '礼物被吞啦！',
        `大家伙吞了一肚子礼物！\n${highlight('打得越狠，吐得越多')}！`,
      ),
      [['mode', String(Module.TrialBoss)], '找它算账！'],
      nodeSign(
        'TrialBossMainView',
        'challenge_trial_btn',
        '挤出来！',
        `它打不倒，${highlight('也咬不疼')}，\n随便试！`,
      ),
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
  createHomeStep(
    1301,
    [
      nodeSign(
        'MainView',
        'campaign_btn',
        '爬猫塔！',
        `猫咪把宝箱叼上了屋顶！\n${highlight('一层层打上去')}，抢回来！`,
      ),
      nodeSign('CommonEntranceView', 'wide_cards card', '就是这儿！'),
      nodeSign('ChampionView', 'challengeBtn', '冲上去！', `${highlight('赢了不花次数')}，\n放心往上爬！`),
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
  createHomeStep(
    701,
    [
      heroesSign('新衣裳！', `元帅的衣柜里挂着新衣！\n${highlight('钻石就能换')}，先去看看！`),
      [['leader'], '点元帅！'],
      nodeSign('SummonerMainPanel', 'skinBtn', '开衣柜！'),
    ],
    { condition: [['reached', '9'], ['costumeNear']], operation: [['shown', 'SummonerSkinSubView']] },
  ),
];

export default [
  tableRows(GuideStepLO, [...FIRST_STEPS, ...LATER_STEPS]),
  tableRows(GuideFlowLO, [
    { id: 100, steps: [FIRST_STEPS[0].id, FIRST_STEPS[FIRST_STEPS.length - 1].id] },
    ...LATER_STEPS.map(({ id }, i) => ({ id: 101 + i, steps: [id, id] as const })),
  ]),
];
