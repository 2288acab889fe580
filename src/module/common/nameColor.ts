import { GeneralConfig } from '#core/utils/GeneralConfig';

/** Text colour for names of a quality. Needs a dark background. */
export const nameColor = (quality: number): number =>
  Number.parseInt(GeneralConfig.getColorByColor(quality).slice(1), 16);
