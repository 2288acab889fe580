// Declares the types of the only file of this package that Node finds. The package has no types for this file, but they
// are the same as those of the package itself.
declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export * from 'maxrects-packer';
}
