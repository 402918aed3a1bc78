/*
 * Stacks the gift popup from top to bottom: whom the gifts are for, the gifts, how many can still
 * be sent, and a hint. The hint is not among the parts because its text stays fixed.
 */
import { list, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, hint, spacing } from "@/widgets/theme";
import { FriendGiftItem } from "./FriendGiftItem";

export const friendGiftPopSkin = skin("FriendGiftPop", () => {
  const toTxt = bodyText({ textAlign: "center" });
  const giftList = list({ renderer: FriendGiftItem, gap: spacing.xs });
  const leftTxt = bodyText({ textAlign: "center" });
  const frameGroup = popGroup(
    "friend_gifts",
    toTxt,
    giftList,
    leftTxt,
    hint("friend_gift_source", { textAlign: "center" }),
  );
  return { root: frameGroup, parts: { frameGroup, toTxt, giftList, leftTxt } };
});
