/*
 * Shows the wedding gift, the couple's names and date, and below them both rings with their bond.
 * The gift part is filled once, as it belongs to the marriage itself; the ring part is filled
 * again on each ring or couple update. If the marriage state changes, the popup closes, so the
 * part filled once can't outlive its marriage.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { MS_PER_SECOND } from "@/core/time/units";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { escapeMarkup, image, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, caption, footer, heading, insetPanel, ONE_LINE, primaryButton, spacing } from "@/widgets/theme";
import { coupleArt } from "../../coupleArt";
import { closeWithMarriage } from "../../frame/closeWithMarriage";
import { RING_SWITCH } from "../../ring/protocol";
import { CpRingitemView } from "../../ring/views/CpRingitemView";
import { giftOf } from "../../wall/rules";

const TOKEN = 150;

const tokenSkin = skin("CpTokenPop", () => {
  const tokenImg = image({ width: TOKEN, height: TOKEN });
  const nameTxt = heading(ONE_LINE);
  const coupleTxt = bodyText({ textAlign: "center" });
  const dateTxt = caption({ textAlign: "center" });
  const ownRing = new CpRingitemView();
  const partnerRing = new CpRingitemView();
  const bondTxt = bodyText({ textAlign: "center" });
  const ringBtn = primaryButton("cp_ring_raise");
  // The button sits inside this panel, so hiding the panel takes away the way to the ring screen
  // as well.
  const rings = insetPanel(
    { gap: spacing.md },
    row({ justify: "center", gap: spacing.xl }, ownRing, partnerRing),
    bondTxt,
    footer(ringBtn),
  );
  const token = row({ justify: "center" }, tokenImg);
  const frameGroup = popGroup("cp_token", token, nameTxt, coupleTxt, dateTxt, rings);
  return {
    root: frameGroup,
    parts: { frameGroup, tokenImg, nameTxt, coupleTxt, dateTxt, rings, ownRing, partnerRing, bondTxt, ringBtn },
  };
});

/** What sealed the marriage, who, and when, and the rings that the two wear. */
export class CpTokenPop extends BasePopFrame<PartsOf<typeof tokenSkin>> {
  constructor() {
    super("CpTokenPop", tokenSkin);
  }

  protected override initData(): void {
    const { ringBtn } = this.parts;
    closeWithMarriage(this);
    this.showToken();
    this.showRings();
    // Only the rings are drawn again: grades and bond can change during a marriage.
    this.refreshOn([GEvent.RING_UPDATEINFO, GEvent.CP_CPINFO], this.showRings);
    // This popup goes first, so that it doesn't stay open along with the ring screen.
    this.onTap(ringBtn, () => {
      this.dispose();
      SwitchHelps.openCpRing();
    });
    bindRedPoint(ringBtn, RedPointUtils.checkRing, App.cpRing.events);
  }

  private showToken(): void {
    const { tokenImg, nameTxt, coupleTxt, dateTxt } = this.parts;
    const { gift, partnerName, ct } = App.cp.cpInfo;
    // The gift's number is part of the picture's name: gift 3 gives `couple_json.cp_gift_3_png`.
    tokenImg.source = coupleArt(`gift_${gift}`);
    // A gift that the rules don't know leaves the heading empty instead of failing.
    nameTxt.text = giftOf(gift)?.name ?? "";
    // Both names are escaped because this text is read as markup, and a name could contain
    // characters that would change it.
    coupleTxt.richText = Language.getString(
      "cp_token_couple",
      escapeMarkup(App.playerVo.name),
      escapeMarkup(partnerName),
    );
    // `ct` is in milliseconds and the formatter gets seconds: 1700000000000 becomes 1700000000.
    dateTxt.text = Language.getString("cp_token_date", DateUtil.formatDateBySec3(ct / MS_PER_SECOND, true));
  }
  private showRings(): void {
    const { rings, ownRing, partnerRing, bondTxt } = this.parts;
    // The partner's grade comes under the same name as the view that shows it, hence the renaming
    // to `grade`.
    const { partnerName, partnerRing: grade, ring_per } = App.cp.cpInfo;
    // The panel is filled even while hidden, so a later refresh that finds the switch open shows
    // current values.
    rings.visible = isopen(RING_SWITCH, false);
    ownRing.ringInfo = { roleName: App.playerVo.name, grade: App.cpRing.getGrade() };
    partnerRing.ringInfo = { roleName: partnerName, grade };
    bondTxt.text = Language.getString("cp_ring_bond", ring_per);
  }
}
