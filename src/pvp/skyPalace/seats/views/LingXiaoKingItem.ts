/*
 * Draws the small plate of one king: head, title, name and power. The title depends on the plate's
 * own place, while the rest comes from the person handed to `show`, which may be called again with
 * each new record.
 */
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, type PartsOf, row, skin } from "@/engine";
import type { PersonCard } from "@/social/people/PersonCard";
import { personHead } from "@/social/people/personHead";
import { bodyText, caption, ONE_LINE, rowPlate, spacing } from "@/widgets/theme";

const HEAD = 58;

const kingSkin = skin("LingXiaoKingItem", () => {
  const head = personHead({ size: HEAD });
  const titleTxt = caption({ ...ONE_LINE, textAlign: "left" });
  const nameTxt = bodyText({ ...ONE_LINE, textAlign: "left" });
  const capTxt = caption({ ...ONE_LINE, textAlign: "left" });
  return {
    root: rowPlate(
      { width: 244, height: 88, padding: [6, 10], gap: spacing.sm },
      row({ width: HEAD, height: HEAD }, head),
      column({ flex: 1, gap: 2 }, titleTxt, nameTxt, capTxt),
    ),
    parts: { head, titleTxt, nameTxt, capTxt },
  };
});

/** One of the kings beside the emperor. */
export class LingXiaoKingItem extends BaseUI<PartsOf<typeof kingSkin>> {
  /**
   * `place` counts from 1 and is part of a text key: place 3 takes its title from `lxh_appell3`.
   */
  constructor(private readonly place: number) {
    super("LingXiaoKingItem", kingSkin);
  }

  /**
   * Undefined stands for a vacant place: the title stays, the name gives way to a set text, and
   * the power is blanked.
   */
  show(king: PersonCard | undefined): void {
    const { head, titleTxt, nameTxt, capTxt } = this.parts;
    titleTxt.text = Language.getString(`lxh_appell${this.place}`);
    // An empty object takes the former king's data off the head.
    head.player = king ?? {};
    nameTxt.text = king?.name ?? Language.getString("lx8");
    capTxt.text = king ? Language.getString("yunyou_power", StringUtil.formatNumber_10(king.cap)) : "";
  }
}
