import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';

const CHROMIUM_NAMES = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'msedge',
  'chrome.exe',
];
const MAC_CHROMIUM_PATH = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';
const FIREFOX_NAMES = ['firefox', 'firefox-esr', 'firefox.exe'];
const MAC_FIREFOX_PATH = '/Applications/Firefox.app/Contents/MacOS/firefox';

/**
 * Returns the path of Chromium: the one in the variable `CHROMIUM`, or else an installed one. Null if there is none.
 */
export function findChromium(): string | null {
  const candidates = process.env.CHROMIUM
    ? [process.env.CHROMIUM]
    : [...candidatesOnPath(CHROMIUM_NAMES), MAC_CHROMIUM_PATH];
  return candidates.find(isExecutable) ?? null;
}

/**
 * Returns the path of Firefox. Null if there is none, or on Linux without a display, because Firefox draws nothing
 * there. `xvfb-run` provides a virtual display.
 */
export function findFirefox(): string | null {
  const { DISPLAY, WAYLAND_DISPLAY } = process.env;
  if (process.platform === 'linux' && !DISPLAY && !WAYLAND_DISPLAY) return null;
  return [...candidatesOnPath(FIREFOX_NAMES), MAC_FIREFOX_PATH].find(isExecutable) ?? null;
}

export async function openBrowser(...flags: string[]): Promise<Browser | null> {
  const executablePath = findChromium();
  if (!executablePath) return null;
  return chromium.launch({
    executablePath,
    args: [
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--ignore-gpu-blocklist',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-quic',
      '--disable-sync',
      '--autoplay-policy=no-user-gesture-required',
      ...flags,
    ],
  });
}

const candidatesOnPath = (programs: readonly string[]): string[] =>
  (process.env.PATH ?? '').split(delimiter).flatMap((folder) => programs.map((name) => join(folder, name)));

function isExecutable(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
