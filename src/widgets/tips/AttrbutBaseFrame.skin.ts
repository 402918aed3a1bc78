/*
 * Lays out two attribute windows on a common base. `attributeSheet` builds the pop-up with its
 * title, close button and scrolling attribute list, and puts the given blocks beneath. Each skin
 * then adds its own block and merges that block's labels into the parts, through which the views
 * fill them.
 */
import { column, type DisplayObject, type PartsOf, scroller, skin } from "@/engine";
import { readOn } from "../lists/readOn";
import {
  bodyText,
  heading,
  insetPanel,
  ONE_LINE,
  popupCloseButton,
  popupPanel,
  popupTitle,
  sectionHeading,
  spacing,
  textSizes,
} from "../theme";

/**
 * What remains of the window's width: 420 less 2 * 24 of pop-up padding and 2 * 16 of panel
 * padding. Change it together with these.
 */
const TEXT_WIDTH = 340;

/** The window of an attribute summary, with further blocks beneath the attributes. */
function attributeSheet(...blocks: DisplayObject[]) {
  const titleLab = popupTitle("attr_sheet_title");
  const closeBtn = popupCloseButton();
  const activitLab = heading("public098", ONE_LINE);
  const attrLab = bodyText({ size: textSizes.heading, lineSpacing: 12, maxWidth: TEXT_WIDTH });
  // Short lists stand centred in a height of 70; beyond 400 the text scrolls.
  const attrScroller = readOn(
    scroller({ minHeight: 70, maxHeight: 400 }, column({ align: "center", justify: "center" }, attrLab)),
  );
  const baseAttrGroup = insetPanel(sectionHeading(activitLab), attrScroller);
  return {
    root: popupPanel({ title: titleLab, close: closeBtn, width: 420 }, baseAttrGroup, ...blocks),
    parts: { titleLab, closeBtn, activitLab, attrLab, attrScroller, baseAttrGroup },
  };
}

export type AttributeSheetParts = ReturnType<typeof attributeSheet>["parts"];

export const attributeShowFrameSkin = skin("AttributeShowFrame", () => {
  const bdSkillLab = heading(ONE_LINE);
  const bdSkillLines = column();
  const bdSkillGroup = insetPanel(sectionHeading(bdSkillLab), bdSkillLines);
  const { root, parts } = attributeSheet(bdSkillGroup);
  // The shared parts must be passed on, as the view needs `closeBtn` and `attrLab` from them.
  return { root, parts: { ...parts, bdSkillGroup, bdSkillLab, bdSkillLines } };
});

export const specialAttrTipsSkin = skin("SpecialAttrTips", () => {
  const specialAttrLab = bodyText({ textAlign: "center" });
  const { root, parts } = attributeSheet(column({ padding: [0, spacing.md] }, specialAttrLab));
  return { root, parts: { ...parts, specialAttrLab } };
});

export type AttributeShowParts = PartsOf<typeof attributeShowFrameSkin>;
export type SpecialAttrParts = PartsOf<typeof specialAttrTipsSkin>;
