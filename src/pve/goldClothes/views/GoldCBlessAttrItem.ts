/*
 * Draws one blessing slot of a part as a row with a quality mark or a lock, a text and a red dot.
 * The list hands over just the part and the slot number. What the slot holds and whether it is
 * open are looked up in App.godsplane at each draw, so a refresh on CLOTHES_EVENTS needs no new
 * list data.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { group, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, highlightPlate, lock, qualityFrame, redDot, rowPlate, spacing } from "@/widgets/theme";
import { PlaneTrack } from "../../godsPlane/protocol";
import { blessingGrades, isBlessingOpen } from "../../godsPlane/rules/clothes";
import { CLOTHES_EVENTS, isBlessingDue } from "../redPoints";
import { blessingArt } from "./blessingArt";

/** A blessing slot of a part. Slots count from 1. */
export interface BlessingSlot {
  stype: number;
  index: number;
}

const MARK = { width: 30, height: 30 } as const;

const itemSkin = skin("GoldCBlessAttrItem", () => {
  const quaImg = qualityFrame(undefined, MARK);
  const lockImg = lock({ ...MARK });
  const attrTxt = bodyText({ flex: 1 });
  const redImg = redDot({ right: 0, top: 0 });
  const plate = rowPlate(
    { left: 0, right: 0, gap: spacing.md, padding: [6, spacing.md] },
    group(MARK, quaImg, lockImg),
    attrTxt,
  );
  return {
    root: group(plate, redImg),
    parts: { quaImg, lockImg, attrTxt, redImg },
    states: { selected: [highlightPlate(plate)] },
  };
});

/** A blessing of a part: what it holds, or the favour that unlocks it, in green once that is reached. */
export class GoldCBlessAttrItem extends BaseItemRenderer<BlessingSlot, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(CLOTHES_EVENTS);
  }

  protected override dataChanged({ stype, index }: BlessingSlot): void {
    const { quaImg, lockImg, attrTxt, redImg } = this.parts;
    const part = rowOf(PlaneTrack.ClothesPart, stype);
    if (!part) return;
    const record = TemplateManager.getAttriTempsById(App.godsplane.getGoldClothesAttrid(stype, index));
    // The lock stands for a slot without a blessing, so an open but empty slot keeps it too.
    lockImg.visible = !record;
    quaImg.set({ visible: record !== undefined, source: blessingArt(record) });
    redImg.visible = isBlessingDue(part, index);
    // Slots count from 1 but the grades from 0, so slot 3 reads entry 2. A slot without a grade
    // shows 0.
    const need = Language.getString("athena_27", blessingGrades(part)[index - 1] ?? 0);
    const isOpen = isBlessingOpen(App.godsplane, part, index);
    // A held blessing's description comes first. Without one the needed grade shows, coloured if
    // the slot is open and plain if it is not.
    attrTxt.richText = record?.desc ?? (isOpen ? StringUtil.addColor(need, Color.C) : need);
  }
}
