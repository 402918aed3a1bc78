/*
 * Shows one travelling box, or heaven's convoy, and turns a tap on it into the right action.
 * Setting `data` stores the box and fills in picture and name; a tap then reads the stored box.
 * The player's own box opens the reward popup, while another is checked against the robbery limits
 * before an alert asks whether to rob it. The request goes out only on confirming.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { GMath } from "@/core/utils/GMath";
import { StringUtil } from "@/core/utils/StringUtil";
import { escapeMarkup, group, image, type PartsOf, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { ONE_LINE, outlinedText } from "@/widgets/theme";
import { escortArt } from "../escortArt";
import { type EscortBox, EscortCount, EscortOp } from "../protocol";
import { MOST_ROBBERIES } from "../rules";
import { YaoChiMsgProxy } from "../YaoChiMsgProxy";

const SIDE = 130;
export const BOX_WIDTH = SIDE;
/** Each box rocks at a pace of its own. */
const ROCK_MS = [800, 1200] as const;

const boxSkin = skin("YaoChiBoxItem", () => {
  const boxImg = image("", { horizontalCenter: 0, top: 0, width: SIDE, height: SIDE });
  const nameTxt = outlinedText({ ...ONE_LINE, size: 20, horizontalCenter: 0, bottom: 0 });
  return {
    root: group({ width: SIDE, height: SIDE + 18, touchThrough: false }, boxImg, nameTxt),
    parts: { boxImg, nameTxt },
  };
});

/** A box that travels across the pool. */
export class YaoChiBoxItem extends BaseUI<PartsOf<typeof boxSkin>> {
  /** Pixels per tick. */
  speed = 1;
  private cargo: EscortBox | undefined;

  constructor() {
    super("YaoChiBoxItem", boxSkin);
  }

  set data(box: EscortBox) {
    // Stored first, because `isOwn` below compares the uid of `cargo`.
    this.cargo = box;
    const { boxImg, nameTxt } = this.parts;
    boxImg.source = box.uid ? escortArt.box(box.qua) : escortArt.convoy;
    nameTxt.text = this.isOwn ? Language.getString("escort_own") : (box.name ?? "");
  }

  protected override initEvent(): void {
    this.onTap(this, this.ask);
    TweenPlugin.showFloatTween(this.parts.boxImg, GMath.randomInt(...ROCK_MS));
  }

  private get isOwn(): boolean {
    return this.cargo?.uid === App.playerVo.uid;
  }

  private ask(): void {
    const { cargo } = this;
    if (!cargo) return;
    if (this.isOwn) {
      void App.ui.showPopup("YaoChiRewardPop");
      return;
    }
    const { uid, robbed, name = "", qua, cap = 0 } = cargo;
    if (robbed >= MOST_ROBBERIES) {
      showTip("escort_robbed_out");
      return;
    }
    // The convoy has no uid and skips this check, so it can be tried with no robberies left today.
    if (uid && App.yaochi.countOf(EscortCount.Robberies) <= 0) {
      showTip("escort_no_robbery");
      return;
    }
    // Keeps the uid taken at the tap, so new `data` set while the alert is open does not change
    // the target.
    const confirm = () => YaoChiMsgProxy.sendYaochi(uid ? EscortOp.Rob : EscortOp.RobConvoy, uid);
    // The name goes into a text with markup, so it is escaped lest parts of it be read as tags.
    const question = Language.getString(uid ? "escort_rob" : "escort_rob_convoy", escapeMarkup(name), qua);
    // Power decides, and a lost robbery is spent all the same.
    const color = App.player.totalCap >= cap ? Color.s4eff28 : Color.sff2d2d;
    // Equal power counts as enough: 5000 against 5000 gives `s4eff28`, 4999 gives `sff2d2d`. A box
    // without `cap` counts as 0.
    const strength = Language.getString("escort_guard", color, StringUtil.formatNumber_4(cap));
    Alert.show(`${question}<br>${strength}`, { confirm });
  }
}
