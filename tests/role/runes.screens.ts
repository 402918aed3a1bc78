import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";

export default defineScreens({
  screens: {
    runes: {
      frame: UIConst.RUNE,
      popups: { inlay: "slot1" },
      tabs: {
        refine: { open: "refineBtn", popups: { one: "refine1x1", ten: "refine1x10" } },
        resolve: "resolveBtn",
        compose: { open: "comBtn", popups: { picker: "RuneComView > first" } },
        bag: "RuneFrame > bagBtn",
      },
    },
    suitGather: { frame: "GatherFrame", popups: { attributes: "attrBtn", album: "albumBtn" } },
    suitCollection: { frame: "SuitCollectionFrame", tabs: { locked: "SuitCollectionTog[2]" } },
  },
});
