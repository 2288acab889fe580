import { getGuildSkills, MAX_JUNIOR_TYPE } from '#config/guild/skills';
import type { HeroProfessionType_Hero_Enum as Profession } from '#proxy/HeroProto';

export enum TrainingGrade {
  Junior,
  Superior,
}

interface GradeStyle {
  readonly background: string;
  /** Scale of the wheel. */
  readonly scale: number;
  /** y of the effect behind the runner. */
  readonly effectY: number;
  readonly ringOpacity: number;
}

export const GRADE_STYLES: Readonly<Record<TrainingGrade, GradeStyle>> = {
  [TrainingGrade.Junior]: { background: 'guild/ui/kjzx_img_bghui1', scale: 1, effectY: -222, ringOpacity: 255 },
  [TrainingGrade.Superior]: { background: 'guild/ui/kjzx_img_bghui2', scale: 0.8, effectY: -204, ringOpacity: 0 },
};

export const gradeOf = (type: number): TrainingGrade =>
  type > MAX_JUNIOR_TYPE ? TrainingGrade.Superior : TrainingGrade.Junior;

/** Returns the types of the skills that a profession has in a grade. Not all professions have the same types. */
export const getSkillTypes = (profession: Profession, grade: TrainingGrade): number[] =>
  [...(getGuildSkills().get(profession)?.keys() ?? [])].filter((type) => gradeOf(type) === grade);

export const firstSkillTypeOf = (grade: TrainingGrade): number =>
  grade === TrainingGrade.Junior ? 1 : MAX_JUNIOR_TYPE + 1;
