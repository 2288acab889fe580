import { beforeAll, beforeEach, expect, test } from 'vitest';
import type { BattleActionVo } from '#proxy/BattleDefProto';
import {
  EAttrType_Battle_Enum as Attr,
  EBattleType_Battle_Enum,
  EBattleResult_Battle_Enum as Result,
} from '#proxy/BattleProto';
import { readTables } from '#sandbox/core/tables';
import { createEvenUnits } from '#test/harness/fights';
import { AI_TORCH_ENTITY_ID, AI_TORCH_ENTITY_SKILL_ID, BattleAIMode, BattleEntityType } from '../BattleClientDef';
import { BattleAIUtils } from './BattleAIUtils';
import { BattleSimulation } from './BattleSimulation';

beforeAll(readTables);

/** Actions of the torch. */
let torchActions: BattleActionVo[];
beforeEach(() => {
  torchActions = [];
});

const RECORDING_AGENCY = {
  startOneRound() {},
  pushBattleRes() {},
  pushBattleCmdRes: (action: BattleActionVo) => torchActions.push(action),
  endEndRound() {},
  waitClient: () => false,
  onWillFinish() {},
};

/** Creates a fight of a player who has a torch but no heroes. The enemies are as strong as in an even match. */
function createSimulation({ attack = 7, skills = [AI_TORCH_ENTITY_SKILL_ID], maxRound = 15 } = {}): BattleSimulation {
  const attrs = { [Attr.Atk]: attack, [Attr.Life]: 1000, [Attr.Defence]: 1000, [Attr.Anger]: 50 };
  const torch = BattleAIUtils.createEntity(
    EBattleType_Battle_Enum.EBattleTypeHangUpSystem,
    0,
    0,
    AI_TORCH_ENTITY_ID,
    BattleEntityType.TORCH,
    attrs,
  )!;
  torch.skillLst = skills;
  const units = [torch, ...createEvenUnits(1).filter(({ camp }) => camp === 2)];
  return new BattleSimulation(RECORDING_AGENCY, units, { uuid: 'torch', aiMode: BattleAIMode.GUIDE, maxRound });
}

const TAP_POSITION = { x: 10, y: 20, z: 0 };
const OTHER_POSITION = { x: -5, y: 0, z: 0 };

test('taps do the damage that the player sees, but not faster than the torch allows', () => {
  const fight = createSimulation();
  fight.play();
  for (let i = 0; i < 6; i++) {
    fight.update(0.06, 1);
    fight.attack(TAP_POSITION);
  }
  fight.update(0.06, 1);
  expect(torchActions).toHaveLength(3);
  expect(torchActions[0].results).toMatchObject([{ cmdVo: { touchPos: TAP_POSITION }, baseResVo: { value: -7 } }]);
});

test('without heroes, a round lasts a second, and the player loses after the last round', () => {
  const fight = createSimulation({ maxRound: 3 });
  fight.play();
  for (let i = 0; i < 12; i++) fight.update(0.25, 1);
  expect(fight.world.isEnd).toBe(false);
  fight.update(0.25, 1);
  expect(fight.world.result).toBe(Result.EBattleResultLose);
});

test('a tap after the end of the fight shows the last hit again, but does not change its result', () => {
  const fight = createSimulation({ attack: 1e9 });
  fight.update(1, 1);
  fight.attack(TAP_POSITION);
  expect(torchActions).toEqual([]);
  fight.play();
  for (let i = 0; i < 5; i++) {
    fight.update(1, 1);
    fight.attack(TAP_POSITION);
  }
  fight.update(1, 1);
  expect(fight.world.result).toBe(Result.EBattleResultWin);
  expect(torchActions).toHaveLength(5);
  fight.update(1, 1);
  fight.attack(OTHER_POSITION);
  const [lastHit, fakeHit] = torchActions.slice(-2).map(({ results }) => results[0]);
  expect(fakeHit).toMatchObject({ isSham: true, cmdVo: { touchPos: OTHER_POSITION }, baseResVo: lastHit.baseResVo });
  expect(lastHit).toMatchObject({ isSham: false, cmdVo: { touchPos: TAP_POSITION } });
});

test('a turret attacks by itself, with its own skill and the skills that follow it', () => {
  const skillsUsedByTurret = (skills: number[]) => {
    const fight = createSimulation({ skills });
    fight.autoAttack(true);
    fight.play();
    for (let i = 0; i < 15; i++) fight.update(0.1, 1);
    return torchActions.splice(0).map(({ skillId }) => skillId);
  };
  expect(skillsUsedByTurret([AI_TORCH_ENTITY_SKILL_ID])).toEqual([]);
  expect(skillsUsedByTurret([AI_TORCH_ENTITY_SKILL_ID, 1103])).toEqual([1103, 1104, 1104, 1104]);
});
