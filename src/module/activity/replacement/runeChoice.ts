import { RuneLO } from '#config/tables/magical';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { Rune_GameDef_S2C as Rune } from '#proxy/GameDefProto';
import { canReplaceRune } from '#rules/activities/replacement';
import { RuneModule } from '../../gear/RuneModule';
import { ActivityModule } from '../common/ActivityModule';
import { ActivityModuleEventType } from '../common/ActivityModuleEventType';

/** Whether the rune can be replaced with one of the kind `code`. */
export const canReplace = (rune: Rune | undefined, code: number): rune is Rune =>
  rune !== undefined && canReplaceRune(rune.code ?? 0, code, RuneModule.Ins.isUnused(rune));

export const possibleTargetsOf = (rune: Rune): RuneLO[] =>
  RuneLO.store.getValues().filter(({ code }) => canReplace(rune, code));

/** Chooses the rune to be replaced. The chosen kind of the new rune is kept if it is still possible. */
export function chooseOriginRune(rune: Rune): void {
  const { Ins } = ActivityModule;
  Ins.actOriginRuneUuid = rune.uuid ?? '';
  chooseTargetRune(canReplace(rune, Ins.actTargetRuneCode) ? Ins.actTargetRuneCode : 0);
}

export function chooseTargetRune(code: number): void {
  ActivityModule.Ins.actTargetRuneCode = code;
  ActivityModule.Ins.dispatchEvent(ActivityModuleEventType.DATA_UPDATE, Code.Replacement);
}

export function clearChoice(): void {
  ActivityModule.Ins.actOriginRuneUuid = '';
  ActivityModule.Ins.actTargetRuneCode = 0;
}
