import { Currency } from "@/core/goods/currencies";
import { awakeningPreviewKey } from "@/shikigami/growth/gifts";
import { SkgmType } from "@/shikigami/model/protocol";
import { basicAttrs, RowBook } from "../advance/shared/RowBook";
import { defineContent } from "../build/defineContent";
import type { CardColumns } from "./furtherColumns";
import { COMPANIONS, isRare } from "./roster";
import { SUBSTITUTES, substituteOf } from "./substitutes";
import { SkgmGoods } from "./supplies";

/** The spare cards of its quality that each awakening of a companion takes. */
const NEEDS = [2, 4, 6];
/** What a rare one's later awakenings take besides: the spare cards of commoner companions. */
const ENTOURAGE = { quality: 5, needs: [0, 3, 6] };

const substitutesOf = (quality: number): number[] => SUBSTITUTES.filter((tid) => tid === substituteOf(quality));

const book = new RowBook();

for (const companion of COMPANIONS) {
  const { id: sonType, quality } = companion;
  const awake = { masType: SkgmType.Awake, sonType };
  const records = NEEDS.map((_, index) => ({
    ...basicAttrs(12 * (quality - 1) * (index + 1)),
    god_force: 4 * (index + 1),
  }));
  const costs = [{ quality, needs: NEEDS }, ...(isRare(companion) ? [ENTOURAGE] : [])];
  book.addRow({
    ...awake,
    maxgrade: NEEDS.length,
    attrid: book.addAttrs(awake, records),
    cost: costs.map((cost) => [cost.quality, ...cost.needs].join()).join("|"),
    cost2: costs.map((cost) => [cost.quality, ...substitutesOf(cost.quality)].join()).join("|"),
  });
}

/** The rarer the companion, the more its awakenings earn. */
const gifts = COMPANIONS.map(({ id, quality }) => [
  awakeningPreviewKey(id),
  `${Currency.point},${20 * quality}|${SkgmGoods.scroll},2`,
]);

export const awakeColumns: CardColumns = ({ id }) => ({ star: id });

export default defineContent(book.content, { tables: { previewtemp: Object.fromEntries(gifts) } });
