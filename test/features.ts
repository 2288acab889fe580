/** Returns the feature's folder in a path below `src/module/`. Some features are one level deeper, in a group. */
export const featureOf = (file: string): string => file.match(/^((app|activity|social)\/)?\w+(?=\/)/)![0];
