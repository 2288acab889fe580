import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, posix } from 'node:path';

/**
 * Returns the files that each source file of a folder imports from the same folder. All paths are relative to the
 * folder.
 */
export function createImportGraph(folder = 'src'): Map<string, string[]> {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => /\.ts$/.test(file) && !/\.(test|layout|d)\.ts$/.test(file));
  return new Map(files.map((file) => [file, importsOf(folder, file)]));
}

function importsOf(folder: string, file: string): string[] {
  const text = readFileSync(join(folder, file), 'utf8');
  return [...text.matchAll(/^import (?!type )(?:[^;]*? from )?'([^']+)';/gms)]
    .map(([, path]) => (path.startsWith('#') ? path.slice(1) : posix.join(dirname(file), path)))
    .map((path) => `${path}.ts`)
    .filter((path) => existsSync(join(folder, path)));
}

/** All files that a file loads, directly or through others. */
export function findReachable(graph: Map<string, Iterable<string>>, startFile: string): Set<string> {
  const visited = new Set<string>();
  const pending = [...graph.get(startFile)!];
  for (let next = pending.pop(); next !== undefined; next = pending.pop()) {
    if (visited.has(next)) continue;
    visited.add(next);
    pending.push(...(graph.get(next) ?? []));
  }
  return visited;
}

/**
 * Returns the files that import themselves through other files. Only for these files does the order of loading matter.
 */
export const findCycles = (graph: Map<string, Iterable<string>>): string[] =>
  [...graph.keys()].filter((file) => findReachable(graph, file).has(file));
