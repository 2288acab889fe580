import { existsSync, readFileSync } from 'node:fs';

/** List of installed packages. npm writes it last, so it is missing after an interrupted installation. */
const INSTALLED_PACKAGES_FILE = 'node_modules/.package-lock.json';

/** Whether all packages that this machine needs are installed. */
export function hasPackages() {
  if (!existsSync(INSTALLED_PACKAGES_FILE)) return false;
  const [requiredPackages, installedPackages] = ['package-lock.json', INSTALLED_PACKAGES_FILE].map(
    (file) => JSON.parse(readFileSync(file, 'utf8')).packages,
  );
  return Object.entries(requiredPackages).every(
    ([path, { version, ...needs }]) =>
      !path || !isNeeded(needs) || (installedPackages[path]?.version === version && existsSync(`${path}/package.json`)),
  );
}

/**
 * Whether this machine needs a package. Optional packages are needed only if they are made for its system; the project
 * doesn't use any others.
 */
function isNeeded({ optional, os, cpu, libc }) {
  if (!optional) return true;
  const isForMachine = os?.includes(process.platform) && cpu?.includes(process.arch);
  return isForMachine && (!libc || libc.includes(findLibc()));
}

let ownLibc;

/** Returns the C library of this Linux system. Programs built for another one don't run here. */
function findLibc() {
  process.report.excludeNetwork = true;
  ownLibc = ownLibc || (process.report.getReport().header.glibcVersionRuntime ? 'glibc' : 'musl');
  return ownLibc;
}
