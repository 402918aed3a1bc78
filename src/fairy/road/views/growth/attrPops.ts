/*
 * Provides two attribute popups, one for the step and one for the training, on a common skin and
 * base class. The opener passes a config row through preData; the base keeps it and calls the
 * subclass's updateView once the popup can be drawn. The row gives the attributes, while the
 * player's step, grade and experience are read from App.fairyroad at each draw.
 */
import { gradeCurves } from "@/advance/shared/rules/curves";
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, heading, insetPanel } from "@/widgets/theme";
import { stepAttrs } from "../../rules/training";

/**
 * A factory, because each popup registers the same layout under its own id.
 */
const attrPopSkin = (id: string) =>
  skin(id, () => {
    const nameTxt = heading({ textAlign: "center" });
    const attrTxt = bodyText();
    const titleTxt = heading();
    const privilegeTxt = bodyText();
    // Hidden at the start. FairyRoadAttrPop alone shows it; the training popup leaves it and its
    // two texts untouched.
    const privilegeGroup = insetPanel({ visible: false }, titleTxt, privilegeTxt);
    const frameGroup = popGroup("fairyroad3", nameTxt, insetPanel(attrTxt), privilegeGroup);
    return { root: frameGroup, parts: { frameGroup, nameTxt, attrTxt, titleTxt, privilegeTxt, privilegeGroup } };
  });

abstract class RoadAttrPop extends BasePopFrame<PartsOf<ReturnType<typeof attrPopSkin>>> {
  private row: UpgradeTemp | undefined;

  constructor(id: string) {
    super(id, attrPopSkin(id));
  }

  override preData(row?: UpgradeTemp): void {
    this.row = row;
    // When the popup is already built, a new row has to be drawn from here. Before that the parts
    // may not exist, so the row is just stored for initData.
    if (this.initFinish) this.initData();
  }

  protected override initData(): void {
    // Without a row nothing is drawn, so updateView can count on having one.
    if (this.row) this.updateView(this.row);
  }

  protected abstract updateView(row: UpgradeTemp): void;
}

/**
 * Turns an attribute record into coloured lines. A missing result becomes an empty string, which
 * callers can test with `||`.
 */
const linesOf = (record: Parameters<typeof AttributeUtil.getAttrArrByTemp>[0], zero = false): string =>
  AttributeUtil.addColor(AttributeUtil.getAttrArrByTemp(record, zero).join("\n")) ?? "";

/** What the present step gives, and the privilege. */
export class FairyRoadAttrPop extends RoadAttrPop {
  constructor() {
    super("FairyRoadAttrPop");
  }

  protected override updateView(row: UpgradeTemp): void {
    const { nameTxt, attrTxt, titleTxt, privilegeTxt, privilegeGroup } = this.parts;
    const { fairyRoadStep, buyState, privilege } = App.fairyroad;
    nameTxt.text = Language.getString("fairyroad59");
    attrTxt.richText = linesOf(stepAttrs(row, fairyRoadStep)) || Language.getString("attr_sheet_empty");
    privilegeGroup.visible = privilege !== undefined;
    const [first = "", second = ""] = (privilege?.desc ?? "").split("|");
    // Until the privilege is bought, the title gets an extra text and the lines below are greyed
    // out; buyState switches both.
    titleTxt.text = Language.getString("fairyroadbuy4") + (buyState ? "" : Language.getString("fairyroadbuy3"));
    privilegeTxt.set({
      richText: [first, second].map((text) => Language.getString("fairyroadbuy2", text)).join("\n"),
      filters: buyState ? [] : [UIFilter.getGrayFilter()],
    });
  }
}

/** What the training gives. */
export class FairyRoadUpstepAttrPop extends RoadAttrPop {
  constructor() {
    super("FairyRoadUpstepAttrPop");
  }

  protected override updateView(row: UpgradeTemp): void {
    const { nameTxt, attrTxt } = this.parts;
    const { upstepGrade, upstepExp } = App.fairyroad;
    // Grade 0 is calculated as grade 1, and the next lines then pass `zero` as true to linesOf.
    // From grade 1 on, the real grade is used and `zero` is false.
    const attrs = gradeCurves.calcAttr(row, Math.max(1, upstepGrade), upstepExp);
    nameTxt.text = Language.getString("fairyroad10");
    attrTxt.richText = linesOf(attrs, upstepGrade === 0);
  }
}
