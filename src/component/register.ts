/** Layouts and lists name components by text, so all that they may name has to be there before the first view opens. */
import.meta.glob(
  [
    '../engine/{arrange,form,input,mask,particle,scroll,shape,skeleton,sprite,text}/*.ts',
    '../extension/{component,effect}/*.ts',
    './{item,list,stack,tab,widget}/*.ts',
    '!**/*.test.ts',
  ],
  { eager: true },
);
