import type { AttrList } from '#config/tables/attribute';
import type { BuffLO } from '#config/tables/skill';
import { Json } from '#extension/collection/Json';
import { EBuffType_Battle_Enum as Type } from '#proxy/BattleProto';

const lists = new WeakMap<BuffLO, AttrList>();

/** A buff on a unit. */
export class BattleAIBuffData {
  /** Until its handler ends it early. */
  isValid = true;
  startRound = 0;
  /** The handler's own: life for each round, what is left of a shield, turns that were lost. */
  value = 0;

  constructor(
    readonly cfg: BuffLO,
    /** Names it within its fight. */
    readonly id: number,
    /** Who it comes from. */
    readonly sourceId: number,
  ) {}

  get type(): Type {
    return this.cfg.type;
  }

  /** What it changes, in the form of tables. */
  get attrs(): AttrList {
    let list = lists.get(this.cfg);
    if (!list) {
      list = Json.parse(this.cfg.attr) ?? [];
      lists.set(this.cfg, list);
    }
    return list;
  }
}

const HARMFUL = new Set([
  Type.Benumb,
  Type.Silence,
  Type.Firing,
  Type.Posioned,
  Type.Frozen,
  Type.Petrified,
  Type.Taunt,
]);

export const isHarmful = (type: Type): boolean => HARMFUL.has(type) || type > 2000;
