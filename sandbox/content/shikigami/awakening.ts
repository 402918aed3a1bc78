import { SkgmType } from "@/shikigami/model/protocol";
import { basicAttrs, RowBook } from "../advance/shared/RowBook";
import { defineContent } from "../build/defineContent";
import type { CardColumns } from "./furtherColumns";
import { COMPANIONS } from "./roster";
import { SUBSTITUTES, substituteOf } from "./substitutes";

/** The spare cards of its quality that each awakening of a companion takes. */
const NEEDS = [2, 4, 6];

const book = new RowBook();

for (const { id: sonType, quality } of COMPANIONS) {
  const awake = { masType: SkgmType.Awake, sonType };
  const records = NEEDS.map((_, index) => ({
    ...basicAttrs(12 * (quality - 1) * (index + 1)),
    god_force: 4 * (index + 1),
  }));
  const substitute = substituteOf(quality);
  book.addRow({
    ...awake,
    maxgrade: NEEDS.length,
    attrid: book.addAttrs(awake, records),
    cost: [quality, ...NEEDS].join(),
    cost2: SUBSTITUTES.includes(substitute) ? `${quality},${substitute}` : undefined,
  });
}

export const awakeColumns: CardColumns = ({ id }) => ({ star: id });

export default defineContent(book.content, {
  texts: { skgm_awake_substitute: "是否消耗<font color={}>{}</font>×{}，代替不足的卡片来觉醒？" },
});
