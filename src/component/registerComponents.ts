/** Loads all components that layouts and lists can refer to by name, before the first view opens. */
import.meta.glob(
  [
    '../engine/{arrange,form,input,mask,particle,scroll,shape,skeleton,sprite,text}/*.ts',
    '../extension/{component,effect}/*.ts',
    './{item,list,stack,tab,widget}/*.ts',
    '!**/*.test.ts',
  ],
  { eager: true },
);
