/*
 * Describes a stone master's grade inside an equipment tip, for the player or for someone else.
 * Both update methods fetch a grade with its stone levels and pass them to showGrade, which either
 * writes the two texts or hides the block. stoneMasterBlock creates a block, fills it and hands it
 * out only if it stayed visible.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { column, type PartsOf, skin } from "@/engine";
import { caption, colors, spacing } from "@/widgets/theme";
import { stoneMaster } from "../masters";
import { otherStonesSlot } from "../otherForging";
import { countReaching, POSITIONS } from "../rules";

const REACHED_COLOR = "#ffe241";
const UNREACHED_COLOR = "#989898";

const blockSkin = skin("StoreEvoEquipTips", () => {
  const titleTxt = caption({ bold: true });
  const attrTxt = caption();
  return { root: column({ gap: spacing.xs }, titleTxt, attrTxt), parts: { titleTxt, attrTxt } };
});

/** The stone master in the equipment tip: grey until all parts have its level, and hidden without a grade. */
export class StoreEvoEquipTips extends BaseUI<PartsOf<typeof blockSkin>> {
  constructor() {
    super("StoreEvoEquipTips", blockSkin);
  }

  updateView(): void {
    this.showGrade(App.forg.getStoneMasterGrade(), App.forg.stoneInfo.levels);
  }

  updateViewByUid(uid: number): void {
    // Without data for this uid, grade 0 and an empty list of levels are used, so no part counts
    // as reached.
    const { master, levels } = otherStonesSlot.get()?.(uid) ?? { master: 0, levels: [] };
    this.showGrade(master, levels);
  }

  private showGrade(grade: number, levels: readonly number[]): void {
    const { titleTxt, attrTxt } = this.parts;
    const row = stoneMaster.rowOf(grade);
    // Set on each call in both directions, so a hidden block reappears once its grade has a row.
    this.visible = row !== undefined;
    if (!row) return;
    const { name = "" } = row;
    // Counts the parts that meet the grade's requirement. With ten positions, 9 gives the grey
    // text showing 9 and 10, while 10 gives the highlighted one.
    const reached = countReaching(levels, stoneMaster.requirementOf(grade));
    const attrs = AttributeUtil.addColor(AttributeUtil.getAttrsById(stoneMaster.attrIdOf(grade))) ?? "";
    if (reached >= POSITIONS.length) {
      titleTxt.richText = Language.getString("store165", REACHED_COLOR, grade, name);
      attrTxt.set({ richText: attrs, textColor: colors.textSoft });
    } else {
      titleTxt.richText = Language.getString("store170", grade, name, reached, POSITIONS.length);
      attrTxt.set({ richText: GlobalUtils.changeTxtColor(attrs, UNREACHED_COLOR), textColor: colors.textDisabled });
    }
  }
}

/**
 * A uid of 0 stands for the player's own data. A hidden block is disposed here, since the caller
 * gets undefined and could not do it.
 */
export function stoneMasterBlock(uid: number): StoreEvoEquipTips | undefined {
  const block = new StoreEvoEquipTips();
  if (uid) block.updateViewByUid(uid);
  else block.updateView();
  if (block.visible) return block;
  block.dispose();
  return undefined;
}
