// Node finds only this file of the package, and the package's types belong to another one.
declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export * from 'maxrects-packer';
}
