import { AWAKE_MOON } from "@/shikigami/frame/awakeMoon";
import { SkgmType } from "@/shikigami/model/protocol";
import { basicAttrs, RowBook } from "../advance/shared/RowBook";
import { animateSquare, swell } from "../art/effects/animate";
import { halo } from "../art/gradients";
import { glint } from "../art/ornaments";
import { circle, path } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { effectSheets } from "../widgets/effects/effectSheets";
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

/** A crescent that breathes, with a spark that runs down its edge. Loops. */
const moon = animateSquare(48, 12, (time) => [
  circle(0, 0, 34 + 12 * swell(time), { fill: halo(0x2438a0, 1) }),
  path("M12-38A38 38 0 1 0 12 38A44 44 0 0 1 12-38Z", { fill: 0xffdc6a, stroke: 0x8a5410, strokeWidth: 5 }),
  glint(-22 - 12 * swell(time), -34 + 68 * time, 26 * swell(time), 0xffffff),
]);

export const awakeColumns: CardColumns = ({ id }) => ({ star: id });

export default defineContent(book.content, {
  animations: effectSheets({ [AWAKE_MOON]: { layers: [{ frames: moon, sx: 0.5, sy: 0.5 }] } }),
  texts: { skgm_awake_substitute: "是否消耗<font color={}>{}</font>×{}，代替不足的卡片来觉醒？" },
});
