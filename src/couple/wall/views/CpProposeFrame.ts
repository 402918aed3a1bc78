/*
 * Shows one marriage post with its writer, words and promised gift, and lets the player propose in
 * answer. preData fills the view from the proposal it is given and keeps that proposal, from which
 * the button later takes the post id and gift kind to send. The popup closes as soon as the
 * request is out; the outcome is told by CpWallMsgProxy when the server replies.
 */
import { parseGoodsList } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, escapeMarkup, image, list, type PartsOf, row, skin } from "@/engine";
import type { Proposal } from "@/social/chat/openCpPropose";
import { popGroup } from "@/widgets/frame/PopGroup";
import { headView } from "@/widgets/names/BaseHeadView";
import { fightView } from "@/widgets/numbers/FightView";
import {
  bodyText,
  caption,
  footer,
  heading,
  insetPanel,
  ONE_LINE,
  panel,
  primaryButton,
  spacing,
  valueText,
} from "@/widgets/theme";
import { coupleArt } from "../../coupleArt";
import { CpWallMsgProxy } from "../CpWallMsgProxy";
import { giftOf } from "../rules";
import { CpReleaseInfoItem } from "./CpReleaseInfoItem";

const HEAD = 84;
const GIFT = 76;

const proposeSkin = skin("CpProposeFrame", () => {
  const head = headView({ size: HEAD });
  const nameTxt = heading({ ...ONE_LINE, textAlign: "left", maxWidth: 260 });
  const capView = fightView();
  const contentTxt = bodyText({ textAlign: "center" });
  const giftImg = image({ width: GIFT, height: GIFT });
  const giftTxt = valueText(ONE_LINE);
  const goodsList = list({ renderer: CpReleaseInfoItem, horizontal: true, gap: spacing.md });
  const proposeBtn = primaryButton("cp_propose");
  const frameGroup = popGroup(
    "cp_propose_title",
    row({ gap: spacing.md }, head, column({ flex: 1, gap: spacing.sm }, row(nameTxt), row(capView))),
    panel({ minHeight: 80, justify: "center" }, contentTxt),
    insetPanel({ align: "center" }, giftImg, giftTxt, caption("cp_gift_brings", ONE_LINE), goodsList),
    footer(proposeBtn),
  );
  return {
    root: frameGroup,
    parts: { frameGroup, head, nameTxt, capView, contentTxt, giftImg, giftTxt, goodsList, proposeBtn },
  };
});

/** Somebody's offer of marriage, and the answer to it. */
export class CpProposeFrame extends BasePopFrame<PartsOf<typeof proposeSkin>> {
  /**
   * The zeros only hold the place until preData runs, which must happen before the button is
   * tapped, or they would be sent.
   */
  private post: Pick<Proposal, "postId" | "gift"> = { postId: 0, gift: 0 };

  constructor() {
    super("CpProposeFrame", proposeSkin);
  }

  override preData(post: Proposal): void {
    const { head, nameTxt, capView, contentTxt, giftImg, giftTxt, goodsList } = this.parts;
    // A kind that the table lacks gives undefined: the name is then left empty and parseGoodsList
    // gets undefined, while the picture is still asked for by number, as gift_2 for kind 2.
    const gift = giftOf(post.gift);
    this.post = post;
    head.player = post;
    // The nickname and the content are players' own text put into rich text fields, so they are
    // escaped; otherwise markup typed by a player would be carried out instead of shown.
    nameTxt.richText = escapeMarkup(post.nickname);
    capView.update(post.cap);
    contentTxt.richText = Language.getString("cp_quote", escapeMarkup(post.content));
    giftImg.source = coupleArt(`gift_${post.gift}`);
    giftTxt.text = gift?.name ?? "";
    goodsList.items = parseGoodsList(gift?.goods);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.proposeBtn, () => {
      CpWallMsgProxy.sendPropose(this.post.postId, this.post.gift);
      this.dispose();
    });
  }
}
