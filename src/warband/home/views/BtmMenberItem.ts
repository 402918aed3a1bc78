/*
 * Draws one place in the band, either a member with portrait, name and lamp or an empty slot with
 * a plus. The owner calls `show` with a member or undefined, and can do so again at any time. The
 * last value is kept, because the tap handler is set once and decides by it what a tap means.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, column, group, image, type PartsOf, skin } from "@/engine";
import { headView } from "@/widgets/names/BaseHeadView";
import { caption, emptySlot, ONE_LINE, plusButton } from "@/widgets/theme";
import type { BandMember } from "../../model/protocol";
import { plainName } from "../../model/rules";
import { lampOf } from "../lamp";
import { BattleTeamInvitaPop } from "./BattleTeamInvitaPop";

const SIDE = 84;

const memberSkin = skin("BtmMenberItem", () => {
  // The portrait takes no touches, so that a tap on it counts for the whole item, whose handler
  // knows the member. The plus button is set up likewise.
  const head = headView({ size: 76, touchEnabled: false, ...CENTER });
  const addImg = group(CENTER, emptySlot(), plusButton({ ...CENTER, touchEnabled: false }));
  const captainIcon = image("battleteam_json.captain_png", { left: -4, top: -8, width: 34, height: 34 });
  const lamp = image({ right: 0, bottom: 0, width: 18, height: 18 });
  const nameTxt = caption({ ...ONE_LINE, maxWidth: 108, textAlign: "center" });
  const slot = group({ width: SIDE, height: SIDE, touchThrough: false }, addImg, head, captainIcon, lamp);
  return {
    root: column({ width: 110, align: "center", gap: 4, touchThrough: false }, slot, nameTxt),
    parts: { head, addImg, captainIcon, lamp, nameTxt },
  };
});

/** One of the places in the band. */
export class BtmMenberItem extends BaseUI<PartsOf<typeof memberSkin>> {
  private info: BandMember | undefined;

  constructor(private readonly screen: ScreenId) {
    super("BtmMenberItem", memberSkin);
  }

  show(info: BandMember | undefined): void {
    const { head, addImg, captainIcon, lamp, nameTxt } = this.parts;
    // Stored even when undefined, or a tap on a place that has become empty would still open the
    // former member's card.
    this.info = info;
    addImg.visible = !info;
    head.visible = lamp.visible = info !== undefined;
    captainIcon.visible = info?.uid === App.bt.captainId && info !== undefined;
    nameTxt.text = info ? plainName(info.name) : "";
    // An empty place stops here. The portrait and lamp may keep their former content, but both
    // were hidden above.
    if (!info) return;
    head.player = info;
    lamp.source = lampOf(info);
  }

  protected override initEvent(): void {
    this.onTap(this, () => {
      // A filled place announces its member and leaves the pop-up to whoever listens. An empty one
      // lets the captain invite, while others get a tip.
      if (this.info) DispatcherManager.dispatch(GEvent.BT_OPTION_POP, this.info);
      else if (App.bt.isCaptain) App.ui.popup(this.screen, BattleTeamInvitaPop, null);
      else showTip("bt34");
    });
  }
}
