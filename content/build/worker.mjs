// Worker process of the build, started by `startWorkers`.
process.on('message', async ({ file, name, args }) => {
  try {
    const work = await import(file);
    process.send({ outcome: await work[name](...args) });
  } catch (error) {
    process.send({ error });
  }
});
