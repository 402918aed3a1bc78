/*
 * Compares what a player's own children give with what the partner's children give, in two panels,
 * each with a title, a power figure and a list of attributes. The panels sit in a scroller, so
 * long lists do not push the pop-up past its greatest height. The values are read in initData,
 * which wires no refresh, so they show the state at opening.
 */
import { attrText } from "@/advance/shared/attrText";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { column, escapeMarkup, type PartsOf, row, scroller, skin } from "@/engine";
import { spouse } from "@/social/friends/order";
import { powerText } from "@/social/people/powerText";
import { popGroup } from "@/widgets/frame/PopGroup";
import { readOn } from "@/widgets/lists/readOn";
import { bodyText, caption, heading, insetPanel, spacing, valueText } from "@/widgets/theme";
import { SHARE_RATE } from "../../model/rules";

/** The children of both, once grown, give more than a screen can list. */
const MOST_HEIGHT = 600;

const sharePopSkin = skin("ChildShareAttrPop", () => {
  const shareLab = caption({ textAlign: "center" });
  const [ownTitle, partnerTitle] = [heading({ flex: 1 }), heading({ flex: 1 })];
  const [ownCapLab, partnerCapLab] = [valueText({ wordWrap: false }), valueText({ wordWrap: false })];
  const [ownLab, partnerLab] = [bodyText(), bodyText()];
  const partnerGroup = insetPanel(row(partnerTitle, partnerCapLab), partnerLab);
  const ownGroup = insetPanel(row(ownTitle, ownCapLab), ownLab);
  const groups = column({ gap: spacing.md }, ownGroup, partnerGroup);
  const frameGroup = popGroup(
    "godsuitcast4",
    { width: 400 },
    shareLab,
    readOn(scroller({ maxHeight: MOST_HEIGHT }, groups)),
  );
  return {
    root: frameGroup,
    parts: { frameGroup, shareLab, ownTitle, ownCapLab, ownLab, partnerGroup, partnerTitle, partnerCapLab, partnerLab },
  };
});

/** What the children of both partners give, and the share that each has of the other's. */
export class ChildShareAttrPop extends BasePopFrame<PartsOf<typeof sharePopSkin>> {
  constructor() {
    super("ChildShareAttrPop", sharePopSkin);
  }

  protected override initData(): void {
    const { shareLab, ownTitle, ownCapLab, ownLab, partnerGroup, partnerTitle, partnerCapLab, partnerLab } = this.parts;
    // cicap is used as the player's own share and ciccap as the sum for both partners.
    const { cicap, ciccap } = App.cp.cpInfo;
    const partner = spouse();
    const { attrs } = App.child.partner;
    shareLab.text = Language.getString("cp174", SHARE_RATE / PER_MILLE_IN_PERCENT);
    ownTitle.text = Language.getString("cp175");
    ownCapLab.text = powerText(cicap);
    ownLab.richText = attrText(sumAttrs(App.child.attrsOf()));
    // A partner whose children give no attributes yet gets no panel, just as if there were no
    // partner. The texts below are filled in either case, hence the fallback to an empty name.
    partnerGroup.visible = partner !== undefined && Object.keys(attrs).length > 0;
    // The title is read as markup, so the name is escaped first; otherwise a name with markup
    // characters in it could change how the line is drawn.
    partnerTitle.richText = Language.getString("child20", escapeMarkup(partner?.name ?? ""));
    // Own power is taken off the sum: with 500 for cicap and 800 for ciccap, the partner's panel
    // shows 300.
    partnerCapLab.text = powerText(ciccap - cicap);
    partnerLab.richText = attrText(attrs);
  }
}
