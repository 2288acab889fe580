import { JumpMgr } from '#core/jump/JumpMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { engine } from '#engine/frame/Engine';
import { List, toList } from '#extension/collection/List';
import { BattleMgr } from '#module/battle/BattleMgr';
import { BattleModule } from '#module/battle/BattleModule';
import { ResultHooks } from '#module/battle/result/ResultHooks';
import { BattleTeam_BattleDef_S2C } from '#proxy/BattleDefProto';
import { EBattleResult_Battle_Enum as Result, EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import type { BaseInfo_GameDef_S2C, SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import { SUMMONER_SLOT } from '#rules/battle/BattleClientDef';
import type { BattleVo } from '#rules/battle/BattleVo';
import { toEntities } from '#rules/battle/entities';
import { createHeroUnit, createLeaderUnit } from '#rules/battle/fighters';
import { simulateWithReport } from '#rules/battle/report';
import { unitCodeOf } from '../../harness/fights';
import type { Samples } from '../views';

const OWN_INFO = { playerId: 100001, name: '阿黄元帅', level: 68, avatar: 'avatar/retriever_guard' };
const RIVAL_INFO = { playerId: 100002, name: '爱拆家的二哈', level: 66, avatar: 'avatar/husky_page' };

const PLAYER_MODELS = ['shiba_flame', 'collie_star', 'corgi_wind', 'bulldog_wall', 'poodle_sweet'];
const RIVAL_MODELS = ['husky_frost', 'corgi_cannon', 'dalmatian_reaper', 'samoyed_snow', 'retriever_sun'];
const BOSS_MODELS = ['boss_cat', 'foe_cat', 'foe_storm'];

const LEADERS = [
  { level: 131, dermaCode: 100001, skills: [5001, 5005, 5002] },
  { level: 104, dermaCode: 100003, skills: [5003, 5004] },
];

function createTeam(camp: number, models: readonly string[], level: number, baseInfo?: BaseInfo_GameDef_S2C) {
  const entities = models.flatMap((model, i) => {
    const hero = { code: unitCodeOf(model), level: level - i * 3, sectionLevel: 4 };
    return createHeroUnit(camp * 1000 + 101 + i, hero) ?? [];
  });
  // Adds the leader, who is part of every player's team.
  if (baseInfo) entities.push(createLeaderUnit(entities, camp * 1000 + 100 + SUMMONER_SLOT, LEADERS[camp - 1]));
  return Object.assign(new BattleTeam_BattleDef_S2C(), { camp, baseInfo, entities: toList(entities) });
}

interface FightOptions {
  battleType?: Type;
  result?: Result;
  enemies?: readonly string[];
  clientReward?: SClientReward_GameDef_S2C;
}

const createRewardItem = (code: number, num: number) => ({ type: 3, code: 30000000 + code, num });
const clientReward: SClientReward_GameDef_S2C = {
  items: new List(
    createRewardItem(183, 1),
    createRewardItem(166, 20),
    createRewardItem(110, 30),
    createRewardItem(104, 5),
    createRewardItem(107, 36_000),
  ),
};

/** Sample fights, in the order in which the result view shows them. */
const SAMPLE_FIGHTS: Readonly<Record<string, FightOptions>> = {
  victory: { clientReward },
  defeat: { result: Result.EBattleResultLose },
  bare: {},
  draw: { result: Result.EBattleResultDraw },
  arena: { battleType: Type.EBattleTypeSeasonArena, clientReward },
  boss: { battleType: Type.EBattleTypeHangUpSystem, enemies: BOSS_MODELS },
  guild: { battleType: Type.EBattleTypeGuildTranscript, result: Result.EBattleResultLose, enemies: BOSS_MODELS },
};

export function createSampleFight(uuid: string, options: FightOptions = SAMPLE_FIGHTS[uuid]): BattleVo {
  const {
    battleType = Type.EBattleTypePvP,
    result = Result.EBattleResultWin,
    enemies = RIVAL_MODELS,
    clientReward,
  } = options;
  const isCampaign = battleType === Type.EBattleTypeHangUpSystem;
  const teams = new List(
    createTeam(1, PLAYER_MODELS, 131, isCampaign ? undefined : OWN_INFO),
    createTeam(
      2,
      enemies,
      result === Result.EBattleResultWin ? 104 : 170,
      enemies === RIVAL_MODELS ? RIVAL_INFO : undefined,
    ),
  );
  const { rounds, outcome } = simulateWithReport(toEntities(teams), { uuid, maxRound: 20 });
  const entityResults = toList(Array.from(outcome.entites, ([entityId, { life }]) => ({ entityId, life })));
  BattleModule.Ins.addNewBattle({ uuid, battleType, result, teams, rounds, entityResults, clientReward });
  return BattleModule.Ins.getBattleByUUID(uuid)!;
}

let shownFightCount = 0;

/** Returns another sample fight each time the view opens. */
function createNextFight(): { uuid: string } {
  ResultHooks.Ins.seasonPoints = () => ({ grade: 25, tGrade: -12 });
  for (const module of [Module.Hero, Module.Equip, Module.HeroGaCha, Module.ToyMaker]) {
    if (!JumpMgr.Ins.getModuleJumpConfig(module)) JumpMgr.Ins.addModuleJumpConfig(module, () => {});
  }
  UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => true);
  const uuids = Object.keys(SAMPLE_FIGHTS);
  return createSampleFight(uuids[shownFightCount++ % uuids.length]);
}

/** Plays a sample fight from its start. Returns its battle type. */
export function playSampleFight(name: string, options?: FightOptions): Type {
  BattleModule.Ins.onExitGame();
  const { uuid, battleType } = createSampleFight(name, options);
  BattleMgr.Ins.init(engine.root);
  BattleMgr.Ins.sceneOf(battleType).setBattleUUID(uuid);
  return battleType;
}

export default {
  BattleFrame: () => playSampleFight('arena'),
  BattleResultView: createNextFight,
  BattleStatisticsView: () => createSampleFight('arena'),
} satisfies Samples;
