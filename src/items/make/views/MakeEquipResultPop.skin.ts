/*
 * Lays out the popup for a newly made piece, with the item, texts and list created empty for the
 * popup class to fill.
 */
import { list, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { bodyText, footer, insetPanel, primaryButton, secondaryButton } from "@/widgets/theme";
import { MakeEquipAttrItem } from "./MakeEquipAttrItem";

export const makeResultSkin = skin("MakeEquipResultPop", () => {
  const item = goodsItem({ size: 96, alignSelf: "center" });
  const nameTxt = qualityLabel({ textAlign: "center", size: 24 });
  const powerTxt = bodyText({ textAlign: "center" });
  const bonusTxt = bodyText({ textAlign: "center" });
  const attrList = list({ renderer: MakeEquipAttrItem, alignSelf: "center" });
  const keepBtn = secondaryButton("make_keep");
  const wearBtn = primaryButton("make_wear");
  const frameGroup = popGroup(
    "make_done",
    item,
    nameTxt,
    insetPanel(powerTxt, bonusTxt, attrList),
    footer(keepBtn, wearBtn),
  );
  // The popup class takes the type of its parts from this object, so a key renamed here must be
  // renamed there too.
  return { root: frameGroup, parts: { frameGroup, item, nameTxt, powerTxt, bonusTxt, attrList, keepBtn, wearBtn } };
});
