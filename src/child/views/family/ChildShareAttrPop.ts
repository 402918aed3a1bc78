import { attrText } from "@/advance/shared/attrText";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { escapeMarkup, type PartsOf, skin } from "@/engine";
import { spouse } from "@/social/friends/order";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, caption, heading, insetPanel } from "@/widgets/theme";
import { SHARE_RATE } from "../../model/rules";

const PER_MILLE_TO_PERCENT = 10;

const sharePopSkin = skin("ChildShareAttrPop", () => {
  const shareLab = caption({ textAlign: "center" });
  const [ownTitle, partnerTitle] = [heading(), heading()];
  const [ownLab, partnerLab] = [bodyText(), bodyText()];
  const partnerGroup = insetPanel(partnerTitle, partnerLab);
  const frameGroup = popGroup("godsuitcast4", { width: 400 }, shareLab, insetPanel(ownTitle, ownLab), partnerGroup);
  return {
    root: frameGroup,
    parts: { frameGroup, shareLab, ownTitle, ownLab, partnerGroup, partnerTitle, partnerLab },
  };
});

/** What the children of both partners give, and the share that each has of the other's. */
export class ChildShareAttrPop extends BasePopFrame<PartsOf<typeof sharePopSkin>> {
  constructor() {
    super("ChildShareAttrPop", sharePopSkin);
  }

  protected override initData(): void {
    const { shareLab, ownTitle, ownLab, partnerGroup, partnerTitle, partnerLab } = this.parts;
    const partner = spouse();
    const partnerText = attrText(App.child.partner.attrs);
    shareLab.text = Language.getString("cp174", SHARE_RATE / PER_MILLE_TO_PERCENT);
    ownTitle.text = Language.getString("cp175");
    ownLab.richText = attrText(sumAttrs(App.child.attrsOf()));
    partnerGroup.visible = partner !== undefined && partnerText !== "";
    partnerTitle.richText = Language.getString("child20", escapeMarkup(partner?.name ?? ""));
    partnerLab.richText = partnerText;
  }
}
