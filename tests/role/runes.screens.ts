/*
 * Lists the tabs and popups of the rune frame for the screen sweep, including a composition with
 * both seats filled.
 */
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";

export default defineScreens({
  screens: {
    runes: {
      frame: UIConst.RUNE,
      popups: { inlay: "slot1", help: "helpBtn" },
      tabs: {
        refine: { open: "refineBtn", popups: { one: "refine1x1", ten: "refine1x10" } },
        resolve: "resolveBtn",
        compose: { open: "comBtn", popups: { picker: "RuneComView > first", runes: "RuneComView > product" } },
        // Works on seats that belong to the composing page, so it stands after compose. It stops
        // short of composing and leaves the preview on show.
        async preview(game) {
          for (const seat of ["first", "second"]) {
            await game.tap(`RuneComView > ${seat}`);
            await game.tap("selectBtn");
            await game.advance(600);
          }
        },
        bag: "RuneFrame > bagBtn",
      },
    },
  },
});
