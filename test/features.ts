/** The feature's folder in a path below `src/module/`. Those of the app itself, and activities, stand one level down. */
export const featureOf = (file: string): string => file.match(/^((app|activity)\/)?\w+(?=\/)/)![0];
