import type { Field } from './Field';
import type { MessageValues } from './FieldTable';
import { isMessageClass, type MessageClass } from './ProtoModule';

const MASK = '***';
const secretsByClass = new Map<MessageClass, boolean>();

/**
 * Returns a form of the message that is safe to log. This is a copy with masked secrets, or the message itself if its
 * class has no secret fields.
 */
export function withoutSecrets(messageClass: MessageClass, message: object): object {
  if (!secretsByClass.has(messageClass)) secretsByClass.set(messageClass, hasSecrets(messageClass));
  if (!secretsByClass.get(messageClass)) return message;
  const maskedMessage: MessageValues = {};
  for (const [name, value] of Object.entries(message))
    maskedMessage[name] = maskField(messageClass.fields[name], value);
  return maskedMessage;
}

function maskField(field: Field, value: unknown): unknown {
  if (field.secret) return MASK;
  const record = field.record?.();
  if (!isMessageClass(record) || !hasSecrets(record)) return value;
  return value instanceof record ? withoutSecrets(record, value) : MASK;
}

/**
 * Whether messages of the class contain secret fields, directly or in nested records. `checkedClasses` prevents an
 * endless recursion, because records can refer to each other.
 */
function hasSecrets(messageClass: MessageClass, checkedClasses = new Set<MessageClass>()): boolean {
  checkedClasses.add(messageClass);
  return Object.values(messageClass.fields).some(({ secret, record }) => {
    const recordClass = record?.();
    return (
      secret ||
      (isMessageClass(recordClass) && !checkedClasses.has(recordClass) && hasSecrets(recordClass, checkedClasses))
    );
  });
}
