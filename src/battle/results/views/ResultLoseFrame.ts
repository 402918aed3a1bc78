import { Language } from "@/core/text/Language";
import { column, type DisplayObject, image, row } from "@/engine";
import { caption, sectionHeading, spacing } from "@/widgets/theme";
import type { MapResult } from "@/world/map/protocol";
import { ResultLooks, resultArt } from "../resultArt";
import { BaseResultFrame } from "./BaseResultFrame";
import { lifeLine, resultLine } from "./resultRows";

const ADVICE = ["level", "equip", "skill"];

function adviceRow(): DisplayObject {
  const pieces = ADVICE.map((way) =>
    column(
      { gap: spacing.xs, width: 110 },
      image(resultArt(`advice_${way}`), { width: 68, height: 68 }),
      caption(`result_advice_${way}`, { textAlign: "center" }),
    ),
  );
  return row({ justify: "center", gap: spacing.lg }, ...pieces);
}

/** A defeat: how it came about, and what would make the player stronger. */
export class ResultLoseFrame extends BaseResultFrame {
  constructor(id = "ResultLoseFrame") {
    super(id, ResultLooks.defeat);
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    return [...this.describeDefeat(result), sectionHeading("result_advice"), adviceRow()];
  }

  protected describeDefeat(result: MapResult): DisplayObject[] {
    if (!result.mhp) return [];
    return [resultLine(Language.getString(result.timeout ? "result_timeout" : "result_fallen")), lifeLine(result)];
  }
}
