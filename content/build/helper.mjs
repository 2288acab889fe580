// A process that works for a build: see `helpers.ts`.
process.on('message', async ({ file, name, args }) => {
  try {
    const work = await import(file);
    process.send({ outcome: await work[name](...args) });
  } catch (error) {
    process.send({ error });
  }
});
