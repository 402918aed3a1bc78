/*
 * Lays out the head of a tip: the item icon on the left, and beside it a column with name, two
 * lines of text and the power. The parts returned are filled by `TipHead`, which decides what is
 * visible.
 */
import { column, FILL, group, image, row, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { plainItem } from "@/widgets/items/BaseItemView";
import { caption, colors, heading, ONE_LINE, spacing } from "@/widgets/theme";

/**
 * Shared with `TipHead`, which sizes the running border by it, so head and border stay in step.
 */
export const HEAD_SIZE = { width: 434, height: 116 } as const;

export const tipHeadSkin = skin("TipHead", () => {
  const bgImg = image(FILL);
  const leftCorner = image({ left: -10, top: -12 });
  const rightCorner = image({ right: -10, bottom: -10 });
  const item = plainItem({ showNumTxt: false });
  const nameTxt = heading({ ...ONE_LINE, textAlign: "left", size: 22, flex: 1 });
  /** Behind the name of the few things that deserve it. */
  const plateImg = image({ source: "equip_txtBg_png", left: -6, top: 0, bottom: 0, width: 190, visible: false });
  const levelIcon = iconView({ width: 26, height: 26, visible: false });
  const kindTxt = caption();
  const countTxt = caption();
  const capBg = image({ left: -6, top: 0, bottom: 0, width: 190 });
  const capGroup = row({ gap: 6, height: 28 }, caption("tip_power", { textColor: colors.textGold, bold: true }));
  // Hidden until `showPower` gets a value above zero.
  const power = group({ visible: false }, capBg, capGroup);
  const name = group(plateImg, row({ left: 0, right: 0, gap: 4 }, levelIcon, nameTxt));
  const texts = column({ flex: 1, gap: 1 }, name, kindTxt, countTxt, power);
  const content = row({ ...FILL, gap: 16, padding: { left: spacing.lg, right: 44 } }, item, texts);
  // Children are drawn in order: the ground lies behind the content, and the corners come last so
  // that they lie over it.
  const root = group({ height: HEAD_SIZE.height }, bgImg, content, leftCorner, rightCorner);
  const pictures = { bgImg, leftCorner, rightCorner, plateImg, levelIcon, capBg };
  return { root, parts: { item, nameTxt, kindTxt, countTxt, capGroup, power, ...pictures } };
});
