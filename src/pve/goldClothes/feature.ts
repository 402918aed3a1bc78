/*
 * Hooks the gold clothes into the game: their red point checks, a condition whose progress is the
 * suit's grade, and a tab among Athena's. The page is loaded lazily, and the tab's dot joins those
 * of clothes and blessings.
 */
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import { anyDot } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { lazyPage } from "@/widgets/kit/Tab";
import { addAthenaTab } from "../athena/athenaTabs";
import { AthenaTab } from "../athena/protocol";
import { PlaneCondition } from "../godsPlane/protocol";
import { blessingDot, clothesChecks, clothesDot } from "./redPoints";

type ClothesChecks = typeof clothesChecks;

/**
 * The interface takes its members from clothesChecks, so a check added there is typed here without
 * a further entry.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends ClothesChecks {}
}

export default defineFeature({
  register() {
    addRedPointChecks(clothesChecks);
    addCondition(PlaneCondition.Clothes, {
      progress: () => App.godsplane.getGoldClothesGrade(),
      text: "athena_suit_grade",
      packText: "athena_suit_grade",
    });
    addAthenaTab({
      key: AthenaTab.Clothes,
      label: "athena_tab_clothes",
      page: lazyPage("GoldClothesMainView", () => import("./views/GoldClothesMainView")),
      redDot: anyDot(clothesDot, blessingDot),
    });
  },
});
