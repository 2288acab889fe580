import { resolutionOf } from '#engine/assets/BundleIndex';
import { digest } from '../content/build/modules';
import { readFolder } from './readFolder';
import { contentFolder } from './sendContent';

/** The files of a built sample world, by their places in it. */
export type World = ReadonlyMap<string, Buffer>;

/** The sample world as it was built for one server, in memory: whatever is built later changes nothing in it. */
export class HeldWorld {
  files: World = new Map();

  /** Takes what is built now. From then on that has to be the same world, which may have got its fine pictures. */
  take(): void {
    const files = readFolder(contentFolder);
    if (this.files.size === 0 || stampOf(files) === stampOf(this.files)) this.files = files;
  }
}

/** Whoever plays in a world can go on in any other with this stamp. Fine pictures change nothing in it. */
export function stampOf(world: World): string {
  const lists = [...world].filter(([name]) => /\/(index|version)\.json$/.test(name));
  const leaveOutFine = (path: string, value: unknown) => (resolutionOf(path) > 1 ? undefined : value);
  return digest(lists.map(([, list]) => JSON.stringify(JSON.parse(`${list}`, leaveOutFine))).join());
}
