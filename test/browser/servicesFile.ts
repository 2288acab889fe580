/** The local services for all tests, in one file: each would take seconds to bring their parts together. */
export const servicesFile = 'node_modules/.cache/tools/services.mjs';
