import type { AttrList } from '#config/tables/attribute';
import type { BuffLO } from '#config/tables/skill';
import { Json } from '#extension/collection/Json';
import { EBuffType_Battle_Enum as Type } from '#proxy/BattleProto';

const attrListCache = new WeakMap<BuffLO, AttrList>();

/** A buff on a unit. */
export class BattleAIBuffData {
  /** False if the buff's handler has ended it early. */
  isValid = true;
  startRound = 0;
  /** Used by the buff's handler: life per round, remaining shield, or number of lost turns. */
  value = 0;

  constructor(
    readonly cfg: BuffLO,
    /** Identifies the buff within the fight. */
    readonly id: number,
    /** Id of the unit that added the buff. */
    readonly sourceId: number,
  ) {}

  get type(): Type {
    return this.cfg.type;
  }

  /** Attributes that the buff changes, in the format of tables. */
  get attrs(): AttrList {
    let list = attrListCache.get(this.cfg);
    if (!list) {
      list = Json.parse(this.cfg.attr) ?? [];
      attrListCache.set(this.cfg, list);
    }
    return list;
  }
}

const HARMFUL_BUFFS = new Set([
  Type.Benumb,
  Type.Silence,
  Type.Firing,
  Type.Posioned,
  Type.Frozen,
  Type.Petrified,
  Type.Taunt,
]);

export const isHarmful = (type: Type): boolean => HARMFUL_BUFFS.has(type) || type > 2000;
