import type { IEntityDataLoader } from '#config/schema/entities';
import { ToyMakerPoolLO } from '#config/tables/toy';
import { COLOR_CONFIG } from '#define/Quality';
import type { ToyMachineType } from '#define/ToyMaker';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';

export interface Prize {
  readonly loader: IEntityDataLoader;
  /** Probability of the prize per grab, 0 to 1. */
  readonly chance: number;
}

/** Prizes of one quality. */
export interface PrizeGroup {
  readonly title: string;
  readonly color: number;
  /** Formatted chance of the group. Missing if the prizes aren't drawn at random. */
  readonly chance?: string;
  readonly prizes: readonly Pick<Prize, 'loader'>[];
}

/** Groups prizes by quality, highest first. */
export function groupByColor<P extends Pick<Prize, 'loader'>>(
  prizes: readonly P[],
  getGroupInfo: (color: number, prizes: readonly P[]) => Pick<PrizeGroup, 'title' | 'chance'>,
): PrizeGroup[] {
  const colors = [...new Set(prizes.map(({ loader }) => loader.color))].sort((a, b) => b - a);
  return colors.map((color) => {
    const sameColor = prizes.filter(({ loader }) => loader.color === color);
    return { ...getGroupInfo(color, sameColor), color, prizes: sameColor };
  });
}

/** Prizes of a machine, with the chances that the server uses. */
function prizesOf(machine: ToyMachineType): Prize[] {
  const pool = ToyMakerPoolLO.store.getValues().filter(({ type }) => type === machine);
  const total = pool.reduce((sum, { weight }) => sum + weight, 0);
  return pool.flatMap(({ rewards, weight }) => {
    const loader = rewards?.get(0);
    return loader ? [{ loader, chance: weight / total }] : [];
  });
}

const isToy = ({ loader }: Prize): boolean => loader.type === Entity.EEntityTypeHeroArtifact;

/**
 * Returns the prizes of a machine for the preview. Toys are grouped by quality, highest first. All other prizes are in
 * `others`.
 */
export function prizePreviewOf(machine: ToyMachineType): { groups: PrizeGroup[]; others: Prize[] } {
  const prizes = prizesOf(machine);
  const getGroupInfo = (color: number, toys: readonly Prize[]) => ({
    title: `${COLOR_CONFIG[color]?.qualityName ?? ''}玩具`,
    chance: formatChance(toys),
  });
  return {
    groups: groupByColor(prizes.filter(isToy), getGroupInfo),
    others: prizes.filter((prize) => !isToy(prize)),
  };
}

export const formatChance = (prizes: readonly Prize[]): string => {
  const percent = 100 * prizes.reduce((sum, { chance }) => sum + chance, 0);
  return `${Number(percent.toFixed(2))}%`;
};
