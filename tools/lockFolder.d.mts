/**
 * Reserves the folder for this process until it ends. If another process has it, returns that process's name for
 * messages. Two servers that write into one folder would lose players.
 */
export function lockFolder(folder: string): Promise<string | undefined>;
