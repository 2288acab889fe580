import { existsSync, readFileSync } from 'node:fs';

/** npm's list of what it has installed. It is written last, so an interrupted installation has none. */
const INSTALLED = 'node_modules/.package-lock.json';

/** Whether all packages are installed that this machine needs. */
export function hasPackages() {
  if (!existsSync(INSTALLED)) return false;
  const [wanted, installed] = ['package-lock.json', INSTALLED].map(
    (file) => JSON.parse(readFileSync(file, 'utf8')).packages,
  );
  return Object.entries(wanted).every(
    ([path, { version, ...needs }]) =>
      !path || !isNeeded(needs) || (installed[path]?.version === version && existsSync(`${path}/package.json`)),
  );
}

/** Optional packages for a system are programs for one kind of machine each. The other optional ones aren't used. */
function isNeeded({ optional, os, cpu, libc }) {
  if (!optional) return true;
  const isForMachine = os?.includes(process.platform) && cpu?.includes(process.arch);
  return isForMachine && (!libc || libc.includes(findLibc()));
}

let ownLibc;

/** The C library of this Linux system. Programs that were built for another one don't run here. */
function findLibc() {
  process.report.excludeNetwork = true;
  ownLibc = ownLibc || (process.report.getReport().header.glibcVersionRuntime ? 'glibc' : 'musl');
  return ownLibc;
}
