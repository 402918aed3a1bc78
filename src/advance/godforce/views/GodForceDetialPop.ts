/*
 * Lists the player's god force for each growth system that is open. The popup hands bare type
 * codes to the list, and each row looks up its own value and title from its code.
 */
import { getGodCap } from "@/advance/shared/rules/curves";
import { App } from "@/core/App";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, heading, rowPlate, spacing } from "@/widgets/theme";
import { GOD_FORCE_SOURCES } from "../godForceSources";

const itemSkin = skin("GodForceDetialItem", () => {
  const titleLab = heading({ width: 120 });
  const valueLab = caption({ flex: 1, textAlign: "right" });
  return { root: rowPlate({ height: 52 }, titleLab, valueLab), parts: { titleLab, valueLab } };
});

class GodForceDetialItem extends BaseItemRenderer<number, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  /**
   * The code serves twice: 176 selects both the god force and the text godforce_176. Rounding
   * happens first, so the worth shown belongs to the number beside it.
   */
  protected override dataChanged(type: number): void {
    const godForce = Math.round(App.tool.getGodGorce(type));
    this.parts.titleLab.text = Language.getString(`godforce_${type}`);
    this.parts.valueLab.richText = Language.getString("godforce_2", godForce, getGodCap(godForce));
  }
}

const detailSkin = skin("GodForceDetialPop", () => {
  const sourceList = list({ renderer: GodForceDetialItem, gap: spacing.xs });
  const frameGroup = popGroup("godforce_1", scroller({ height: 530 }, sourceList));
  return { root: frameGroup, parts: { frameGroup, sourceList } };
});

/** The player's god force, by growth system. */
export class GodForceDetialPop extends BasePopFrame<PartsOf<typeof detailSkin>> {
  constructor() {
    super("GodForceDetialPop", detailSkin);
  }

  protected override initData(): void {
    // Sources without a switch always stay, such as 340; 378 stays only while switch 502 is open.
    // Filtering keeps the order of GOD_FORCE_SOURCES.
    const open = GOD_FORCE_SOURCES.filter(({ switchId }) => !switchId || isopen(switchId, false));
    this.parts.sourceList.items = open.map(({ type }) => type);
  }
}
