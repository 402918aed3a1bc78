/*
 * Joins the grade page and the blessing page under two tabs, each with its own red dot.
 */
import { SubTabView } from "@/widgets/kit/SubTabView";
import { blessingDot, clothesDot } from "../redPoints";
import { GoldCBlessView } from "./GoldCBlessView";
import { GoldClothesView } from "./GoldClothesView";

/** Athena's gold clothes: their grades, and the blessings on them. */
export class GoldClothesMainView extends SubTabView {
  constructor() {
    super("GoldClothesMainView", [
      {
        key: 0,
        label: "public088",
        name: "clothesStepTab",
        // Handed over as a function, so that building this list creates no page by itself.
        page: () => new GoldClothesView(),
        redDot: clothesDot,
      },
      {
        key: 1,
        label: "athena_23",
        name: "clothesBlessTab",
        page: () => new GoldCBlessView(),
        redDot: blessingDot,
      },
    ]);
  }
}
