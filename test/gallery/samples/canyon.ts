import { CanyonBuffPoolLO, CanyonLO } from '#config/tables/challenge';
import { MagicalLO } from '#config/tables/magical';
import { GameMgr } from '#core/game/GameMgr';
import { engine } from '#engine/frame/Engine';
import { Json } from '#extension/collection/Json';
import { List, toList } from '#extension/collection/List';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { BattleMgr } from '#module/battle/BattleMgr';
import { BattleModule } from '#module/battle/BattleModule';
import { SkillBTDataLoader } from '#module/battle/SkillBTDataLoader';
import { CanyonModule } from '#module/canyon/CanyonModule';
import { EntityDataLoader } from '#module/entity/EntityDataLoader';
import { HeroModule } from '#module/hero/HeroModule';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { CanyonStatusType_Canyon_Enum as Status } from '#proxy/CanyonProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { toEntities } from '#rules/battle/entities';
import { createEnemyUnit, createHeroUnit } from '#rules/battle/fighters';
import { simulateWithReport } from '#rules/battle/report';
import { teamsOf } from '../../harness/fights';
import { createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';
import { mockRankings } from './rank';

const createSampleBuffs = (count: number, first = 0) =>
  toList(
    Array.from({ length: count }, (_, i) => ({ id: CanyonBuffPoolLO.store.getValues()[(first + i * 4) % 24].id })),
  );

const createRewardItem = (code: number, num: number) => ({ type: 3, code: 30000000 + code, num });
const createCurrencyReward = (code: number, num: number) => ({ type: 1, code, num });
const rewardPreview = (...rewards: ReturnType<typeof createRewardItem>[]) => ({ rewards: toList(rewards) });

/** A canyon run in progress: some heroes are wounded and one is dead. */
function setUpRun(urlParams = new URLSearchParams(), defaultStageId = 222): void {
  createSampleHeroes();
  const status = Number(urlParams.get('status') ?? Status.LineUp);
  CanyonModule.Ins.setHeroes(
    HeroModule.Ins.heroList.slice(0, 8).map(({ uuid }, i) => ({
      hero: { uuid, life: 1000 - 110 * i },
      isAlive: i !== 2,
    })),
  );
  CanyonModule.Ins.update({
    challengeInfo: {
      buffPool: { buffs: createSampleBuffs(3), endDt: GameMgr.Ins.serverTime + 10 },
      buffs: createSampleBuffs(9, 1),
    },
    stageInfo: {
      stageId: Number(urlParams.get('wave') ?? defaultStageId),
      hStageId: 218,
      cTimes: urlParams.has('buy') ? 0 : 2,
      purchaseNum: 0,
      hasMoppedUp: true,
      status: urlParams.has('buy') ? Status.Over : status,
      rewards: rewardPreview(createCurrencyReward(2, 3_864_000), createCurrencyReward(1, 40)),
      specialRewards: rewardPreview(createRewardItem(227, 4)),
    },
  });
}

const BATTLE_TYPE = Battle.EBattleTypeCanyon;

function setUpFight(urlParams?: URLSearchParams): void {
  setUpRun(urlParams, 37);
  // The game loads the animations of the skills at login.
  SkillBTDataLoader.Ins.loadConfig(ResPathUtils.getSkillPath('data'));
  BattleMgr.Ins.init(engine.root);
  BattleModule.Ins.setConfig(BATTLE_TYPE, { name: 'canyon', hasOwnScreen: true, openResultView: () => false });
  simulateWave('wave');
}

/** Simulates the fight of the current wave and passes it to the client, as the server would. */
export function simulateWave(uuid: string): void {
  const { stageId = 1 } = CanyonModule.Ins.stageInfo ?? {};
  const wave = CanyonLO.get(stageId);
  const enemies = (Json.parse(wave?.creeps) ?? []).flatMap(
    (enemy, i, { length }) => createEnemyUnit(2101 + (length > 1 ? i : 3), enemy) ?? [],
  );
  const heroes = HeroModule.Ins.getOnPosHerosInfo().flatMap(
    (hero) => createHeroUnit(1100 + (hero.pos ?? 1), hero) ?? [],
  );
  const teams = teamsOf(heroes, enemies);
  const { rounds, outcome } = simulateWithReport(toEntities(teams), { uuid, maxRound: 20 });
  BattleModule.Ins.addNewBattle({ uuid, battleType: BATTLE_TYPE, teams, rounds, result: outcome.result });
  CanyonModule.Ins.run.startFight(uuid);
}

export default {
  CanyonBattleView: setUpFight,
  CanyonConfirmFormationView: setUpRun,
  CanyonFormationView: setUpRun,
  CanyonHeroBagView: setUpRun,
  CanyonBuffListView: setUpRun,
  CanyonBuffRewardView: () => createSampleBuffs(14),
  CanyonSelectBuffView: (urlParams?: URLSearchParams) => {
    setUpRun(urlParams);
    return { isShowQuickSelectBtn: !urlParams?.has('one') };
  },
  CanyonMagicalListView: () => {
    const magicals = MagicalLO.store.getValues().slice(0, 8);
    return EntityDataLoader.Ins.getRewardList(
      magicals.map(({ code }) => ({ type: Entity.EEntityTypeMagical, code, num: 1 })),
    );
  },
  CanyonBattleResultView: (urlParams?: URLSearchParams) => {
    setUpRun();
    const rewards = [
      createCurrencyReward(2, 3_864_000),
      createCurrencyReward(1, 240),
      ...[227, 116, 103, 104, 105, 106].map((code) => createRewardItem(code, 4)),
    ];
    return { stageId: 221, reward: new List(...rewards.slice(0, Number(urlParams?.get('count') ?? 3))) };
  },
  CanyonMainView: (urlParams?: URLSearchParams) => {
    mockRankings();
    setUpRun(urlParams);
  },
} satisfies Samples;
