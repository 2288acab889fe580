import type { BattleActionVo } from '#proxy/BattleDefProto';
import type { BtNodeVo } from '../tree/nodeKind';
import { sequence } from '../tree/nodes/composites';
import { wait } from '../tree/nodes/wait';
import { BattleEnterSceneType } from './BattleClientDef';
import type { BattleEntityData } from './BattleEntityData';
import type { BattleCustomParamsVo } from './BattleVo';
import { enterScene } from './nodes/entrance';
import { bossDesc, bossTip, story } from './nodes/interludes';
import { threat } from './nodes/threat';
import { battleEnd, battleReady, entityEnd, entityStart, roundStart } from './nodes/turns';
import { treeOfSkill } from './skillTrees';

/** Seconds that a unit takes whose skill nothing shows. */
const PLAIN_ACTION = 0.5;

/** What leads to the fight, the warning of a boss, the fighters, the boss's introduction. */
export function buildEnter(fighters: readonly BattleEntityData[], params?: BattleCustomParamsVo): BtNodeVo {
  const { storyID, bossTips, bossDescCode, enterType = BattleEnterSceneType.Normal } = params ?? {};
  return sequence(
    ...(storyID ? [story({ id: storyID })] : []),
    ...(bossTips ? [bossTip({ animation: bossTips })] : []),
    enterScene({ allEntity: fighters.map(({ entityId }) => entityId), type: enterType }),
    ...(bossDescCode ? [bossDesc({ code: bossDescCode })] : []),
    battleReady({}),
  );
}

export const buildStartParser = (round: number, delay: number): BtNodeVo =>
  sequence(roundStart({ round }), wait({ Duration: delay }));

/** What a unit does, from the beginning to the end of its turn. Results that come by themselves only land. */
export function buildAction({ entityId, skillId }: BattleActionVo): BtNodeVo {
  if (entityId === 0) return entityEnd({ entityID: entityId });
  const tree = treeOfSkill(skillId) ?? wait({ Duration: PLAIN_ACTION });
  return sequence(
    entityStart({ entityID: entityId }),
    threat({ entityID: entityId }),
    tree,
    entityEnd({ entityID: entityId }),
  );
}

/** The end of a report. `flag` is 1 for one without rounds. */
export const buildEndParser = (flag: number, ext?: unknown): BtNodeVo => battleEnd({ flag, ext });
