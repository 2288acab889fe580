import { SkillBaseLO } from '#config/tables/skill';
import { HangUpTurretLO } from '#config/tables/stage';
import type { BaseEntityDataLoader } from '../../entity/BaseEntityDataLoader';
import { EntityDataLoader } from '../../entity/EntityDataLoader';

/** A torch that the player can light. */
export interface Torch {
  /** Code of the torch in the table of turrets. */
  readonly id: number;
  /** Item that the player uses up to light the torch. */
  readonly info: BaseEntityDataLoader;
}

/** Returns all torches, or those of one quality, the weakest first. */
export function listTorches(quality = 0): Torch[] {
  return [...HangUpTurretLO.store.getValues()]
    .flatMap(({ code: id, cost }) => {
      const item = cost?.entites.get(0);
      const info = item && EntityDataLoader.Ins.getDataLoader(item.entity);
      return info ? [{ id, info }] : [];
    })
    .filter(({ info }) => quality === 0 || info.color === quality);
}

export interface TorchProperty {
  readonly name: string;
  readonly value: string;
}

/** Returns what a torch adds to a fight: attack rate, speed and skill. */
export function getTorchProperties(turretCode: number): TorchProperty[] {
  const turret = HangUpTurretLO.get(turretCode);
  if (!turret) return [];
  const skill = SkillBaseLO.get(turret.skill)?.name;
  return [
    { name: '攻击频率', value: `${turret.frequence}` },
    { name: '战斗速度', value: `${turret.speed}%` },
    ...(skill ? [{ name: '技能', value: skill }] : []),
  ];
}

export const getTorchPicturePath = (part: 'flame' | 'handle' | 'stick', turretCode: number): string =>
  `hangup/ui/torch/${part}_${turretCode}`;
