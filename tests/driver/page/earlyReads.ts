import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { PreviewTempCate } from "@/core/config/PreviewTempCate";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Registry } from "@/core/features/Registry";
import { Slot } from "@/core/features/Slot";

/** The answers given so far, by question, each with the means to ask again. */
const answers = new Map<string, { size: number; askAgain(): unknown }>();
let isAnswering = false;
let hasSecondWave = false;

const sizeOf = (answer: unknown) => (answer === undefined ? -1 : Object.keys(Object(answer)).length);

/**
 * Logs an error for each row, registry entry or slot that the first wave asked for and only the second brought. The
 * game itself takes that for one which does not exist, and goes on without a word.
 */
export function watchEarlyReads(): void {
  watch(TemplateManager, "getTable", "getRow");
  watch(UpgradeTempCate, "getGradeTempByTId", "getSubTempByMasType", "getGradeTempByMasTypeAndSubType");
  watch(UpgradeTempCate, "getTempByParams");
  watch(PreviewTempCate, "getSubTempByMasType", "getKeysByMasTypeAndSubType");
  watch(IndulgenceGiftCate.prototype, "getTempById", "getMasTypeTempByMas");
  watch(Registry.prototype, "get");
  watch(Slot.prototype, "get");

  const { addRows } = TemplateManager;
  TemplateManager.addRows = (rows) => {
    hasSecondWave = true;
    addRows(rows);
  };
  DispatcherManager.addListener(GEvent.SEND_OVER, () => {
    for (const [question, { size, askAgain }] of answers) {
      if (sizeOf(askAgain()) !== size) console.error(`Read before the second wave had come: ${question}`);
    }
  });
}

function watch<Owner extends object>(owner: Owner, ...methods: (keyof Owner & string)[]): void {
  for (const method of methods) {
    const lookUp = owner[method] as (...args: unknown[]) => unknown;
    Reflect.set(owner, method, function (this: { name?: string } | undefined, ...args: unknown[]) {
      const askAgain = () => lookUp.apply(this, args);
      // Only the outermost look-up counts: one for a single row goes through the whole table.
      if (isAnswering || hasSecondWave) return askAgain();
      isAnswering = true;
      const answer = askAgain();
      isAnswering = false;
      answers.set(`${this?.name ?? ""} ${method}(${args.join(", ")})`, { size: sizeOf(answer), askAgain });
      return answer;
    });
  }
}
