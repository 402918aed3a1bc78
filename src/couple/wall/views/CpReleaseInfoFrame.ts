/*
 * Shows the form for posting on a couple wall: a text, a betrothal gift with its cost, and a send
 * button. The wall comes in through preData and is kept until send hands it, with the gift's kind
 * and the text, to CpWallMsgProxy. Sending doesn't close the form; it goes away once CP_OWN_POST
 * fires while App.cp reports a post.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { footer, hint, inputBox, primaryButton, textInput } from "@/widgets/theme";
import { CpWallMsgProxy } from "../CpWallMsgProxy";
import { Wall } from "../protocol";
import { LONGEST_POST } from "../rules";
import { giftPicker } from "./GiftPicker";

const INPUT_HEIGHT = 96;

const releaseSkin = skin("CpReleaseInfoFrame", () => {
  const contentTxt = textInput("cp_post_prompt", { maxChars: LONGEST_POST, multiline: true });
  const picker = giftPicker();
  const sendBtn = primaryButton("cp_post_send");
  const frameGroup = popGroup(
    "cp_wall_post",
    inputBox(contentTxt, { height: INPUT_HEIGHT }),
    picker,
    hint("cp_gift_hint", { textAlign: "center" }),
    footer(sendBtn),
  );
  return { root: frameGroup, parts: { frameGroup, contentTxt, picker, sendBtn } };
});

/** Writes an offer of marriage for a wall. */
export class CpReleaseInfoFrame extends BasePopFrame<PartsOf<typeof releaseSkin>> {
  private wall: Wall = Wall.Local;

  constructor() {
    super("CpReleaseInfoFrame", releaseSkin);
  }

  /**
   * CpWallView passes its own wall as the popup's argument; without one the post goes to the local
   * wall.
   */
  override preData(wall: Wall = Wall.Local): void {
    this.wall = wall;
  }

  protected override initData(): void {
    const { picker, sendBtn } = this.parts;
    picker.parts.cost.bind(sendBtn, () => this.send(), { redDot: false });
    // The post hangs there, and the form has served.
    this.refreshOn([GEvent.CP_OWN_POST], () => App.cp.hasPost && this.dispose());
    App.guide.execute(GuideView.CoupleWall, 2, sendBtn, this.parts.contentTxt);
    reportClosing(this, GuideView.CoupleWall);
  }

  private send(): void {
    const { contentTxt, picker } = this.parts;
    // Trimming comes before the test, so a text of spaces alone counts as empty: it brings the tip
    // and nothing is sent.
    const content = contentTxt.text.trim();
    if (content) CpWallMsgProxy.sendPost(this.wall, picker.kind, content);
    else showTip("CP43");
  }
}
