/*
 * Draws one gear slot of a child as a button: a framed icon with a name line below it. The gear
 * type is fixed at construction, while show() may be called again for each child or change of
 * gear. The owner wires the tap, so the slot itself changes nothing.
 */
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { CENTER, Component, FILL, group, type PartsOf, skin } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { ONE_LINE, qualityArt, qualityFrame, textSizes, themeImage } from "@/widgets/theme";
import type { GearType } from "../../model/protocol";

const SIDE = 64;
const NAME_HEIGHT = 20;

const slotSkin = skin("GearSlot", () => {
  const frame = qualityFrame(undefined, FILL);
  const iconImg = iconView({ ...CENTER, width: SIDE - 12, height: SIDE - 12 });
  const addImg = themeImage("round_plus", { ...CENTER, width: 30, height: 30 });
  const nameLab = qualityLabel({ ...ONE_LINE, left: 0, right: 0, bottom: 0, size: textSizes.tiny });
  // The root is 76 wide and 84 high: 12 more than the square in width, to give the name room, and
  // 20 more in height for its line.
  return {
    root: group(
      { width: SIDE + 12, height: SIDE + NAME_HEIGHT, touchThrough: false },
      group({ width: SIDE, height: SIDE, horizontalCenter: 0, top: 0 }, frame, iconImg, addImg),
      nameLab,
    ),
    parts: { frame, iconImg, addImg, nameLab },
  };
});

/** What a child has on of one type of gear. An empty slot invites to choose a piece. */
export class GearSlot extends Component<PartsOf<typeof slotSkin>> {
  constructor(readonly type: GearType) {
    super(slotSkin);
    actAsButton(this);
  }

  /** @param sonType The piece; nothing for an empty slot. */
  show(sonType = 0): void {
    // Without a matching row the slot counts as empty: the frame falls back to quality 0, the icon
    // is cleared and the plus sign appears.
    const piece = rowOf(this.type, sonType);
    const { frame, iconImg, addImg, nameLab } = this.parts;
    // The name of the gear type itself, used as the label while no piece is worn, so that an empty
    // slot still tells what belongs there.
    const kind = Language.getString(App.child.gear(this.type).system.texts.cards ?? "");
    frame.source = qualityArt(piece?.qua ?? 0);
    // Clearing the source matters because the slot is reused: otherwise the icon of the last
    // child's piece would stay.
    iconImg.source = piece && IconManager.getGoodsIconSrc(costOf(piece).tid);
    addImg.visible = piece === undefined;
    nameLab.set({ text: piece?.name ?? kind, quality: piece?.qua ?? 0 });
  }
}
