import { column, type DisplayObject, type PartsOf, scroller, skin } from "@/engine";
import { bodyText, caption, heading, insetPanel, popupCloseButton, popupPanel, popupTitle, spacing } from "../theme";

/** The window of an attribute summary, with further blocks beneath the attributes. */
function attributeSheet(...blocks: DisplayObject[]) {
  const titleLab = popupTitle("attr_sheet_title");
  const closeBtn = popupCloseButton();
  const activitLab = heading("public098");
  const attrLab = bodyText({ lineSpacing: 10 });
  const attrScroller = scroller({ minHeight: 90, maxHeight: 400 }, column(attrLab));
  const baseAttrGroup = insetPanel(activitLab, attrScroller);
  return {
    root: popupPanel({ title: titleLab, close: closeBtn, width: 420 }, baseAttrGroup, ...blocks),
    parts: { titleLab, closeBtn, activitLab, attrLab, attrScroller, baseAttrGroup },
  };
}

export type AttributeSheetParts = ReturnType<typeof attributeSheet>["parts"];

export const attributeShowFrameSkin = skin("AttributeShowFrame", () => {
  const bdSkillLab = heading();
  const bdSkillDesc = caption();
  const bdSkillGroup = insetPanel(bdSkillLab, bdSkillDesc);
  const { root, parts } = attributeSheet(bdSkillGroup);
  return { root, parts: { ...parts, bdSkillGroup, bdSkillLab, bdSkillDesc } };
});

export const specialAttrTipsSkin = skin("SpecialAttrTips", () => {
  const specialAttrLab = bodyText();
  const { root, parts } = attributeSheet(column({ padding: [0, spacing.md] }, specialAttrLab));
  return { root, parts: { ...parts, specialAttrLab } };
});

export type AttributeShowParts = PartsOf<typeof attributeShowFrameSkin>;
export type SpecialAttrParts = PartsOf<typeof specialAttrTipsSkin>;
