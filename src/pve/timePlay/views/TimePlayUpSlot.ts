/*
 * Draws one place of the up selection: the companion's head in a frame of its quality, or a lock
 * with the condition that opens the place. The companion is not stored here but read from the
 * model by slot number. The slot listens to no events, so its owner must call show after each
 * change.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { CENTER, Component, FILL, group, type PartsOf, skin } from "@/engine";
import { companionHead } from "@/shikigami/frame/companionHead";
import { cardRow } from "@/shikigami/model/rules";
import { iconView } from "@/widgets/items/BaseIconView";
import { lock, outlinedText, PLAIN_QUALITY, qualityArt, qualityFrame, textSizes } from "@/widgets/theme";
import { UP_SLOTS } from "../protocol";

const SIDE = 78;

const slotSkin = skin("TimePlayUpSlot", () => {
  const backImg = qualityFrame(undefined, FILL);
  const iconImg = iconView({ ...CENTER, width: 62, height: 62 });
  const lockImg = lock({ horizontalCenter: 0, top: 10 });
  const condTxt = outlinedText({ left: 2, right: 2, bottom: 4, textAlign: "center", size: textSizes.tiny });
  return {
    root: group({ width: SIDE, height: SIDE, touchThrough: false }, backImg, iconImg, lockImg, condTxt),
    parts: { backImg, iconImg, lockImg, condTxt },
  };
});

/** A slot of the up selection: its companion, or what opens it. */
export class TimePlayUpSlot extends Component<PartsOf<typeof slotSkin>> {
  constructor(private readonly slot: number) {
    super(slotSkin);
    this.name = `upSlot${slot}`;
  }

  /** 0 while it is empty. */
  get card(): number {
    // Looked up on every read, so a tap handler sees the present companion even if show has not
    // run since.
    return App.timeplay.getUpSubtypeByIndex(this.slot);
  }

  /**
   * Companion and lock are worked out independently: the first decides frame and icon, the second
   * lock and text. An empty open slot therefore has the plain frame with neither lock nor
   * condition.
   */
  show(): void {
    const { backImg, iconImg, lockImg, condTxt } = this.parts;
    const card = cardRow(this.card);
    const isOpen = App.timeplay.isSlotOpen(this.slot);
    backImg.source = qualityArt(card ? App.shikigami.getLegendSkgmQua(card) : PLAIN_QUALITY);
    iconImg.source = card ? companionHead(card) : "";
    lockImg.visible = !isOpen;
    condTxt.text = isOpen ? "" : PrivilegeHelp.isDescByMasTypeAndSubtype(UP_SLOTS, this.slot);
  }
}
