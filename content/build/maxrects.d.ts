// The package declares no types for this file, which is the only one that Node finds. The types are those of the
// package itself.
declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export * from 'maxrects-packer';
}
