import { heroCodeOf } from '#config/tables/creep';
import type { BattleBackgroundName } from '#config/tables/stage';
import { Dictionary } from '#extension/collection/Dictionary';
import { List } from '#extension/collection/List';
import type { BattleEntityResult_BattleDef_S2C, BattleRoundVo, BattleTeam_BattleDef_S2C } from '#proxy/BattleDefProto';
import { EBattleResult_Battle_Enum, EBattleType_Battle_Enum, type SBattleInfoP_Battle_S2C } from '#proxy/BattleProto';
import type { SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import type { BattleAIMode, BattleEnterSceneType } from './BattleClientDef';
import type { BattleEntityData } from './BattleEntityData';

/** A fight, from the arrival of its record until the player has seen its result. */
export class BattleVo {
  readonly uuid: string;
  readonly battleType: EBattleType_Battle_Enum;
  /** Teams of both sides. The attacking team comes first. */
  readonly teams: List<BattleTeam_BattleDef_S2C>;
  /** Rounds of the fight. If the client simulates the fight, the rounds are added while the fight is played. */
  readonly rounds: List<BattleRoundVo>;
  readonly entityResults: List<BattleEntityResult_BattleDef_S2C>;
  /** Reward of the fight. In some fights, it arrives later, with the answer to the challenge request. */
  clientReward: SClientReward_GameDef_S2C | undefined;
  readonly hurt: number;
  result: EBattleResult_Battle_Enum;
  /** Whether the player skipped the fight. */
  isSkipped = false;

  /** Mode of the simulation. Only set if the client simulates the fight. */
  aiMode: BattleAIMode | undefined;
  maxRound = 0;
  /** Units that the feature has added to the teams, such as the torch. */
  readonly aiEntitys = new List<BattleEntityData>();
  /** Life of each unit at the end of a fight that the client simulated, by entity id. */
  readonly entityLifeResult = new Dictionary<number, number>();

  /** Key under which the battle module stores the fight's `BattleCustomParamsVo`. */
  clientKey: number | undefined;
  private isRewarded = false;

  constructor(info: SBattleInfoP_Battle_S2C) {
    this.uuid = info.uuid ?? '';
    this.battleType = info.battleType ?? EBattleType_Battle_Enum.EBattleTypeTest;
    this.teams = info.teams ?? new List();
    // Replaces enemy codes (`CreepLO`), which some servers send, with the codes of the heroes that the enemies look
    // like.
    for (const { entities } of this.teams) for (const fighter of entities) fighter.code = heroCodeOf(fighter.code);
    this.rounds = info.rounds ?? new List();
    this.entityResults = info.entityResults ?? new List();
    this.clientReward = info.clientReward;
    this.hurt = info.hurt ?? 0;
    this.result = info.result ?? EBattleResult_Battle_Enum.EBattleResultDraw;
  }

  markHandleRewarded(): void {
    this.isRewarded = true;
  }

  isRewadHanled(): boolean {
    return this.isRewarded;
  }
}

/** Settings for how a feature presents a fight. */
export interface BattleCustomParamsVo {
  battleType: EBattleType_Battle_Enum;
  enterType?: BattleEnterSceneType;
  /** Background of the fight. */
  background?: BattleBackgroundName;
  /** Data for the boss's life bar. Without it, there is no bar. */
  bossHpInfo?: { name: string; icon: string; isBuilding?: boolean };
  /** Id of the story shown before the fight; 0 for none. */
  storyID?: number;
  /** Name of the animation that announces the boss. */
  bossTips?: string;
  /** Code of the boss to introduce; 0 for none. */
  bossDescCode?: number;
  args?: { sectionType?: number; sectionId?: number; round?: number; delayEnd?: number; icon?: string; ext?: unknown };
}
