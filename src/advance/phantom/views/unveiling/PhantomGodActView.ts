/*
 * Lays out and runs the page that leads a player to the transformation: a figure on a pedestal, a
 * how-to section and a button that opens the god frame. The skin only places the figure; its look
 * is set in initData.
 */
import { StaticData } from "@/core/config/StaticData";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { COVER, FILL, group, image, type PartsOf, skin } from "@/engine";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { howTo } from "@/widgets/kit/howTo";
import { footer, glow, page, pedestal, primaryButton } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";

/**
 * Figure and pedestal both hang from this height, the pedestal's top at 290 - 40 = 250, so a
 * change moves them together.
 */
const GROUND = 290;

const actSkin = skin("PhantomGodActView", () => {
  const bgImg = image({ ...COVER, source: sceneryName("phantom_demon") });
  // Placed by its own x and y, and so left out of the stage's layout.
  const figure = new FigureView().set({ x: 230, y: GROUND, scale: 0.8, includeInLayout: false });
  const gotoBtn = primaryButton("phantom_go");
  const stage = group(
    { flex: 1 },
    glow({ horizontalCenter: 0, top: 20 }),
    pedestal({ horizontalCenter: 0, top: GROUND - 40 }),
    figure,
  );
  return { root: group(FILL, bgImg, page(stage, howTo("phantom"), footer(gotoBtn))), parts: { figure, gotoBtn } };
});

/** The transformed hero, and how to become him. */
export class PhantomGodActView extends BaseUI<PartsOf<typeof actSkin>> {
  constructor() {
    super("PhantomGodActView", actSkin);
  }

  protected override initData(): void {
    this.parts.figure.updatePart(StaticData.MORPH);
    this.onTap(this.parts.gotoBtn, () => SwitchHelps.openPhdGodFrame());
  }
}
