/*
 * Draws one place of a team as a small glass panel: head, name and power for a member, a plus
 * button for a free place. The skin builds the parts for both looks, and dataChanged switches
 * between them by the uid, so one renderer can show a member and later a free place. The plus
 * button is a picture without a tap of its own.
 */
import { CENTER, column, group, type PartsOf, skin } from "@/engine";
import { powerText } from "@/social/people/powerText";
import type { TeamMember } from "@/social/teams/protocol";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { headView } from "@/widgets/names/BaseHeadView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, glassPanel, ONE_LINE, plusButton, spacing } from "@/widgets/theme";

const SIDE = 76;

const slotSkin = skin("TeamSlotItem", () => {
  const head = headView({ size: SIDE });
  const addBtn = plusButton(CENTER).set({ touchEnabled: false });
  const nameTxt = caption({ ...ONE_LINE, maxWidth: 100 });
  const capTxt = caption({ ...ONE_LINE, maxWidth: 100 });
  // The badge of the head hangs a little below it.
  const picture = group({ width: SIDE, height: SIDE + spacing.sm }, head, addBtn);
  return {
    root: glassPanel(
      { width: 117, padding: spacing.sm, touchThrough: false },
      column({ gap: 2, align: "center" }, picture, nameTxt, capTxt),
    ),
    parts: { head, addBtn, nameTxt, capTxt },
  };
});

/** A member of the team, or a free place that somebody can be invited to. */
export class TeamSlotItem extends BaseItemRenderer<Partial<TeamMember>, PartsOf<typeof slotSkin>> {
  constructor() {
    super(slotSkin);
  }

  protected override initEvent(): void {
    TweenPlugin.showBtnTween(this.parts.addBtn);
  }

  /**
   * The defaults let an empty object clear the slot: for {} both texts become "" and only the plus
   * button shows.
   */
  protected override dataChanged({ uid, name = "", cap = 0, ...portrait }: Partial<TeamMember>): void {
    const { head, addBtn, nameTxt, capTxt } = this.parts;
    addBtn.visible = !uid;
    head.visible = Boolean(uid);
    head.player = { uid, ...portrait };
    head.touchEnabled = false;
    nameTxt.text = name;
    capTxt.text = uid ? powerText(cap) : "";
  }
}
