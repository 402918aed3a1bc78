/*
 * Sets the rune slots in a circle around the total power and lists the summed attributes of the
 * inlaid runes below. The skin makes one socket for each entry of slotLevels, and the sockets
 * refresh themselves on the same RUNE_EVENTS. This view therefore updates just the power, the
 * attribute list and the notice for an empty list.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, group, image, type PartsOf, skin, tiles } from "@/engine";
import { centredPower } from "@/widgets/numbers/FightView";
import { caption, helpButton, insetPanel, page, sectionHeading, spacing } from "@/widgets/theme";
import { attrsOf } from "../../attributes";
import { RUNE_EVENTS } from "../../redPoints";
import { slotLevels } from "../../rules";
import { runePicture } from "../../runeArt";
import { fixedAttrLines } from "../runeTexts";
import { RuneSocket } from "./RuneSocket";

const RADIUS = 185;

const runeViewSkin = skin("RuneView", () => {
  const sockets = slotLevels().map((_, index, { length }) => {
    const angle = (2 * Math.PI * index) / length;
    // Index 0 gets horizontal 0 and vertical 10 − 185 = −175. A quarter of the way round, sine is
    // 1 and cosine 0, which gives 185 and 10. The 10 shifts the whole circle vertically.
    const place = { horizontalCenter: RADIUS * Math.sin(angle), verticalCenter: 10 - RADIUS * Math.cos(angle) };
    // Slot numbers start at 1, and RuneSocket counts on that when it subtracts 1 for its lookups.
    return new RuneSocket(index + 1).set(place);
  });
  const power = centredPower({ horizontalCenter: 0, verticalCenter: 0 });
  const helpBtn = helpButton({ right: 0, top: 0 });
  const attrGroup = tiles({ columns: 3, lineGap: spacing.sm });
  const emptyTxt = caption("rune_none_inlaid", { textAlign: "center", verticalAlign: "middle", height: 90 });
  const root = page(
    group({ flex: 1 }, image({ ...CENTER, source: runePicture("circle") }), power, helpBtn, ...sockets),
    insetPanel({ minHeight: 170 }, sectionHeading("rune_total"), attrGroup, emptyTxt),
  );
  return { root, parts: { power, helpBtn, attrGroup, emptyTxt } };
});

/** The circle of slots, and what the inlaid runes give in all. */
export class RuneView extends BaseUI<PartsOf<typeof runeViewSkin>> {
  constructor() {
    super("RuneView", runeViewSkin);
  }

  protected override initData(): void {
    this.onTap(this.parts.helpBtn, () => App.ui.showPopup("HelpDescFrame", "RUNE"));
    this.refreshOn(RUNE_EVENTS, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { power, attrGroup, emptyTxt } = this.parts;
    // An empty slot passes its undefined on to the sum, as attrsOf is called for real runes only.
    const total = AttributeUtil.multiAttrAdd2(App.rune.inlaid.map((rune) => rune && attrsOf(rune)));
    const lines = fixedAttrLines(total);
    power.update(total.attrcap);
    emptyTxt.visible = lines.length === 0;
    // The old captions go before the new ones are added, or every refresh would append another
    // full set to the tiles.
    attrGroup.disposeChildren();
    for (const richText of lines) attrGroup.addChild(caption({ richText, width: 150 }));
  }
}
