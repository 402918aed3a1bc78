/*
 * Checks that `seenLine` drops unseen signs, turns each run of breaks into one space and keeps an
 * emoji's joiners.
 */
import { expect, it } from "vitest";
import { seenLine } from "./typedText";

it.each([
  ["云\u200b岫\u2060\ufeff", "云岫"],
  ["\u3164\u200b\u00ad", ""],
  ["\u202egnp.exe\u202c", "gnp.exe"],
  ["一\r\n\n二\t三\u2028四", "一 二 三 四"],
  ["👨‍👩‍👧 ❤️ 👍🏽", "👨‍👩‍👧 ❤️ 👍🏽"],
  ["<3 50% a & b C# né {0} [赞]", "<3 50% a & b C# né {0} [赞]"],
])("of %j others see %j", (typed, seen) => {
  expect(seenLine(typed)).toBe(seen);
});
