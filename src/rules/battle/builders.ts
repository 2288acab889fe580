import type { BattleActionVo } from '#proxy/BattleDefProto';
import type { BtNodeVo } from '../behaviorTree/defineNodeType';
import { sequence } from '../behaviorTree/nodes/composites';
import { wait } from '../behaviorTree/nodes/wait';
import { BattleEnterSceneType } from './BattleClientDef';
import type { BattleEntityData } from './BattleEntityData';
import type { BattleCustomParamsVo } from './BattleVo';
import { enterScene } from './nodes/entrance';
import { showBossIntroduction, showBossWarning, story } from './nodes/interludes';
import { battleEnd, battleReady, entityEnd, entityStart, roundStart } from './nodes/turns';
import { warnOfCriticalHit } from './nodes/warnOfCriticalHit';
import { treeOfSkill } from './skillTrees';

/** Duration of an action without an animation, in seconds. */
const PLAIN_ACTION_DURATION = 0.5;

/**
 * Returns what happens before the first round: a story, the warning about a boss, the entrance of the units, and the
 * boss's introduction.
 */
export function buildEnter(fighters: readonly BattleEntityData[], params?: BattleCustomParamsVo): BtNodeVo {
  const { storyID, bossTips, bossDescCode, enterType = BattleEnterSceneType.Normal } = params ?? {};
  return sequence(
    ...(storyID ? [story({ id: storyID })] : []),
    ...(bossTips ? [showBossWarning({ animation: bossTips })] : []),
    enterScene({ allEntity: fighters.map(({ entityId }) => entityId), type: enterType }),
    ...(bossDescCode ? [showBossIntroduction({ code: bossDescCode })] : []),
    battleReady({}),
  );
}

export const buildStartParser = (round: number, delay: number): BtNodeVo =>
  sequence(roundStart({ round }), wait({ Duration: delay }));

/**
 * Returns the node that plays a unit's whole turn. Results that no unit has caused are applied without an animation.
 */
export function buildAction({ entityId, skillId }: BattleActionVo): BtNodeVo {
  if (entityId === 0) return entityEnd({ entityID: entityId });
  const tree = treeOfSkill(skillId) ?? wait({ Duration: PLAIN_ACTION_DURATION });
  return sequence(
    entityStart({ entityID: entityId }),
    warnOfCriticalHit({ entityID: entityId }),
    tree,
    entityEnd({ entityID: entityId }),
  );
}

/** Returns the node that ends the playback of a fight. `flag` is 1 if the report has no rounds. */
export const buildEndParser = (flag: number, ext?: unknown): BtNodeVo => battleEnd({ flag, ext });
