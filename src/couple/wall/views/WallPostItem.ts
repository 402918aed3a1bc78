/*
 * Draws one post of a wall as a row and offers the action that fits the reader. dataChanged fills
 * the row and compares the post with the player's uid: an own post can be withdrawn, another's can
 * be answered or shows that it has been. Answering opens CpProposeFrame with the post, while
 * withdrawing asks for confirmation first; neither handler touches the row, which changes with new
 * data.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { UIConst } from "@/core/ui/UIConst";
import { column, escapeMarkup, group, image, type PartsOf, row, skin } from "@/engine";
import { friendArt } from "@/social/friends/friendArt";
import { personHead } from "@/social/people/personHead";
import { powerText } from "@/social/people/powerText";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  bodyText,
  caption,
  heading,
  hint,
  ONE_LINE,
  rowPlate,
  smallPrimaryButton,
  smallQuietButton,
  spacing,
} from "@/widgets/theme";
import { coupleArt } from "../../coupleArt";
import { CpWallMsgProxy } from "../CpWallMsgProxy";
import type { WallPost } from "../protocol";
import { giftOf } from "../rules";

const HEAD = 66;
const GIFT = 46;
const LEFT = { ...ONE_LINE, textAlign: "left" } as const;
const ACTION = { width: 84 };

const wallPostSkin = skin("WallPostItem", () => {
  const head = personHead({ size: HEAD });
  const nameTxt = heading({ ...LEFT, maxWidth: 130 });
  const onlineImg = image({ width: 12, height: 12 });
  const capTxt = caption({ ...LEFT, maxWidth: 110 });
  const contentTxt = bodyText();
  const giftImg = image({ width: GIFT, height: GIFT });
  const giftTxt = caption({ ...ONE_LINE, maxWidth: ACTION.width });
  const proposeBtn = smallPrimaryButton("cp_wall_answer", ACTION);
  const askedTxt = hint("cp_wall_answered", ONE_LINE);
  const withdrawBtn = smallQuietButton("cp_wall_withdraw", ACTION);
  const root = rowPlate(
    { minHeight: 118 },
    group({ width: HEAD, height: HEAD }, head),
    column({ flex: 1, gap: spacing.xs }, row({ gap: spacing.xs }, nameTxt, onlineImg, capTxt), contentTxt),
    column({ width: ACTION.width, gap: 2, align: "center" }, giftImg, giftTxt, proposeBtn, askedTxt, withdrawBtn),
  );
  return {
    root,
    parts: { head, nameTxt, onlineImg, capTxt, contentTxt, giftImg, giftTxt, proposeBtn, askedTxt, withdrawBtn },
  };
});

/** An offer of marriage on a wall. */
export class WallPostItem extends BaseItemRenderer<WallPost, PartsOf<typeof wallPostSkin>> {
  constructor() {
    super(wallPostSkin);
  }

  protected override initEvent(): void {
    const { proposeBtn, withdrawBtn } = this.parts;
    this.onTap(proposeBtn, () => {
      // Reads the data at the tap, so the popup gets the post that the row holds then; a row
      // without data does nothing.
      if (this.data) void App.ui.showPopupByName("CpProposeFrame", [this.data], UIConst.NEW_CP_WALL);
    });
    // sendWithdraw is passed as a bare function, so it mustn't count on being called on
    // CpWallMsgProxy.
    this.onTap(withdrawBtn, () =>
      Alert.show(Language.getString("cp_wall_withdraw_ask"), { confirm: CpWallMsgProxy.sendWithdraw }),
    );
  }

  protected override dataChanged(post: WallPost): void {
    const { head, nameTxt, onlineImg, capTxt, contentTxt, giftImg, giftTxt } = this.parts;
    const { proposeBtn, askedTxt, withdrawBtn } = this.parts;
    // A post carries its author's uid as postId, so the same field serves for this test and as the
    // head's uid below.
    const isOwn = post.postId === App.playerVo.uid;
    head.player = { ...post, uid: post.postId };
    nameTxt.richText = escapeMarkup(post.nickname);
    onlineImg.source = friendArt(post.ol ? "online" : "offline");
    capTxt.text = powerText(post.cap);
    // Name and content are free text shown as rich text, so both are escaped to keep markup in
    // them from taking effect.
    contentTxt.richText = escapeMarkup(post.content);
    giftImg.source = coupleArt(`gift_${post.gift}`);
    giftTxt.text = giftOf(post.gift)?.name ?? "";
    // At most one of the three shows: an own post gives withdrawBtn, another's with asked 0 gives
    // proposeBtn, and with asked 1 askedTxt.
    proposeBtn.visible = !isOwn && !post.asked;
    askedTxt.visible = !isOwn && post.asked === 1;
    withdrawBtn.visible = isOwn;
  }
}
