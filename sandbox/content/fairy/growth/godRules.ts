/*
 * Builds the content for six rules of heaven and earth, each tied to one element. The loop over
 * RULES writes the table rows, while a second pass over the same list makes the name and sign
 * frames for the sprite sheet, and a third the texts. All three number the rules by position plus
 * one, so list order binds them together.
 */
import { ELEMENTS } from "@/battle/formulas/elements";
import { UIConst } from "@/core/ui/UIConst";
import { sequence } from "@/core/utils/lists";
import { ruleWheelIcon } from "@/fairy/finding/growth/growthArt";
import { FairyTrack } from "@/fairy/finding/protocol";
import { basicAttrs, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { lettering } from "../../art/recipes/lettering";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent } from "../../build/defineContent";
import { ruleSign, ruleWheel, slotRing } from "./art/seal";

/** In the order of the elements, whose damage they ask for. */
const RULES: readonly [name: string, sign: string, tone: Tone, element: string][] = [
  ["焚天法则", "small-fire", "red", "火焰"],
  ["冰封法则", "snowflake-1", "cyan", "寒冰"],
  ["雷罚法则", "lightning-trio", "violet", "雷电"],
  ["万毒法则", "snake", "green", "剧毒"],
  ["永夜法则", "evil-moon", "ink", "暗影"],
  ["光明法则", "sun", "gold", "光明"],
];
const GRADES = 10;
/** The damage of the element that each grade asks for: in the end, three quarters of what artifacts alone can give. */
const needOf = (grade: number) => 3 * grade * (grade + 1);

const book = new RowBook();

for (const [index, [name]] of RULES.entries()) {
  const sonType = index + 1;
  const id = { masType: FairyTrack.GodRules, sonType };
  // Rule and element are matched by position alone, so a change of order here must follow the same
  // change in ELEMENTS. The stem forms the name of the damage attribute that the rule raises.
  const stem = ELEMENTS[index]?.stem;
  const grades = sequence(GRADES, 1);
  // At grade 10 a rule gives a base of 1000, 150 of its element's damage attribute and a god_force
  // of 40.
  book.addRow({
    ...id,
    name,
    qua: 6,
    sort: sonType,
    maxgrade: GRADES,
    p3: sonType,
    p5: grades.map(needOf).join(),
    attrid: book.addAttrs(
      id,
      grades.map((grade) => ({ ...basicAttrs(100 * grade), [`${stem}damup`]: 15 * grade, god_force: 4 * grade })),
    ),
  });
}

/**
 * Yields two key and value pairs per rule, twelve in all. The const assertions keep them as pairs,
 * which Object.fromEntries needs to type the frames.
 */
const frames = RULES.flatMap(([name, sign, tone], index) => [
  [`ff_rule_name${index + 1}`, lettering(name, { size: 30 })] as const,
  [`ff_rule_icon${index + 1}`, ruleSign(sign, tone, 84)] as const,
]);

/**
 * In the ff_38 texts the element's name is filled in here, while the two remaining braces, for
 * colour and number, stay as placeholders.
 */
export default defineContent(book.content, {
  sheets: {
    findfairy: {
      group: UIConst.FIND_FAIRY_PRI,
      frames: { ...Object.fromEntries(frames), ff_rule_sel: slotRing(true), ff_rule_unsel: slotRing(false) },
    },
  },
  files: { [ruleWheelIcon]: ruleWheel() },
  images: pageScenery({ fairy_rules: ["frost", 0.6, "library"] }),
  texts: {
    ff_tab_rules: "天地法则",
    ff_31: "{}属性",
    ff_rule_now: "当前",
    ff_rule_next: "下一级",
    ...Object.fromEntries(
      RULES.map(([, , , element], index) => [`ff_38_${index + 1}`, `需${element}伤害达到<font color='{}'>{}</font>`]),
    ),
  },
});
