// Node finds only this file of the package, but the package declares its types for another one.
declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export * from 'maxrects-packer';
}
