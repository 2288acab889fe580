// PixiJS reads the navigator while it loads; Node 20 has none.
if (!('navigator' in globalThis))
  Object.defineProperty(globalThis, 'navigator', { value: { userAgent: '' }, configurable: true });
