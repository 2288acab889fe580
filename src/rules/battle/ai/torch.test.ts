import { beforeAll, beforeEach, expect, test } from 'vitest';
import type { BattleActionVo } from '#proxy/BattleDefProto';
import {
  EAttrType_Battle_Enum as Attr,
  EBattleType_Battle_Enum,
  EBattleResult_Battle_Enum as Result,
} from '#proxy/BattleProto';
import { readTables } from '#sandbox/core/tables';
import { evenMatch } from '#test/harness/fights';
import { AI_TORCH_ENTITY_ID, AI_TORCH_ENTITY_SKILL_ID, BattleAIMode, BattleEntityType } from '../BattleClientDef';
import { BattleAIUtils } from './BattleAIUtils';
import { BattleSimulation } from './BattleSimulation';

beforeAll(readTables);

/** Actions of the torch. */
let strikes: BattleActionVo[];
beforeEach(() => {
  strikes = [];
});

const SCENE = {
  startOneRound() {},
  pushBattleRes() {},
  pushBattleCmdRes: (action: BattleActionVo) => strikes.push(action),
  endEndRound() {},
  waitClient: () => false,
  onWillFinish() {},
};

/** Creates a fight of the player without heroes, against the enemies of an even match. */
function simulation({ attack = 7, skills = [AI_TORCH_ENTITY_SKILL_ID], maxRound = 15 } = {}): BattleSimulation {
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
  const units = [torch, ...evenMatch(1).filter(({ camp }) => camp === 2)];
  return new BattleSimulation(SCENE, units, { uuid: 'torch', aiMode: BattleAIMode.GUIDE, maxRound });
}

const place = { x: 10, y: 20, z: 0 };
const there = { x: -5, y: 0, z: 0 };

test('taps do the damage that the player sees, but not faster than the torch allows', () => {
  const fight = simulation();
  fight.play();
  for (let i = 0; i < 6; i++) {
    fight.update(0.06, 1);
    fight.attack(place);
  }
  fight.update(0.06, 1);
  expect(strikes).toHaveLength(3);
  expect(strikes[0].results).toMatchObject([{ cmdVo: { touchPos: place }, baseResVo: { value: -7 } }]);
});

test('without heroes, a round lasts a second, and the player loses after the last round', () => {
  const fight = simulation({ maxRound: 3 });
  fight.play();
  for (let i = 0; i < 12; i++) fight.update(0.25, 1);
  expect(fight.world.isEnd).toBe(false);
  fight.update(0.25, 1);
  expect(fight.world.result).toBe(Result.EBattleResultLose);
});

test('a tap after the end only shows the last hit again, without changing its record', () => {
  const fight = simulation({ attack: 1e9 });
  fight.update(1, 1);
  fight.attack(place);
  expect(strikes).toEqual([]);
  fight.play();
  for (let i = 0; i < 5; i++) {
    fight.update(1, 1);
    fight.attack(place);
  }
  fight.update(1, 1);
  expect(fight.world.result).toBe(Result.EBattleResultWin);
  expect(strikes).toHaveLength(5);
  fight.update(1, 1);
  fight.attack(there);
  const [last, sham] = strikes.slice(-2).map(({ results }) => results[0]);
  expect(sham).toMatchObject({ isSham: true, cmdVo: { touchPos: there }, baseResVo: last.baseResVo });
  expect(last).toMatchObject({ isSham: false, cmdVo: { touchPos: place } });
});

test('a turret attacks by itself, with its own skill and the skills that follow it', () => {
  const fire = (skills: number[]) => {
    const fight = simulation({ skills });
    fight.autoAttack(true);
    fight.play();
    for (let i = 0; i < 15; i++) fight.update(0.1, 1);
    return strikes.splice(0).map(({ skillId }) => skillId);
  };
  expect(fire([AI_TORCH_ENTITY_SKILL_ID])).toEqual([]);
  expect(fire([AI_TORCH_ENTITY_SKILL_ID, 1103])).toEqual([1103, 1104, 1104, 1104]);
});
