import type { Field } from '#extension/socket/Field';
import type { Fields, MessageClass } from '#extension/socket/ProtoModule';
import { RandomStream } from '#rules/RandomStream';

type Message = Record<string, unknown>;

/** Creates plausible messages for any kind of request, from values that the server has sent. */
export class MessageFuzzer {
  private readonly receivedRecords: Message[] = [];
  /** For each kind of request, the received records that have the most fields in common with it. */
  private readonly similarRecords = new Map<Fields, Message[]>();
  private readonly random = new RandomStream('guesser');

  recordAnswer(answer: unknown): void {
    if (typeof answer !== 'object' || answer === null) return;
    if (!Array.isArray(answer)) this.receivedRecords.push(answer as Message);
    for (const each of Object.values(answer)) this.recordAnswer(each);
  }

  /** Creates a message for a request. Call it only after all answers have been recorded. */
  createMessage(fields: Fields): Message {
    const candidates = this.similarRecords.get(fields) ?? this.findSimilarRecords(fields);
    this.similarRecords.set(fields, candidates);
    const candidate = this.pickRandom(candidates) ?? {};
    const values = Object.entries(fields).map(([name, field]) => {
      const knownValue = candidate[singularName(name, field)];
      const value = field.record
        ? this.createMessage((field.record() as MessageClass).fields)
        : this.pickRandom([undefined, 1, 2, knownValue, knownValue, knownValue]);
      return [name, isList(field) ? [value] : value];
    });
    return Object.fromEntries(values);
  }

  private findSimilarRecords(fields: Fields): Message[] {
    const names = Object.entries(fields).map(([name, field]) => singularName(name, field));
    const countCommonFields = (record: Message) => names.filter((name) => name in record).length;
    const maxCommonFields = Math.max(...this.receivedRecords.map(countCommonFields));
    return this.receivedRecords.filter((record) => countCommonFields(record) === maxCommonFields);
  }

  private pickRandom<T>(list: readonly T[]): T {
    return list[this.random.nextInt(list.length)];
  }
}

const isList = (field: Field): boolean => 'item' in field;

/** Name of a single value: a list `playerIds` contains values that are called `playerId` elsewhere. */
const singularName = (name: string, field: Field): string => (isList(field) ? name.replace(/s$/, '') : name);
