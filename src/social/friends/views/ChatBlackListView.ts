/*
 * Shows the blocked players with their number against the limit. The view changes nothing itself:
 * it asks for the list when it opens and again whenever the chat filter changes, and redraws from
 * the model once the cards have arrived.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { bodyText, spacing } from "@/widgets/theme";
import { MOST_BLOCKED } from "../../chat/rules";
import { FriendMsgProxy } from "../FriendMsgProxy";
import { FriendList } from "../protocol";
import { BlackListItem } from "./BlackListItem";

const HEIGHT = 420;

const chatBlackListSkin = skin("ChatBlackListView", () => {
  const countTxt = bodyText();
  const peopleList = list({ renderer: BlackListItem, gap: spacing.xs });
  const tipView = emptyListTip("friend41", { visible: false });
  // List and tip share a group of fixed height, so the popup keeps its size when the list is
  // empty.
  const frameGroup = popGroup(
    "chat27",
    { width: 510 },
    countTxt,
    group({ height: HEIGHT }, scroller(FILL, peopleList), tipView),
  );
  return { root: frameGroup, parts: { frameGroup, countTxt, peopleList, tipView } };
});

/** The blocked players, opened from the chat's settings. */
export class ChatBlackListView extends BasePopFrame<PartsOf<typeof chatBlackListSkin>> {
  constructor() {
    super("ChatBlackListView", chatBlackListSkin);
  }

  protected override initData(): void {
    // A filter change brings no cards, so it leads to a new request, and the drawing waits for the
    // second event.
    this.refreshOn([GEvent.CHAT_FILTER_CHANGE], this.ask);
    this.refreshOn([GEvent.FRIEND_BLACKLIST], this.updateView);
    this.ask();
  }

  private ask(): void {
    FriendMsgProxy.reqFriendInfo(FriendList.Blacklist);
  }

  private updateView(): void {
    const { countTxt, peopleList, tipView } = this.parts;
    const { blacklist } = App.friend;
    countTxt.text = Language.getString(
      blacklist.length < MOST_BLOCKED ? "chat31" : "chat32",
      `${blacklist.length}/${MOST_BLOCKED}`,
    );
    peopleList.items = blacklist;
    // The tip starts hidden and is decided only here, so an unanswered request does not look like
    // an empty list.
    tipView.visible = blacklist.length === 0;
  }
}
