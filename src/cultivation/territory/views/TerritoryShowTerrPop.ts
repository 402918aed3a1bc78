/*
 * Shows the player's figure together with the land of one step, playing an opening action before
 * the standing one. The step comes in through preData, which dresses the figure and then derives
 * model and scale from the territory row. A tap on the popup itself disposes of it.
 */
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { PopUI } from "@/core/ui/views/PopUI";
import { CENTER, FILL, group, type PartsOf, STAND_ACTION, skin } from "@/engine";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { hint, ONE_LINE } from "@/widgets/theme";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { modelOf, territoryRow } from "../rules";
import { terrScale } from "./terrScale";

const APPEAR = "c";
const FEET = 100;

const showTerrSkin = skin("TerritoryShowTerrPop", () => {
  const bones = new BonesDisplay();
  const figure = new FigureView();
  const root = group(
    FILL,
    frameBone(CENTER),
    group({ horizontalCenter: 0, verticalCenter: FEET, width: 0, height: 0 }, bones, figure),
    hint("turnup_tap_on", { ...ONE_LINE, left: 0, right: 0, bottom: 120 }),
  );
  return { root, parts: { bones, figure } };
});

/** The hero within the territory of a step. A tap closes it. */
export class TerritoryShowTerrPop extends PopUI<PartsOf<typeof showTerrSkin>> {
  constructor() {
    super("TerritoryShowTerrPop", showTerrSkin);
  }

  override preData(step = 1): void {
    const { bones, figure } = this.parts;
    const row = territoryRow();
    FigureUtils.updateAvatar({ ...App.player.model, sex: App.playerVo.sex }, figure, HidePart.Mount);
    // Model name and scale both derive from the row, so without one the hero, dressed already,
    // stands alone.
    if (!row) return;
    bones.source = IconManager.getBonesByName(modelOf(row, step));
    bones.scaleX = bones.scaleY = terrScale(row, step);
    // Bound before the opening plays, so its end cannot be missed, and for one time only, or the
    // standing action could restart itself whenever it completes.
    bones.on("complete", () => bones.play(STAND_ACTION), bones, { once: true });
    bones.play(APPEAR, 1);
  }

  protected override initEvent(): void {
    this.onTap(this, this.dispose);
  }
}
