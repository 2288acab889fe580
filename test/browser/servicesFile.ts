/**
 * Bundle of the local services for all browser tests. Loading the separate modules would take seconds in each test
 * file.
 */
export const SERVICES_FILE = 'node_modules/.cache/tools/services.mjs';
