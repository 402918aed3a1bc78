/*
 * Builds a small popup with a title's name, picture, attributes and description, filled from the
 * config table by title id and grade. The skin creates the controls once and exposes the changing
 * ones as parts, which preData then writes.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { PopUI } from "@/core/ui/views/PopUI";
import { CENTER, group, type PartsOf, skin } from "@/engine";
import { titleView } from "@/widgets/names/BaseAppellView";
import {
  bodyText,
  caption,
  goldPanel,
  heading,
  hint,
  insetPanel,
  ONE_LINE,
  qualityColor,
  spacing,
} from "@/widgets/theme";
import { titleAttrText } from "./titleAttrText";

const titleShowSkin = skin("TitleShowPop", () => {
  const nameLab = heading(ONE_LINE);
  const appellView = titleView({ horizontalCenter: 0, verticalCenter: 0 });
  const attrLab = bodyText({ textAlign: "center" });
  const descLab = caption({ textAlign: "center" });
  const root = group(
    CENTER,
    goldPanel(
      { width: 340, gap: spacing.md, align: "center", padding: [24, 20] },
      nameLab,
      group({ width: 200, height: 64 }, appellView),
      insetPanel({ width: 300 }, attrLab),
      descLab,
      hint("turnup_tap_on", ONE_LINE),
    ),
  );
  // Only the controls named in parts can be reached from the class; the hint and the panels stay
  // fixed.
  return { root, parts: { nameLab, appellView, attrLab, descLab } };
});

/** A title that somebody has shown in the chat. A tap closes it. */
export class TitleShowPop extends PopUI<PartsOf<typeof titleShowSkin>> {
  constructor() {
    super("TitleShowPop", titleShowSkin);
  }

  /**
   * The attributes follow the grade passed in, not one stored on the config row. An unknown id
   * returns before any control is touched.
   */
  override preData(titleId = 0, grade = 1): void {
    const { nameLab, appellView, attrLab, descLab } = this.parts;
    const title = TemplateManager.getAppellTempById(titleId);
    if (!title) return;
    nameLab.set({ text: title.name ?? "", textColor: qualityColor(title.quality ?? 0) });
    appellView.setData(titleId);
    attrLab.richText = titleAttrText(title, grade);
    descLab.text = Language.getString("appell10", title.desc ?? "");
  }

  protected override initEvent(): void {
    this.onTap(this, this.dispose);
  }
}
