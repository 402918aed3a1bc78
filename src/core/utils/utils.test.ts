/*
 * Checks the text, number, time and geometry helpers against fixed results, and then how
 * `ObjectUtil.oto` copies a payload. The language texts are set up first, because many expected
 * results are built from them. The tables hold functions rather than values, so each helper runs
 * inside its own test.
 */
import { describe, expect, it } from "vitest";
import { Language } from "../text/Language";
import { DateUtil } from "./DateUtil";
import { GMath } from "./GMath";
import { GMath2 } from "./GMath2";
import { conversCount2, NumberUtil } from "./NumberUtil";
import { ObjectUtil } from "./ObjectUtil";
import { StringUtil } from "./StringUtil";

// The order inside the lists matters: a digit word is found by its digit, a unit word by its
// place. `public257` begins with a comma because ones have no unit word.
Language.init({
  pair: "{} and {}",
  public024: "{}亿",
  public025: "{}万",
  public160: "{}W",
  public063: "{}天{}时",
  public156: "{}时{}分",
  public157: "{}分{}秒",
  public165: "{}天",
  public064: "{}小时",
  public167: "{}分钟",
  public168: "{}秒",
  public256: "零,一,二,三,四,五,六,七,八,九",
  public257: ",十,百,千,万",
  public258: "一十",
  shop61: "{} {}/{}",
});

/** Each case is a call and the result it must give. */
function table(subject: string, cases: [call: () => unknown, expected: unknown][]): void {
  describe(subject, () => {
    // The source text of the call serves as the test's name, so a failure shows the expression
    // itself.
    for (const [call, expected] of cases) it(String(call), () => expect(call()).toEqual(expected));
  });
}

// Arguments are put in literally: a "{}" or "$&" inside one is neither filled again nor read as a
// replacement pattern. A missing argument leaves its "{}" standing. Bits count from 1, and bit 41
// lies beyond the 32 that JavaScript's bitwise operators handle.
table("texts", [
  [() => Language.getString("pair", "{}", 3), "{} and 3"],
  [() => Language.getString("pair", 3), "3 and {}"],
  [() => Language.getString("pair", "$&", "$'", "extra"), "$& and $'"],
  [() => Language.find("absent"), undefined],
  [
    () => StringUtil.changeAllColorStr("<font size=18 color='#fff000'>a</font>", 0x99),
    '<font size=18 color="#000099">a</font>',
  ],
  [() => StringUtil.changeOverWidthTxt(72, "一二三四"), "一二三四"],
  [() => StringUtil.changeOverWidthTxt(72, "一二三四五"), "一二三…"],
  [() => StringUtil.getStringLength("剑ab"), 4],
  [() => StringUtil.getLimitStrByShopInfo({ storaged: 5, db: 5, storage: 9 }), "#ff2d2d 0/5"],
  [
    () => StringUtil.getDoubleNumArrBySplit("1,0|3,4|"),
    [
      [1, 0],
      [3, 4],
    ],
  ],
  [() => [1, 2, 41].map((bit) => StringUtil.getValByBinaryAndIndex(2 ** 40 + 2, bit)), [false, true, true]],
]);

// Shortened numbers are cut, not rounded: 99,999 gives 9.9万, and 10,999 gives 1万. In words, 15
// loses its leading "one" while 110 keeps it, and the three zeros of 10,005 give a single zero
// word.
table("numbers", [
  [() => [9999, 10_000, 99_999, 123_456_789].map((n) => NumberUtil.toString(n)), ["9999", "1万", "9.9万", "1.2亿"]],
  [() => NumberUtil.toString2(1_234_567), "123W"],
  [() => NumberUtil.toString3(5_500_000), "5.5W"],
  [() => NumberUtil.toString4(3e13), "3000000000W"],
  [() => [99_999, 1_234_567, 12_345_678].map(NumberUtil.getGoldString), ["99999", "123.4万", "1234万"]],
  [() => [0, 9999, 10_999, 11_000].map((n) => conversCount2(n)), ["", "9999", "1万", "1.1万"]],
  [
    () => [0, 15, 110, 1005, 10_005, 100_000].map(StringUtil.getNumString),
    ["", "十五", "一百一十", "一千零五", "一万零五", "十万"],
  ],
  [() => StringUtil.formatNumber_7(15_000), "1d5w"],
]);

// 86,460 seconds are a day and a minute; the hours next to the day are zero, so only "1天" is left.
// The date case is built from local time, so it holds in every time zone.
table("times", [
  [() => [-5, 59, 3725, 90_061].map(DateUtil.formatDateBySec5_3), ["00分00秒", "00分59秒", "01时02分", "1天1时"]],
  [() => [45, 3725].map(DateUtil.formatDateBySec5), ["00:45", "01:02:05"]],
  [() => [0, 3600, 3725, 86_460].map(DateUtil.formatDateBySec5_6), ["0秒", "1小时", "1小时2分钟", "1天"]],
  [() => DateUtil.formatDateBySec(new Date(2025, 2, 9, 8, 5).getTime() / 1000), "2025-03-09 08:05:00"],
  [() => DateUtil.formatDateBySec(0), ""],
]);

// `towards` stops 5 short of a target 50 away, so 45/50 of (30, 40) gives (27, 36). With both
// points equal the result must stay put instead of dividing by zero. An angle of 358 has to count
// as -2, across the turn at 0.
table("geometry", [
  [() => [GMath.toFixed(-2.57, 1), GMath.sin(30), GMath.angle(0, 0, 0, -1)], [-2.5, 0.4999, 270]],
  [() => GMath.towards(0, 0, 30, 40, 5), { x: 27, y: 36, dis: 50 }],
  [() => GMath.towardSource(8, 8, 8, 8, 5), { x: 8, y: 8, dis: 0 }],
  [() => [358, 5, 20].map((angle) => GMath2.withinAngle(angle, -4, 12)), [true, true, false]],
]);

it("copies a payload through setters, but not onto getters, methods or into the class", () => {
  class Model {
    kept = 1;
    list = [1, 2, 3];
    doubled = 0;

    set value(value: number) {
      this.doubled = value * 2;
    }

    get derived(): number {
      return 7;
    }

    reset(): void {}
  }
  const model = new Model();
  // `JSON.parse` makes "__proto__" an ordinary own key, which an object literal would not.
  ObjectUtil.oto(JSON.parse('{"list":[9],"value":4,"derived":0,"reset":0,"__proto__":{"x":1},"constructor":0}'), model);
  for (const stray of ['"text"', "[1]"]) expect(() => ObjectUtil.oto(JSON.parse(stray), model)).toThrow();
  // These two lookups yield `Object` and `Object.prototype`, shared by the whole program, so they
  // must be refused as targets.
  for (const id of ["constructor", "__proto__"]) expect(() => ObjectUtil.oto({ x: 1 }, Reflect.get({}, id))).toThrow();
  // Spreading shows own fields only, so a stray `derived`, `reset` or `constructor` would turn up
  // here. The setter made 4 into 8, and the list was replaced, not merged.
  expect({ ...model }).toEqual({ kept: 1, list: [9], doubled: 8 });
  expect(model).toBeInstanceOf(Model);
});
