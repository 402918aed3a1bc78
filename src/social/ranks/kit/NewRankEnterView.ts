import { BaseUI } from "@/core/ui/views/BaseUI";
import { type Button, column, group, type PartsOf, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { ONE_LINE, outlinedText, roundButton } from "@/widgets/theme";
import { AvatarChatView2 } from "@/world/avatar/plates/AvatarChatView2";
import type { RankVO } from "../RankVO";
import { randomLine } from "./FirstPlace";

const PICTURE = "core_json.core_rank_enter_png";
/** It mostly stands at an edge of the screen, where a long name with its server needs to be smaller. */
const NAME_WIDTH = 110;

const enterSkin = skin("NewRankEnterView", () => {
  const head = personHead({ size: 56 });
  const nameTxt = outlinedText({ ...ONE_LINE, maxWidth: NAME_WIDTH });
  const rankBtn = roundButton(PICTURE, "rank_enter");
  const rankBtn1 = roundButton(PICTURE, "rank_enter");
  const holder = column({ gap: 2, align: "center" }, head, nameTxt, rankBtn, rankBtn1);
  return { root: group(holder), parts: { holder, head, nameTxt, rankBtn, rankBtn1 } };
});

/** The way from a mode's screen to its list, with the list's first player. */
export class NewRankEnterView extends BaseUI<PartsOf<typeof enterSkin>> {
  rankFunc: (() => void) | undefined;
  rankObj: unknown;

  constructor(id = "NewRankEnterView") {
    super(id, enterSkin);
    const { rankBtn, rankBtn1 } = this.parts;
    for (const button of [rankBtn, rankBtn1]) this.onTap(button, () => this.rankFunc?.call(this.rankObj));
    this.firstPlayerInfo = undefined;
  }

  /** The button of a list that nobody is on yet. */
  get getRankBtn1(): Button {
    return this.parts.rankBtn1;
  }

  set rankBtnX(x: number) {
    this.parts.holder.x = x;
  }

  set firstPlayerInfo(first: RankVO | undefined) {
    const { head, nameTxt, rankBtn, rankBtn1 } = this.parts;
    const isHeld = first !== undefined;
    if (first) head.player = first;
    head.visible = isHeld;
    nameTxt.set({ visible: isHeld, text: first?.name ?? "" });
    rankBtn.visible = isHeld;
    rankBtn1.visible = !isHeld;
  }
}

/** It lies over the screen beside, which must stay within reach, and above the longest names. */
const SPEECH = { x: 76, y: -20, includeInLayout: false, touchEnabled: false, touchChildren: false } as const;

/** The same, and the first player has something to say. */
export class NewRankEnterView2 extends NewRankEnterView {
  private readonly speech = this.addChild(new AvatarChatView2().set(SPEECH));

  constructor() {
    super("NewRankEnterView2");
  }

  override set firstPlayerInfo(first: RankVO | undefined) {
    super.firstPlayerInfo = first;
    // The base class empties the panel before there is a bubble.
    this.speech?.setContent(first ? randomLine() : "");
  }
}
