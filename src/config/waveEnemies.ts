import { Json } from '#extension/collection/Json';
import type { StageEnemy } from './tables/creep';
import type { HangUpCreepLO } from './tables/stage';

type Wave = Pick<HangUpCreepLO, 'creep1' | 'creep2' | 'creep3' | 'creep4' | 'creep5'>;

/** Enemies of a campaign wave or a tower floor, in order of position. */
export const waveEnemies = ({ creep1, creep2, creep3, creep4, creep5 }: Wave): StageEnemy[] =>
  [creep1, creep2, creep3, creep4, creep5].flatMap((text) => {
    const enemy = Json.parse(text);
    return enemy ? [enemy] : [];
  });
