/** The feature's folder in a path below `src/module/`. Some stand one level down, in a group. */
export const featureOf = (file: string): string => file.match(/^((app|activity|social)\/)?\w+(?=\/)/)![0];
