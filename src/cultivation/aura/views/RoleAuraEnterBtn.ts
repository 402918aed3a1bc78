/*
 * Shows a round button that opens the role aura, and an arrow that swings beside it until the
 * aura's pack is bought. Setting the side or the label, opening the view and the look events all
 * end in updateView, which works out text, visibility, arrow and tween afresh, so the setters may
 * be called in either order.
 */
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, group, type PartsOf, skin, Tween } from "@/engine";
import { isPackBought } from "@/shop/packs/isPackBought";
import { arrowRight, roundButton } from "@/widgets/theme";
import { auraPicture } from "../auraArt";
import type { AuraEntryLook } from "../auraEntry";
import { AuraSwitch, AuraType } from "../protocol";
import { activationPack } from "../rules";

const LOOK_EVENTS = [
  GEvent.GOODPACKAGE_UPDATE,
  GEvent.ROLE_AURA,
  GEvent.BOSS_LUCKY_COUNT,
  GEvent.VIP_INFO_UPDATE,
] as const;
const SWING_MS = 600;
const SWING = 10;
const SIZE = 76;
/** Where the arrow stands, and how it turns, so that it points at the button from that side. */
const ARROWS = {
  left: { x: -28, y: 26, rotation: 0 },
  right: { x: SIZE + 28, y: 50, rotation: 180 },
  up: { x: 50, y: -28, rotation: 90 },
  down: { x: 26, y: SIZE + 50, rotation: -90 },
} as const;

const enterBtnSkin = skin("RoleAuraEnterBtn", () => {
  const enterBtn = roundButton(auraPicture("enter"), "ra_14");
  const arrow = arrowRight({ includeInLayout: false });
  return { root: group({ width: SIZE }, enterBtn, arrow), parts: { enterBtn, arrow } };
});

/** Leads to the role aura. Until the aura is active, an arrow beside the button points at it. */
export class RoleAuraEnterBtn extends BaseUI<PartsOf<typeof enterBtnSkin>> {
  private side: keyof typeof ARROWS = "left";
  private labelNow: AuraEntryLook["label"];

  constructor() {
    super("RoleAuraEnterBtn", enterBtnSkin);
  }

  set direction(side: keyof typeof ARROWS) {
    this.side = side;
    this.updateView();
  }

  set label(label: NonNullable<AuraEntryLook["label"]>) {
    this.labelNow = label;
    this.updateView();
  }

  protected override initEvent(): void {
    this.onTap(this.parts.enterBtn, () => SwitchHelps.openRoleAura());
    this.refreshOn(LOOK_EVENTS, this.updateView);
    // The tween loops and never ends by itself, so its removal is handed to the view as a
    // clean-up.
    this.own(() => Tween.removeTweens(this.parts.arrow));
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { arrow, enterBtn } = this.parts;
    // The label is a function and is called at each refresh, so its text can change without being
    // set again.
    enterBtn.label = this.labelNow?.() ?? Language.getString("ra_14");
    const pack = activationPack(AuraType.Aura);
    const isBought = pack !== undefined && isPackBought(pack);
    // A bought pack counts as offered without asking its conditions, so the way in stays after the
    // purchase.
    const isOffered = pack !== undefined && (isBought || PrivilegeHelp.isGPackCanShowByTemp(pack, false));
    this.visible = isOffered && isopen(AuraSwitch[AuraType.Aura], false);
    arrow.visible = !isBought;
    // Removed before every new start, or repeated refreshes would leave several loops pulling at
    // one arrow.
    Tween.removeTweens(arrow);
    if (!this.visible || isBought) return;
    const place = ARROWS[this.side];
    const isUpright = this.side === "up" || this.side === "down";
    // The arrow swings along the line in which it points. On the left x goes from -28 to -38 and
    // back while y stays 26; above, y goes from -28 to -38 while x stays 50.
    const far = { x: place.x - (isUpright ? 0 : SWING), y: place.y - (isUpright ? SWING : 0) };
    arrow.set(place);
    Tween.get(arrow, { loop: true })
      .to(far, SWING_MS, Ease.sineInOut)
      .to({ x: place.x, y: place.y }, SWING_MS, Ease.sineInOut);
  }
}
