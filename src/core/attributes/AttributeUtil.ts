/*
 * Looks up attribute records by id, computes new records from them and writes them as text. A text
 * method passes its record to `attrLines`, which drops attributes without a value and scales the
 * rest, and then fills a language template for each line. The methods differ in key order, in
 * which durations they turn into seconds and in the templates they use. Soul rings first send
 * their record through the crystal scaling, and colouring works afterwards on finished text by
 * searching for the plus sign.
 */
import type { AttributeTemp, GoodsTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { AttrDataItem } from "./AttrDataItem";
import { type AttributeTemplate, createAttributeTemplate } from "./AttributeTemplate";
import {
  ATTR_KEYS,
  type AttrKey,
  AttrKind,
  attrKind,
  FLAT_ATTR_KEYS,
  RATE_ATTR_KEYS,
  SUMMARY_ATTR_KEYS,
} from "./attributeKeys";
import {
  attrLine,
  attrLines,
  attrName,
  type LineOptions,
  nameAndValueText,
  ownAttrKeys,
  SUMMON_TIMES,
  TRANSFORM_TIME,
  valueText,
} from "./attributeLines";
import { type MaybeAttrs, mapAttrs, scaleAttrs, scaleMiniAttrs, sumAttrs, sumMiniAttrs } from "./attributeMath";
import { getSoulCrystalAttri, getSoulCrystalYear } from "./soulCrystal";

type AttrId = number | undefined;

/** A soul ring: its template's `p1` names the attribute record and its own `p3` is the crystal level. */
export interface SoulItem {
  templateInfo?: GoodsTemp;
  p3?: number;
}

const GAIN_COLOR = "#41ff28";
const BONUS_COLOR = "#00e4ff";

const recordOf = (id: AttrId) => TemplateManager.getAttriTempsById(id);

/** Turns attribute records into display lines, list items and computed records. */
export class AttributeUtil {
  static readonly BASE_ATTRS = FLAT_ATTR_KEYS;
  static readonly RATE_ATTRS = RATE_ATTR_KEYS;

  /** Attribute key to name, in display order. */
  static get ATTR_NAME(): Record<string, string> {
    // Being a getter, it looks the names up on each read and not while the class loads.
    return namesOf(ATTR_KEYS);
  }

  /** The same for the short set of attributes. */
  static get ATTR_NAME_2(): Record<string, string> {
    return namesOf(SUMMARY_ATTR_KEYS);
  }

  static readonly getAttrType = attrKind;

  /**
   * A column that is no attribute, such as `attrcap`, is neither flat nor a rate, so this being
   * false does not imply `isRateAttr`.
   */
  static isBaseAttr(key: string): boolean {
    return attrKind(key) === AttrKind.Flat;
  }

  static isRateAttr(key: string): boolean {
    return attrKind(key) === AttrKind.Rate;
  }

  // Records

  static readonly multiAttr = scaleAttrs;
  static readonly multiAttrAdd2 = sumAttrs;
  /**
   * Unlike `multiAttr`, this does not round and it scales every key of the row.
   */
  static readonly multiMiniAttr = scaleMiniAttrs;
  static readonly multiMiniAttrAdd2 = sumMiniAttrs;

  /**
   * The result has all attributes, zeros included, even for an empty list; ids without a record
   * add nothing.
   */
  static multiAttrAdd1(ids: readonly AttrId[]): AttributeTemplate {
    return sumAttrs(ids.map(recordOf));
  }

  static multiAttrSubtract(record: MaybeAttrs, less: MaybeAttrs): AttributeTemplate {
    // The scaled copy leaves `less` untouched. Nothing is clamped: atk 10 less 30 gives -20.
    return sumAttrs([record, less && scaleAttrs(less, -1)]);
  }

  /** A copy of a record with every value multiplied by the factor. */
  static getAttrTempByAttrId(id: AttrId, factor = 1): MaybeAttrs {
    const record = recordOf(id);
    return record && scaleAttrs(record, factor);
  }

  /** The record of a growth item at a grade. */
  static getAttrByTemp(row: UpgradeTemp | undefined, grade: number): MaybeAttrs {
    // The grade is added to the id, so a row with `attrid` 200 reads record 203 at grade 3. No
    // copy is made here; scale the result with `multiAttr` instead of writing to it.
    return row?.attrid === undefined ? undefined : recordOf(row.attrid + grade);
  }

  /** A copy of a record with every value grown by the rate (0.25 adds a quarter). */
  static getAttrsTempById(id: AttrId, zero = false, _unused = false, rate = 0): MaybeAttrs {
    // `zero` outweighs the rate and sets the values themselves to 0, so the text methods would
    // find nothing to list in this copy.
    return AttributeUtil.getAttrTempByAttrId(id, zero ? 0 : 1 + rate);
  }

  static computeAttrByFun<Args extends unknown[]>(
    record: AttributeTemp,
    compute: (value: number, ...args: Args) => number,
    ...args: Args
  ): AttributeTemplate {
    const result = createAttributeTemplate();
    for (const key of [...FLAT_ATTR_KEYS, ...RATE_ATTR_KEYS, "p1", "attrcap"] as const) {
      const value = record[key];
      // Zero and missing values skip `compute`, so a function that adds a constant does not create
      // attributes. Its result is stored unrounded.
      if (value) result[key] = compute(value, ...args);
    }
    return result;
  }

  // Texts in the record's own key order

  static getAttrsById(id: AttrId, zero = false, _unused = false, growth = 0): string {
    // Growth is applied and rounded before the text is made: atk 10 at 0.25 is 12.5 and shows as
    // 13. `zero` goes to the line options instead, which keeps the lines and writes 0 in them.
    return ownOrderTexts(AttributeUtil.getAttrTempByAttrId(id, 1 + growth), { zero }).join("\n");
  }

  /** `kinds` is a mask: 1 lists the flat attributes, 2 the rates, 3 both. */
  static getAttrsByIdAndCount(id: AttrId, count: number, kinds = 0): string {
    const record = recordOf(id);
    // The kinds are the bits 1 and 2, so a mask of 3 matches both, and 0 falls back to the flat
    // attributes.
    const keys = ownAttrKeys(record).filter((key) => (attrKind(key) ?? 0) & (kinds || AttrKind.Flat));
    return ownOrderTexts(record, { keys, scale: count }).join("\n");
  }

  // Texts in display order

  static getAttrArrById(id: AttrId, flatKey?: string, rateKey?: string): string[] {
    return attrLines(recordOf(id)).map((line) => nameAndValueText(line, flatKey, rateKey));
  }

  static getZeroTempTextArr(id: AttrId): string[] {
    return AttributeUtil.getAttrArrByTemp(recordOf(id), true);
  }

  static getAttrArrByTemp(
    record: MaybeAttrs,
    zero = false,
    scale = 1,
    valueOnly = false,
    skipGodForce = false,
    flatKey?: string,
    rateKey?: string,
  ): string[] {
    // Both writers have default templates of their own, so an undefined `flatKey` or `rateKey`
    // picks the one that suits the chosen writer.
    const write = valueOnly ? valueText : nameAndValueText;
    // The names of the summon times already state the unit, so only the transformation time gets
    // one appended: 2500 becomes 2.5 and the unit.
    return attrLines(record, { zero, scale, skipGodForce, inSeconds: [TRANSFORM_TIME, ...SUMMON_TIMES] }).map(
      (line) => write(line, flatKey, rateKey) + (line.key === TRANSFORM_TIME ? Language.getString("public270") : ""),
    );
  }

  /**
   * This runs while the class is being evaluated and relies on `markedTextsOver` being a hoisted
   * function declaration; as a `const` below the class it would throw.
   */
  static readonly getAttrArrByTemp2 = markedTextsOver(ATTR_KEYS);
  static readonly getAttrArrByTemp3 = markedTextsOver(SUMMARY_ATTR_KEYS);

  static getAttrArrByTemp4(
    record: MaybeAttrs,
    zero = false,
    scale = 1,
    skipGodForce = false,
  ): [name: string, value: string][] {
    // Summon times stay in milliseconds here, so 5000 is written as 5000.
    return attrLines(record, { zero, scale, skipGodForce, inSeconds: [TRANSFORM_TIME] }).map((line) => [
      line.name,
      valueText(line, line.key === TRANSFORM_TIME ? "attr014" : "attr011"),
    ]);
  }

  static getAttrArrByTempNoAttrName(record: MaybeAttrs, flatKey = "attr5", rateKey = "attr6"): string {
    // Here only the summon times turn into seconds: 5000 becomes 5, while a transformation time of
    // 2500 stays 2500.
    return attrLines(record, { inSeconds: SUMMON_TIMES })
      .map((line) => valueText(line, flatKey, rateKey))
      .join("\n");
  }

  /** Two records side by side, as before and after an upgrade. */
  static getAttrArrByZhuLingTemp(
    record: MaybeAttrs,
    next: MaybeAttrs,
    scale = 1,
  ): [name: string, value: number | string, nextValue: number | string][] {
    if (!record) return [];
    const shown = (key: AttrKey, value = 0) => attrLine(key, value * scale, [TRANSFORM_TIME]).shown;
    // A key counts if either record has a value, so an attribute gained by the upgrade starts from
    // 0, or from "0.0" for a rate.
    return ATTR_KEYS.filter((key) => record[key] || next?.[key]).map((key) => [
      `${attrName(key)}：`,
      shown(key, record[key]),
      shown(key, next?.[key]),
    ]);
  }

  static getAttrAsObjArrayByAttrId(id: AttrId, scale = 1): AttrDataItem[] | undefined {
    const record = recordOf(id);
    // No record gives undefined, whereas a record without attribute values gives an empty list.
    if (!record) return undefined;
    return attrLines(record, { scale }).map((line) => {
      const item = new AttrDataItem();
      item.attrKey = line.key;
      item.attrName = line.key;
      item.attrType = attrKind(line.key);
      item.attrValue = line.shown;
      item.text = nameAndValueText(line);
      return item;
    });
  }

  // Soul rings

  static getSoulCap(item: SoulItem): number {
    return soulRecord(item)?.attrcap ?? 0;
  }

  static getSoulRingYear(item: SoulItem): number {
    return getSoulCrystalYear(item.p3 ?? 0);
  }

  static getAttrAsStringByAttrId1(item: SoulItem | undefined, scale = 1): string {
    if (!item) return "";
    return soulTexts(item, scale, Language.getString("soul97", AttributeUtil.getSoulCap(item))) ?? "";
  }

  static getAttrAsStringByAttrId2(item: SoulItem | undefined, scale = 1): string {
    if (!item) return "";
    const texts = soulTexts(item, scale, Language.getString("soul98", AttributeUtil.getSoulCap(item) * 10));
    // The year is added after colouring, because `addColor` drops a line that has no plus sign.
    return texts === undefined ? "" : `${texts}\n${Language.getString("soul41", AttributeUtil.getSoulRingYear(item))}`;
  }

  // Colouring

  /** Colours each line from its mark on, and drops the lines that have none. */
  static addColor(text: string | undefined, color = GAIN_COLOR, separator = "\n", mark = "+"): string | undefined {
    // Empty text gives undefined, but text in which no line has the mark gives an empty string.
    if (!text) return undefined;
    return splitAtMark(text, separator, mark)
      .map(([name, value]) => Language.getString("mount13", name, color, value))
      .join(separator);
  }

  /** Like `addColor`, with a bonus of so many percent of its value after each line. */
  static addColorAndGrade(
    text: string | undefined,
    percent: number,
    color = GAIN_COLOR,
    separator = "\n",
    bonusColor = BONUS_COLOR,
  ): string | undefined {
    if (!text) return undefined;
    return splitAtMark(text, separator, "+")
      .map(([name, value]) => {
        const line = Language.getString("mount13", name, color, value);
        // `parseFloat` reads the sign and stops at a percent sign. The bonus rounds up: 10 percent
        // of "+5" is 0.5 and shows as 1.
        const bonus = Math.ceil((Number.parseFloat(value) * percent) / 100);
        return percent ? Language.getString("role45", line, bonusColor, bonus) : line;
      })
      .join(separator);
  }
}

function namesOf(keys: readonly AttrKey[]): Record<string, string> {
  return Object.fromEntries(keys.map((key) => [key, attrName(key)]));
}

function ownOrderTexts(record: MaybeAttrs, options: LineOptions): string[] {
  // The options are spread last, so a caller's `keys` replace the record's own.
  return attrLines(record, { keys: ownAttrKeys(record), ...options }).map((line) => nameAndValueText(line));
}

/** Lines whose texts carry their own colour markup. */
function markedTextsOver(keys: readonly AttrKey[]) {
  return (record: MaybeAttrs, zero = false, scale = 1, valueOnly = false, skipGodForce = false): string[] =>
    attrLines(record, { keys, zero, scale, skipGodForce, inSeconds: [TRANSFORM_TIME] }).map((line) => {
      if (line.isRate && valueOnly) return Language.getString("attr012_m", line.shown);
      return nameAndValueText(line, line.key === TRANSFORM_TIME ? "attr013_m" : "attr1_m", "attr2_m");
    });
}

function soulRecord(item: SoulItem): MaybeAttrs {
  const record = recordOf(item.templateInfo?.p1);
  // The power is scaled along with the attributes, on a copy. A ring without a level counts as
  // level 0, which turns the values into 0 and leaves no lines.
  return record && mapAttrs(record, (value) => getSoulCrystalAttri(value, item.p3 ?? 0));
}

function soulTexts(item: SoulItem, scale: number, powerLine: string): string | undefined {
  const record = soulRecord(item);
  // `scale` reaches only the attribute lines, as the power line arrives already written.
  return (
    record && [...ownOrderTexts(record, { scale }), powerLine].map((line) => AttributeUtil.addColor(line)).join("\n")
  );
}

function splitAtMark(text: string, separator: string, mark: string): [before: string, fromMark: string][] {
  // Only the first mark splits a line, and it stays with the second part: "a+120" gives "a" and
  // "+120".
  return text
    .split(separator)
    .filter((line) => line.includes(mark))
    .map((line) => [line.slice(0, line.indexOf(mark)), line.slice(line.indexOf(mark))]);
}
