import type { BattleActionVo } from '#proxy/BattleDefProto';
import type { BtNodeVo } from '../tree/nodeKind';
import { wait } from '../tree/nodes/wait';
import type { BattleEntityData } from './BattleEntityData';
import type { BattleCustomParamsVo } from './BattleVo';
import { battleEnd, entityEnd, roundStart } from './nodes/turns';

/** How the fighters come on, and what is said before. */
export const buildEnter = (_units: readonly BattleEntityData[], _params?: BattleCustomParamsVo): BtNodeVo =>
  wait({ Duration: 0.5 });

export const buildRound = (round: number): BtNodeVo => roundStart({ round });

/** What a unit does, with the tree of its skill; its results come with it. */
export const buildAction = ({ entityId }: BattleActionVo): BtNodeVo => entityEnd({ entityID: entityId });

/** `flag` is 1 for a report without rounds. */
export const buildEnd = (flag: number, ext?: unknown): BtNodeVo => battleEnd({ flag, ext });
