// This file runs in each worker process of the build. `startWorkers` starts these processes.
process.on('message', async ({ file, name, args }) => {
  try {
    const work = await import(file);
    process.send({ outcome: await work[name](...args) });
  } catch (error) {
    process.send({ error });
  }
});
