/*
 * Builds the display parts for one part's next grade and fills them from a track, which may be
 * that of quenching or of casting. The building is done once within a skin; the filling can be
 * repeated whenever the part or its grade changes.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { costLine } from "@/widgets/kit/CostLine";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import { heading } from "@/widgets/theme";
import type { PartTrack } from "../PartTrack";

/** The parts of a skin that show the next quenching or cast grade of one part. */
export function trackSheet() {
  return {
    item: goodsItem({ showNumTxt: false, alignSelf: "center" }),
    nameTxt: qualityLabel({ textAlign: "center", size: 22 }),
    gradeTxt: heading({ textAlign: "center" }),
    attrs: attrComparison(),
    cost: costLine(),
  };
}

export function fillTrackSheet(
  sheet: ReturnType<typeof trackSheet>,
  track: PartTrack,
  part: number,
  bag: number,
): void {
  // The track is asked by this sub, while the bag below is asked by the part itself; the two
  // numbers are not interchangeable.
  const sub = track.subOf(part);
  const grade = track.gradeOf(sub);
  // Also serves as the test for the top grade: without a price, the title changes and no next
  // attributes are compared.
  const price = track.nextCost(sub);
  const piece = App.equip.getGoodsInfoByType(part, bag);
  sheet.item.data = piece;
  sheet.nameTxt.set({ text: piece.name, quality: piece.quality });
  sheet.gradeTxt.richText = Language.getString(price ? "godsuit_next_grade" : "godsuit_top_grade", grade, grade + 1);
  sheet.attrs.compare(track.attrsAt(sub), price && track.attrsAt(sub, grade + 1));
  sheet.cost.cost = price;
}
