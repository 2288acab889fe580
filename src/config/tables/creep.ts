import { Int, jsonText } from '../schema/Column';
import { rowNamesOf, rowRef } from '../schema/references';
import { table } from '../schema/table';
import { HeroLO } from './hero';

/** Enemies. Each one looks and fights like a hero. */
export class CreepLO extends table({ key: 'id' }, { id: Int, heroId: rowRef(() => HeroLO) }) {}

/** Returns the code of the hero that an enemy looks like. The code of a hero is returned unchanged. */
export const heroCodeOf = (code = 0): number => CreepLO.get(code)?.heroId ?? code;

export class CreepLevelLO extends table({ key: 'id' }, { id: Int }) {}
export class CreepFactorLO extends table({ key: 'id' }, { id: Int }) {}

/** An enemy in a fight. A `strength` of 1000 means that the enemy is as strong as a hero of the same level. */
export type StageEnemy = readonly [creep: number, level: number, strength: number];
const creepNamesOf = rowNamesOf(() => CreepLO);
/** JSON text with one enemy. */
export const Creep = jsonText(([creep]: StageEnemy) => creepNamesOf([creep]));
/** JSON text with a list of enemies. */
export const Creeps = jsonText((enemies: readonly StageEnemy[]) => creepNamesOf(enemies.map(([creep]) => creep)));

/** Columns for the enemies of a fight, one per position. */
export const fiveCreeps = { creep1: Creep, creep2: Creep, creep3: Creep, creep4: Creep, creep5: Creep };
export const sixCreeps = { ...fiveCreeps, creep6: Creep };
