import { type ConcreteClass, RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { LanguageType } from './LanguageType';

/** Provides the texts of one language. */
export interface ILanguageParser {
  type: LanguageType;
  get(key: string): string;
}

/** Looks texts up by key. */
@RefClass
export class LaMgr {
  static get Ins(): LaMgr {
    return singleton(LaMgr);
  }

  private parser: ILanguageParser | undefined;

  init(parser: ConcreteClass<ILanguageParser>, language: LanguageType): void {
    this.parser = new parser();
    this.parser.type = language;
  }

  get type(): LanguageType {
    return this.parser?.type ?? LanguageType.Default;
  }

  set type(language: LanguageType) {
    if (this.parser) this.parser.type = language;
  }

  get(key: string): string {
    return this.parser ? this.parser.get(key) : `Unknow:${key}`;
  }
}
