import { heroCodeOf } from '#config/tables/creep';
import type { PlaceName } from '#config/tables/stage';
import { Dictionary } from '#extension/collection/Dictionary';
import { List } from '#extension/collection/List';
import type { BattleEntityResult_BattleDef_S2C, BattleRoundVo, BattleTeam_BattleDef_S2C } from '#proxy/BattleDefProto';
import { EBattleResult_Battle_Enum, EBattleType_Battle_Enum, type SBattleInfoP_Battle_S2C } from '#proxy/BattleProto';
import type { SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import type { BattleAIMode, BattleEnterSceneType } from './BattleClientDef';
import type { BattleEntityData } from './BattleEntityData';

/** One fight, from the moment its record arrives until its result was seen. */
export class BattleVo {
  readonly uuid: string;
  readonly battleType: EBattleType_Battle_Enum;
  /** The attacking side comes first. */
  readonly teams: List<BattleTeam_BattleDef_S2C>;
  /** Of a fight that the client decides they are written while it plays. */
  readonly rounds: List<BattleRoundVo>;
  readonly entityResults: List<BattleEntityResult_BattleDef_S2C>;
  /** For some fights the answer to the challenge brings it, while they play. */
  clientReward: SClientReward_GameDef_S2C | undefined;
  readonly hurt: number;
  result: EBattleResult_Battle_Enum;
  /** The player didn't want to see it to its end. */
  isSkipped = false;

  /** Set by the feature whose fights the client decides. */
  aiMode: BattleAIMode | undefined;
  maxRound = 0;
  /** Units that the feature adds. */
  readonly aiEntitys = new List<BattleEntityData>();
  /** The lives at the end of a fight that the client decided. */
  readonly entityLifeResult = new Dictionary<number, number>();

  /** Names its `BattleCustomParamsVo` in the battle module. */
  clientKey: number | undefined;
  private isRewarded = false;

  constructor(info: SBattleInfoP_Battle_S2C) {
    this.uuid = info.uuid ?? '';
    this.battleType = info.battleType ?? EBattleType_Battle_Enum.EBattleTypeTest;
    this.teams = info.teams ?? new List();
    // Some servers name enemies by codes of their own. From here on all codes are those of heroes.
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

/** How a feature wants one of its fights presented. */
export interface BattleCustomParamsVo {
  battleType: EBattleType_Battle_Enum;
  enterType?: BattleEnterSceneType;
  /** Where the fight takes place. */
  place?: PlaceName;
  /** Without it there is no life bar of the boss. */
  bossHpInfo?: { name: string; icon: string; isBuilding?: boolean };
  /** The story that the fight begins with; 0 for none. */
  storyID?: number;
  /** The animation that warns of the boss. */
  bossTips?: string;
  /** The boss that is introduced; 0 for none. */
  bossDescCode?: number;
  args?: { sectionType?: number; sectionId?: number; round?: number; delayEnd?: number; icon?: string; ext?: unknown };
}
