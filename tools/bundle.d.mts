/** Makes one file of a program for Node and all of ours that it needs. */
export function bundle(input: string, file: string): Promise<unknown>;
