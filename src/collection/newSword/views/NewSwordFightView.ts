/*
 * Lists the fight positions in two columns over a fixed scene. The view supplies only the list;
 * each item looks up its own sword and follows the sword events itself. That is why the view
 * listens to the gate events alone.
 */
import { App } from "@/core/App";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { COVER, FILL, group, image, type PartsOf, scroller, skin, tileList } from "@/engine";
import { hint, page, spacing } from "@/widgets/theme";
import { swordArt } from "../swordArt";
import { NewSwordFightItem } from "./NewSwordFightItem";

/**
 * The other pages take their scene from the quality of the sword on show. Here several swords
 * appear together, so one fixed value is used.
 */
const SCENE_QUALITY = 8;

const fightViewSkin = skin("NewSwordFightView", () => {
  const positionList = tileList({ renderer: NewSwordFightItem, columns: 2, gap: spacing.sm, justify: "center" });
  const bgImg = image({ ...COVER, source: swordArt.scene(SCENE_QUALITY) });
  return {
    root: group(
      FILL,
      bgImg,
      page(
        { gap: spacing.sm, padding: [16, 20] },
        scroller({ flex: 1 }, positionList),
        hint("ns_fight_hint", { textAlign: "center" }),
      ),
    ),
    parts: { positionList },
  };
});

/** The positions from which swords strike beside the hero. */
export class NewSwordFightView extends BaseUI<PartsOf<typeof fightViewSkin>> {
  constructor() {
    super("NewSwordFightView", fightViewSkin);
  }

  protected override initData(): void {
    // The list is assigned again on these events, so that the positions and their locks are drawn
    // from the current state.
    this.refreshOn(GATE_EVENTS, this.showPositions);
    this.showPositions();
  }

  private showPositions(): void {
    this.parts.positionList.items = App.ns.positions();
  }
}
