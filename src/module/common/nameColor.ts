import { GeneralConfig } from '#core/utils/GeneralConfig';

/** In which a name is written by the quality of what it names. It needs a dark ground. */
export const nameColor = (quality: number): number =>
  Number.parseInt(GeneralConfig.getColorByColor(quality).slice(1), 16);
