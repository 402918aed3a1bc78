/*
 * Lays out the sending popup from top to bottom: thanks, friends, flowers, count and button. It
 * holds no game logic; the popup class fills the lists, toggles the texts and reads the selection
 * through the named parts. The two lists create their own item renderers, one defined here for
 * friends and one imported for flowers.
 */
import { column, list, type PartsOf, row, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { countSelector } from "@/widgets/kit/CountSelector";
import { headView } from "@/widgets/names/BaseHeadView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  bodyText,
  caption,
  footer,
  highlightPlate,
  hint,
  ONE_LINE,
  primaryButton,
  rowPlate,
  spacing,
} from "@/widgets/theme";
import type { FriendEntry } from "../../friends/protocol";
import { FlowerRankSendItem } from "./FlowerRankSendItem";

const friendSkin = skin("FlowerFriendItem", () => {
  const head = headView({ size: 56 });
  const nameTxt = caption({ ...ONE_LINE, width: 76 });
  const plate = rowPlate({ padding: 6 }, column({ align: "center", gap: 2 }, head, nameTxt));
  return { root: plate, parts: { head, nameTxt }, states: { selected: [highlightPlate(plate)] } };
});

/** A friend who may be chosen. */
class FlowerFriendItem extends BaseItemRenderer<FriendEntry, PartsOf<typeof friendSkin>> {
  constructor() {
    super(friendSkin);
  }

  /**
   * Both parts are set without a condition, so nothing of a friend shown before remains.
   */
  protected override dataChanged(friend: FriendEntry): void {
    this.parts.head.player = friend;
    this.parts.nameTxt.text = friend.name;
  }
}

export const flowerSendSkin = skin("FlowerRankSendPop", () => {
  const thanksTxt = bodyText({ textAlign: "center" });
  const friendList = list({ renderer: FlowerFriendItem, horizontal: true, gap: spacing.xs, requireSelection: true });
  // Has a fixed text and a place of its own below the list; the popup makes it visible when there
  // are no friends.
  const noFriendTxt = hint("flower_no_friend", { textAlign: "center" });
  const flowerList = list({ renderer: FlowerRankSendItem, horizontal: true, gap: spacing.sm, requireSelection: true });
  const counter = countSelector();
  const sendBtn = primaryButton("flower_send");
  const frameGroup = popGroup(
    "flower_send",
    thanksTxt,
    caption("flower_choose"),
    scroller(friendList),
    noFriendTxt,
    row({ justify: "center" }, flowerList),
    row({ justify: "center" }, counter),
    footer(sendBtn),
  );
  // The parts are listed flat, so the popup reaches them however deeply they are nested in rows
  // and the scroller.
  return { root: frameGroup, parts: { frameGroup, thanksTxt, friendList, noFriendTxt, flowerList, counter, sendBtn } };
});
