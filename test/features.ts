/**
 * Returns the folder of the feature that a file belongs to. `file` is a path below `src/module/`. Features in a group
 * are one folder deeper.
 */
export const featureOf = (file: string): string => file.match(/^((app|activity|social)\/)?\w+(?=\/)/)![0];
